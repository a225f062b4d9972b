/*
 * Turns short descriptions of tournaments into stored tournaments and categories, with dates
 * counted from a given day. seedTournament does the work for the list here and for callers that
 * bring their own: it fills in defaults, lets the description override them, and then stores the
 * categories with fees and GST. Ids come from names alone, so other seeds can reach a tournament
 * or category through tournamentId and categoryId without looking it up.
 */
import type { Category } from '../../src/services/tournaments.ts';
import { daysLater, indiaDay, indiaInstant } from '../clock.ts';
import { seededId } from '../store.ts';
import { categories, tournaments, type KeptTournament } from '../tournaments.ts';
import { clubId } from './clubs.ts';
import { personId } from './people.ts';

/**
 * Fields of the stored tournament may be given too and then replace the defaults of
 * seedTournament.
 */
export interface SeededTournament extends Partial<KeptTournament> {
  tournament_name: string;
  /**
   * From the seeding day to the first day of play; negative for a tournament in the past.
   */
  inDays: number;
  days?: number; // two unless told
  /**
   * The club's name, from which its id is made, not the id itself.
   */
  club?: string; // at a school unless told
  prizes: number[];
  /**
   * The fee is for a whole team and is not stored under this name: seedTournament splits it into
   * the registration fees.
   */
  categories: (Category & { fee: number })[]; // rupees without GST
}

const mensDoubles = { category_name: ['Mens', 'Doubles'], gender_filter: 'Male', fee: 1000 };
const openSingle = { category_name: ['Open', 'Single'], fee: 500 };

/**
 * Spring Shield, at -12, began twelve days ago and ended eleven days ago, so it is over from the
 * start.
 */
const seededTournaments: SeededTournament[] = [
  {
    tournament_name: 'Garden City Knockout',
    inDays: 8,
    club: 'Baseline Padel Club',
    prizes: [15000, 5000],
    categories: [
      {
        category_name: ['Open', 'Doubles'],
        ui_name_for_tournament: 'Main Draw',
        above: 'Above 15',
        fee: 1000,
      },
      openSingle,
      { category_name: ['Womens', 'Doubles'], gender_filter: 'Female', fee: 800 },
    ],
  },
  {
    tournament_name: 'Neighbourhood Round Robin',
    inDays: 14,
    sport_name: 'pickleball',
    tag: 'Social',
    tournament_tag: 'Social',
    tournament_mode: 'private',
    tournament_formate: 'round robin',
    prizes: [0],
    categories: [{ ...openSingle, fee: 0 }],
  },
  {
    tournament_name: 'South Zone Championship',
    inDays: 24,
    club: 'Whitefield Racket Park',
    tournament_formate: 'group+ko',
    prizes: [150000, 75000],
    categories: [mensDoubles, openSingle],
  },
  {
    tournament_name: 'Spring Shield',
    inDays: -12,
    club: 'The Glass Court',
    prizes: [10000],
    categories: [mensDoubles],
  },
];

/**
 * Same name and point as a landmark in places.ts, so the two should change together.
 */
export const school = {
  name: 'Lakeview School Grounds',
  address: '12th Main Road, Indiranagar, Bengaluru',
  location: { lat: 12.9712, lon: 77.6412 },
  venue_court_count: 3,
  court_start_time: '08:00',
  court_end_time: '18:00',
};

export const tournamentId = (name: string) => seededId(`tournament ${name}`);
/**
 * Takes the words of category_name joined by a space, not the name shown to players: the category
 * shown as Main Draw is found as 'Open Doubles'.
 */
export const categoryId = (tournament: string, name: string) =>
  seededId(`${name} of ${tournamentId(tournament)}`);

// The third player organises them all.
export function seedTournament(seeded: SeededTournament, now: Date) {
  // What is left in own goes into the record as it is, so a field that only steers the seeding
  // must be taken out here.
  const { inDays, days = 2, club, prizes, categories: offered, ...own } = seeded;
  const _id = tournamentId(own.tournament_name);
  // Day 0 is the first day of play. With inDays 8 and two days, play runs from day 8 at 08:00 to
  // day 9 at 18:00, and registration closes on day 6 at 07:59.
  const at = (day: number, time: string) =>
    indiaInstant(indiaDay(daysLater(now, inDays + day)), time).toISOString();
  tournaments.put({
    _id,
    user_id: personId(3),
    tournament_description: 'Organised by players, for players.',
    sport_name: 'padel',
    tag: 'Competitive',
    tournament_tag: 'Competitions',
    tournament_mode: 'public',
    tournament_formate: 'knockout',
    start_date: at(0, '08:00'),
    end_date: at(days - 1, '18:00'),
    last_day_for_registration: at(-2, '07:59'),
    venue_type: club ? 'facility' : 'popup',
    venue_id: club ? clubId(club) : '',
    popup_venue_details: club ? {} : school,
    tournament_banner_img: '',
    tournament_reward: prizes.map((cash, place) => ({
      rank: String(place + 1),
      cash: String(cash),
      quillo_coins: '',
      others: '',
    })),
    ...own,
  });
  for (const { fee, ...category } of offered) {
    const id = categoryId(own.tournament_name, category.category_name.join(' '));
    // A fee of 1000 gives 500 per person and 1000 per team, with GST of 90 and 180, which is 18
    // percent of either. The category's own fields come last, so its max_registration can replace
    // 16.
    categories.put({
      _id: id,
      tournament_id: _id,
      max_registration: 16,
      include_gst: true,
      registration_fee: { per_person: fee / 2, per_team: fee },
      registration_fee_gst: { per_person_gst: (fee * 9) / 100, per_team_gst: (fee * 18) / 100 },
      ...category,
    });
  }
}

export function seedTournaments(now: Date) {
  for (const seeded of seededTournaments) seedTournament(seeded, now);
}
