// Players' own tournaments, their categories and who has entered these.
import type { User } from '../src/services/accounts.ts';
import type { NamedPerson, Tournament } from '../src/services/events.ts';
import type { Category } from '../src/services/tournaments.ts';
import { now } from './clock.ts';
import { clubs } from './clubs.ts';
import { paise } from './entryPrices.ts';
import { stands, type Sold } from './entrySale.ts';
import { refuse } from './operation.ts';
import { fullName, personOf, users } from './people.ts';
import { collection } from './store.ts';

export interface KeptTournament extends Omit<Tournament, 'V3'> {
  user_id: string; // its organiser
  tournament_referee_ids?: string[];
}

export interface KeptCategory extends Category {
  _id: string;
  tournament_id: string; // '' until a tournament takes it
  user_id?: string; // who made it
}

// One player or two, in one category.
export interface KeptTeam extends Sold {
  category_id: string;
  players_ids: string[];
  seeding?: number | null; // 0 stays out of a knockout
}

export const tournaments = collection<KeptTournament>('tournaments');
export const categories = collection<KeptCategory>('categories', 'tournament_id');
export const teams = collection<KeptTeam>('teams', 'tournament_id', 'category_id');

export const tournamentWith = (id: string) =>
  tournaments.get(id) ?? refuse(404, 'There is no such tournament.');

export const teamsIn = (category_id: string) => teams.list({ category_id, state: 'entered' });

// Who is paying just now holds a place too.
export const entriesOf = ({ _id }: KeptCategory) => teams.list({ category_id: _id }).filter(stands);

export const playersIn = (categoryId: string) =>
  teamsIn(categoryId).flatMap(({ players_ids }) => players_ids);

export const playsIn = (categoryId: string, userId: string) => playersIn(categoryId).includes(userId);

// "Single" before another word may mean anything: a single day, or set.
const told = (words = '') =>
  /\bdoubles?\b/i.test(words)
    ? 'in pairs'
    : /\bsingles\b|\bsingle\b(?! *-? *[a-z])/i.test(words)
      ? 'alone'
      : undefined;

// The organiser's own name for it tells only what the chosen words leave open.
export const isSingle = ({ category_name, ui_name_for_tournament }: Category) =>
  [...category_name, ui_name_for_tournament].map(told).find(Boolean) === 'alone';

// 'Main Draw Open Doubles', but not 'Sunday Mixed Mixed Doubles'
export function fullNameOf({ ui_name_for_tournament, category_name }: Category) {
  const own = ui_name_for_tournament?.trim().split(' ') ?? [];
  return [...own, ...category_name.filter(word => !own.includes(word))].join(' ').trim();
}

// It has the dates of its tournament, once it has one.
export function dated(category: KeptCategory): KeptCategory {
  const { start_date, end_date } = tournaments.get(category.tournament_id) ?? category;
  return { ...category, start_date, end_date };
}

// Paise, with GST, for one player as for two.
export const feeOf = ({ registration_fee, registration_fee_gst }: Category) =>
  paise(registration_fee?.per_team) + paise(registration_fee_gst?.per_team_gst);

export const years = (bound = '') => Number(/\d+/.exec(bound)?.[0]);

function hasLevelFor({ skill_level_new = [] }: User, { rating = [], tournament_id }: KeptCategory) {
  const sport = tournaments.get(tournament_id)?.sport_name;
  const levels = skill_level_new.filter(({ sport_type }) => sport_type === sport);
  return (
    !rating.length ||
    !levels.length ||
    levels.some(({ skill_level }) => rating.includes(skill_level?.label ?? ''))
  );
}

// Whoever has not told their age or level is not kept out by it.
export function isEligible(user: User, category: KeptCategory) {
  const { gender, age_group = '' } = user;
  const { gender_filter, above, under } = category;
  const age = (now().getTime() - Date.parse(age_group)) / (365.25 * 24 * 60 * 60_000);
  const isOfAge = !(age < years(above)) && !(age >= years(under));
  return (!gender_filter || gender_filter === gender) && isOfAge && hasLevelFor(user, category);
}

export function named(_id: string): NamedPerson {
  const { profile_url = null, ...names } = personOf(_id);
  return { _id, fullName: fullName(names), profile_url };
}

function venueOf({ venue_id = '', popup_venue_details }: KeptTournament): Tournament['venue_details'] {
  const facility = clubs.get(venue_id);
  if (!facility) return { name: '', ...popup_venue_details };
  const { name, city, location, image } = facility;
  return [{ name, city, location, profile_url: image, facility }];
}

// As the lists show it.
export function tournamentShown(tournament: KeptTournament): Tournament {
  const { user_id, ...told } = tournament;
  const { fullName, profile_url } = named(user_id);
  const { mobileno, email } = users.get(user_id) ?? {};
  const [referee] = tournament.tournament_referee_ids ?? [];
  return {
    ...told,
    V3: true,
    venue_details: venueOf(tournament),
    user_details: { fullName, profile_url: profile_url ?? undefined, mobileno, email },
    organizer_details: named(user_id),
    referee_details: referee ? named(referee) : undefined,
  };
}
