// Who may do what with a tournament, its teams, draws and matches.
import type { User } from '../../src/services/accounts.ts';
import { refuse } from '../operation.ts';
import {
  categories,
  teams,
  tournaments,
  tournamentWith,
  type KeptCategory,
  type KeptTournament,
} from '../tournaments.ts';
import { fixtures, fixtureWith, type Fixture } from './records.ts';

export const organises = (user: User, { user_id }: KeptTournament) => user._id === user_id;

// Its organiser, its players, its referees and those of single matches.
export const takesPart = (
  { _id }: User,
  { _id: tournament_id, user_id, tournament_referee_ids }: KeptTournament,
) =>
  [user_id, ...(tournament_referee_ids ?? [])].includes(_id) ||
  teams.list({ tournament_id, state: 'entered' }).some(({ players_ids }) => players_ids.includes(_id)) ||
  fixtures.find({ tournament_id, referee_id: _id }) !== undefined;

// The app knows this refusal by its words.
export const refuseAsNoOrganiser = () =>
  refuse(403, 'You are not the organizer of this tournament', 'FORBIDDEN');

/**
 * Gives the tournament back, so that a caller gets the record and the check in one step. It relies
 * on refuse never returning.
 */
export function ownTournament(user: User, id: string) {
  const tournament = tournamentWith(id);
  return organises(user, tournament) ? tournament : refuseAsNoOrganiser();
}

export const categoryWith = (where: Partial<KeptCategory>) =>
  categories.find(where) ?? refuse(404, 'There is no such category.');

/**
 * The tournament's organiser decides. The category's own user_id counts just when its tournament
 * can't be found.
 */
export function ownCategory(user: User, _id: string) {
  const found = categoryWith({ _id });
  const organiser = tournaments.get(found.tournament_id)?.user_id ?? found.user_id;
  return organiser === user._id ? found : refuseAsNoOrganiser();
}

/**
 * A team in another state than 'entered' is answered like one that doesn't exist, before anybody's
 * rights are looked at. ownTournament is called for its refusal and its result is dropped.
 */
export function ownTeam(user: User, _id: string) {
  const team = teams.find({ _id, state: 'entered' }) ?? refuse(404, 'There is no such team.');
  ownTournament(user, team.tournament_id);
  return team;
}

/**
 * Without a category, or with is_published unset, the draw counts as unpublished and is shown to
 * the organiser alone.
 */
export const seesDraw = (user: User, tournament: KeptTournament, category?: KeptCategory) =>
  organises(user, tournament) || category?.is_published === true;

export const refuseAsUnpublished = () => refuse(403, 'The draw has not been published yet.', 'FORBIDDEN');

/**
 * One of three is enough: organiser, referee of this match or referee of the whole tournament. A
 * match without a referee has an undefined referee_id, which equals no user's id.
 */
export const mayScore = (user: User, tournament: KeptTournament, { referee_id }: Fixture) =>
  organises(user, tournament) ||
  referee_id === user._id ||
  (tournament.tournament_referee_ids ?? []).includes(user._id);

export const refuseAsNoReferee = () =>
  refuse(403, 'Only the organiser and the referees can do this.', 'FORBIDDEN');

/**
 * Judges the person and not the state of the match: whether a score can still be entered is for
 * lockScore and its neighbours to decide.
 */
export function matchToScore(user: User, id: string) {
  const match = fixtureWith(id);
  return mayScore(user, tournamentWith(match.tournament_id), match) ? match : refuseAsNoReferee();
}

/**
 * Whoever may score a match can read it before the draw is published, as referees need it by then.
 */
export function matchToRead(user: User, id: string) {
  const match = fixtureWith(id);
  const tournament = tournamentWith(match.tournament_id);
  const category = categories.get(match.category_id);
  return seesDraw(user, tournament, category) || mayScore(user, tournament, match)
    ? match
    : refuseAsUnpublished();
}
