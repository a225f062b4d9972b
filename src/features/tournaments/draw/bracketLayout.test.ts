/*
 * Builds knockout draws from bare round sizes and sends them through the code behind the bracket.
 * roundsOf first completes the rounds, layOut then turns them into coordinates, and the variants
 * decide from a place whether it gets a line and an eye. The expected pixels follow from the
 * layout's own sizes, so a change to a slot, row or line width has to be carried over here.
 */
import type { BracketLevel } from '../../../services/tournamentMatches';
import { cardUnder, layOut } from './bracketLayout';
import { isWaiting, roundsOf } from './rounds';
import { variants } from './variants';

/**
 * Sizes 4 and 2 become Level1 with four slots and Level2 with two. The name 'Om' keeps a drawn
 * slot from counting as waiting, and ids such as '0 3' differ throughout the draw.
 */
const drawOf = (...sizes: number[]): BracketLevel[] =>
  sizes.map((size, round) => ({
    [`Level${round + 1}`]: Array.from({ length: size }, (_, at) => ({ id: `${round} ${at}`, name1: 'Om' })),
  }));

// Each added round has half the places of the one before, rounded down, until one is left: 5 gives
// 2, then 1. An empty draw gets none.
test.each([
  { drawn: [], added: [] },
  { drawn: [1], added: [] },
  { drawn: [2], added: [1] },
  { drawn: [3], added: [1] },
  { drawn: [5], added: [2, 1] },
  { drawn: [8], added: [4, 2, 1] },
  { drawn: [8, 4], added: [2, 1] },
  { drawn: [4, 2, 1], added: [] },
])('rounds of $drawn are followed by waiting ones of $added', ({ drawn, added }) => {
  const rounds = roundsOf(drawOf(...drawn));
  expect(rounds.map(round => round.length)).toEqual([...drawn, ...added]);
  expect(rounds.filter(round => round.every(isWaiting))).toHaveLength(added.length);
});

// The first level is looked up as Level1, so Level2 in that position is not found. The resulting
// empty round has no pairs, and nothing is added after it.
test('a level under another name than its own is an empty column, and ends the bracket', () => {
  expect(roundsOf([{ Level2: [{ id: 'a', name1: 'Om' }] }])).toEqual([[]]);
});

// The spacing doubles with each round from 92, and a later fork is 8 shorter than it: 184 - 8 =
// 176, 368 - 8 = 360. Five teams make rounds of 5, 2 and 1, so the champion's top is 20 + (368 -
// 92) / 2 = 158.
test.each([
  { teams: 1, forks: [], champion: 20 },
  { teams: 5, forks: [90, 90, 90, 176], champion: 158 }, // the fifth has no opponent
  { teams: 8, forks: [90, 90, 90, 90, 176, 176, 360], champion: 342 },
])('$teams teams are joined by forks of $forks', ({ teams, forks, champion }) => {
  const { places } = layOut(roundsOf(drawOf(teams)));
  // layOut orders places from the top down. Sorting by round keeps that order within a round and
  // puts the champion last.
  const byRound = [...places].sort((one, other) => one.round - other.round);
  expect(byRound.flatMap(({ fork }) => fork?.height ?? [])).toEqual(forks);
  expect(byRound.at(-1)?.area.top).toBe(champion);
});

// 128 + 64 + 32 + 16 + 8 + 4 + 2 + 1 = 255 places, of which the last six rounds are generated.
test('among 128 teams each place lies midway behind its match, its line begins on their fork, and all fits', () => {
  const { places, width, height } = layOut(roundsOf(drawOf(128, 64)));
  const at = (round: number, position: number) => places.find(({ key }) => key === `${round}-${position}`)!;
  expect(places).toHaveLength(255);
  for (const { round, position, area, lead, earlier } of places) {
    expect(area.left + area.width).toBeLessThan(width);
    expect(area.top + area.height).toBeLessThan(height);
    if (round === 0) continue;
    // Here an open card sets the height, not the last slot: the lowest one hangs in round 1 and
    // ends at 11931, while the slots alone would need 11816.
    expect(cardUnder(lead!).top + cardUnder(lead!).height).toBeLessThan(height);
    // Position p is fed by 2p and 2p + 1. The first place of round 1 has its top at 66, midway
    // between 20 and 112.
    const [upper, lower] = [at(round - 1, 2 * position), at(round - 1, 2 * position + 1)];
    expect(area.top).toBe((upper.area.top + lower.area.top) / 2);
    expect(lead?.left).toBe(upper.fork!.left + upper.fork!.width);
    expect(earlier).toBe(lower.slot);
  }
});

// In the leaderboard a bye loses its line and eye in round 1 only. With isBaised absent the line
// stays, but the eye needs an explicit false.
test.each([
  { variant: 'draw', round: 1, slot: { isBaised: true }, lead: true, eye: true },
  { variant: 'draw', round: 1, slot: { name1: 'waiting' }, lead: true, eye: false },
  { variant: 'leaderboard', round: 1, slot: { isBaised: true }, lead: false, eye: false },
  { variant: 'leaderboard', round: 1, slot: { isBaised: false }, lead: true, eye: true },
  { variant: 'leaderboard', round: 1, slot: {}, lead: true, eye: false },
  { variant: 'leaderboard', round: 2, slot: { isBaised: true }, lead: true, eye: true },
] as const)('$variant, round $round, $slot: line $lead, eye $eye', ({ variant, round, slot, lead, eye }) => {
  const plain = layOut(roundsOf(drawOf(4, 2, 1))).places.find(place => place.round === round)!;
  // The case's fields go over a drawn slot, so the name stays 'Om' unless the case itself says
  // 'waiting'.
  const place = { ...plain, slot: { ...plain.slot, ...slot } };
  expect([variants[variant].hasLead(place), variants[variant].hasEye(place)]).toEqual([lead, eye]);
});
