/*
 * Tells players and referees what happened to them in a tournament: added, taken out, made or no
 * longer a referee, or moved to another time or court. Each function works out who is concerned
 * and what to say, then hands over to tellOfTournament, which sends the same text as a notice and
 * as a push. Matches passed along are written out as appointments after the message. Whether a
 * category is published decides if its players hear of their matches.
 */
import { indiaMoment } from './clock.ts';
import { without } from './conversations.ts';
import { keptCourts } from './draws/courts.ts';
import { fixtures, teamsOf, type Fixture } from './draws/records.ts';
import { categoryWith } from './draws/rights.ts';
import { playersOf } from './draws/timetable.ts';
import { push } from './pushes.ts';
import { notify } from './services/notifications.ts';
import { fullNameOf, named, type KeptTournament } from './tournaments.ts';

interface News {
  title: string;
  description: string;
  /**
   * Also the person whose name the message gives, where the caller passes one.
   */
  from?: string; // its organiser unless told
  matches?: Fixture[]; // that it is about
}

// 'Open Single, match 6: Fri 21 Jun, 8:00 am, Court 2.'
function appointment({ category_id, match_number, start_time, court_id }: Fixture) {
  const category = fullNameOf(categoryWith({ _id: category_id }));
  const when = start_time ? indiaMoment(new Date(start_time)) : 'no time yet';
  return `${category}, match ${match_number}: ${when}, ${keptCourts.get(court_id)?.name}.`;
}

// As a notice and a push. Both lead to the tournament's home.
export function tellOfTournament(
  userId: string,
  { _id, user_id, tournament_formate }: KeptTournament,
  { title, matches = [], from = user_id, ...news }: News,
) {
  // The same screen name goes into the notice's redirect and the push's data, so both must change
  // together.
  const home = tournament_formate === 'group+ko' ? 'groupKnockoutHome' : 'KnockOutHome';
  // Each match adds one sentence; without matches the description stands alone.
  const description = [news.description, ...matches.map(appointment)].join(' ');
  notify(userId, { type: 'In App', from, title, description, redirectURL: home, redirectId: _id });
  push(userId, { title, body: description, data: { notificationFor: home, id: _id } });
}

/**
 * Anything but true, a missing value included, counts as not published.
 */
const isPublished = ({ category_id }: Fixture) => categoryWith({ _id: category_id }).is_published === true;

/**
 * The sender defaults to the organiser; a player who registers with a partner is passed as `from`,
 * so the partner reads that player's name.
 */
export const tellAdded = (
  userId: string,
  tournament: KeptTournament,
  { from = tournament.user_id, matches }: Partial<News> = {},
) =>
  tellOfTournament(userId, tournament, {
    title: 'You are in a tournament',
    description: `${named(from).fullName} has added you to ${tournament.tournament_name}.`,
    from,
    matches,
  });

// Who joins a team after the draw reads when it plays next.
export const nextMatchOf = (category_id: string, team: string) =>
  fixtures
    .list({ category_id })
    .filter(match => teamsOf(match).includes(team) && !match.isPlayed && isPublished(match))
    .sort((one, other) => one.start_time.localeCompare(other.start_time))
    .slice(0, 1);

export const tellTakenOut = (userId: string, tournament: KeptTournament) =>
  tellOfTournament(userId, tournament, {
    title: 'You are out of a tournament',
    description: `${named(tournament.user_id).fullName} has taken you out of ${tournament.tournament_name}.`,
  });

// Of a tournament or of one match. Nobody is told what they have done themselves.
export function tellReferees(
  tournament: KeptTournament,
  [before, after]: [string[], string[]],
  { from = tournament.user_id, matches }: Partial<News> = {},
) {
  // Leaves out whoever made the change, so an organiser who takes on the refereeing gets no
  // notice.
  const tell = (people: string[], title: string, deed: string) => {
    const description = `${named(from).fullName} ${deed} ${tournament.tournament_name}.`;
    for (const id of without(people, [from]))
      tellOfTournament(id, tournament, { title, description, from, matches });
  };
  // With a and b before and b and c after, c hears of the new duty, a hears that it is over, and b
  // hears nothing.
  tell(without(after, before), 'You are a referee', 'has made you a referee of');
  tell(without(before, after), 'You are no longer a referee', 'has found another referee for');
}

// One notice for everybody who now plays or referees at another time or on another court. Players hear of it once the
// draw is published.
export function tellMoved(tournament: KeptTournament, before: Map<string, Fixture>, after: Fixture[]) {
  // Lists one duty per person and match: the referee's in any case, the players' only in a
  // published category. The slot joins person, time and court, so a change in one of them makes a
  // new slot.
  const duties = (matches: Fixture[]) =>
    matches.flatMap(match =>
      [match.referee_id ?? [], isPublished(match) ? playersOf(teamsOf(match)) : []]
        .flat()
        .map(id => ({ id, match, slot: [id, match.start_time, match.court_id].join() })),
    );
  // `before` must hold the earlier state of every match in `after`. Only slots are compared, not
  // matches, so someone whose two matches trade places has no new slot and is not told.
  const known = new Set(duties(after.map(({ _id }) => before.get(_id)!)).map(({ slot }) => slot));
  // The organiser is left out as the one who changed the fixtures. Someone who has just become
  // referee of a match has a new slot too, and is told.
  const moved = duties(after).filter(({ id, slot }) => id !== tournament.user_id && !known.has(slot));
  // Grouping by person gathers all their moved matches into one notice. A match moved from 8:00 to
  // 9:00 is listed with its new time, since the duties come from `after`.
  for (const [id, theirs] of Map.groupBy(moved, duty => duty.id)) {
    tellOfTournament(id, tournament, {
      title: 'Your match has moved',
      description: `${named(tournament.user_id).fullName} has changed the fixtures of ${tournament.tournament_name}.`,
      matches: theirs.map(({ match }) => match),
    });
  }
}
