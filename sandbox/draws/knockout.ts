// A knockout's tree: its byes, who sits where, and who goes on.
import type { Pairing } from './pairings.ts';
import { draws, fixtures, sides, winnerOf, type Draw, type Fixture, type Knockout } from './records.ts';

const roundsFor = (teams: number) => Math.ceil(Math.log2(teams));

// For eight: 0 and 7, 3 and 4, 1 and 6, 2 and 5. The better two teams are, the later they can meet.
const seatOrder = (seats: number): number[] =>
  seats === 1 ? [0] : seatOrder(seats / 2).flatMap(rank => [rank, seats - 1 - rank]);

// The first round, place by place, of teams that come best first. The best have nobody to play.
export function firstRound<Team>(teams: Team[]) {
  const seats = seatOrder(2 ** roundsFor(teams.length)).map(rank => teams[rank]);
  return Array.from({ length: Math.floor(seats.length / 2) }, (_, place) => ({
    team1: seats[2 * place]!,
    team2: seats[2 * place + 1],
  }));
}

// All matches up to the final, as yet without teams.
export function knockoutPairings(teams: number): Pairing[] {
  const rounds = roundsFor(teams);
  const opening = firstRound(Array.from({ length: teams }, () => true));
  return Array.from({ length: rounds }, (_, at) => at + 1).flatMap(round =>
    Array.from({ length: 2 ** (rounds - round) }, (_, place) => ({
      stage: 'knockout' as const,
      round,
      place,
    })).filter(({ place }) => round > 1 || opening[place]?.team2),
  );
}

// Finds a match of the knockout by its round and place.
export function treeOf<Match extends Pairing>(matches: Match[]) {
  const knockout = matches.filter(({ stage }) => stage === 'knockout');
  const known = new Map(knockout.map(match => [`${match.round} ${match.place}`, match]));
  return (round: number, place: number) => known.get(`${round} ${place}`);
}

// The seat that the winner of a place takes in the next round.
const onward = (place: number) => [Math.floor(place / 2), sides[place % 2]!] as const;

// Writes the teams into the matches. Who has a bye is in the second round at once; a team alone has won.
export function seat(matches: Pairing[], teams: string[], opening = firstRound(teams)): Knockout {
  const matchAt = treeOf(matches);
  const byes: Knockout['byes'] = [];
  opening.forEach((pair, place) => {
    if (pair.team2) return Object.assign(matchAt(1, place)!, pair);
    const [next, side] = onward(place);
    matchAt(2, next)![side] = pair.team1;
    byes.push({ place, team: pair.team1 });
  });
  return { rounds: roundsFor(teams.length), byes, champion: teams.length === 1 ? teams[0] : undefined };
}

// Once all of the round are played. A seat that is taken stays as it is: the organiser may have changed it since.
export function sendWinnersOn({ _id: category_id, knockout }: Draw, round: number) {
  const stage = 'knockout';
  const matches = fixtures.list({ category_id, stage, round });
  if (!knockout || !matches.every(({ isPlayed }) => isPlayed)) return;
  for (const match of matches) {
    const [place, side] = onward(match.place);
    const next = fixtures.find({ category_id, stage, round: round + 1, place });
    if (!next) draws.change(category_id, { knockout: { ...knockout, champion: winnerOf(match) } });
    else if (!next[side]) fixtures.change(next._id, { [side]: winnerOf(match) });
  }
}

// The teams that play a match, or may come to.
export function contendersIn(matches: (Pairing & Pick<Fixture, 'winner'>)[], allTeams: string[]) {
  const matchAt = treeOf(matches);
  const contenders = (match: Pairing): string[] => [
    ...new Set(
      sides.flatMap((side, at) => {
        const before = matchAt(match.round - 1, 2 * match.place + at);
        const known = match[side] ?? (before?.winner && before[before.winner]);
        return known ?? (before ? contenders(before) : allTeams);
      }),
    ),
  ];
  return contenders;
}
