// Two tournaments with much that an edit must leave as it is, and a category without one.
import { daysLater, indiaDay, indiaInstant } from '../clock.ts';
import { openOrder, pay, recordPayment } from '../ledger.ts';
import { users } from '../people.ts';
import { seededId } from '../store.ts';
import { categories, feeOf, teams, tournaments, type KeptTournament } from '../tournaments.ts';
import { blank } from './blank.ts';
import { clubId } from './clubs.ts';
import { personId } from './people.ts';
import { tournamentId } from './tournaments.ts';

/**
 * Worked out from the names when the module loads, so that both seeding functions below refer to
 * the same tournaments. The names must stay equal to those given to seed.
 */
const atClub = tournamentId('Jayanagar Pickleball Cup');
const onTerrace = tournamentId('Terrace Pickleball Weekend');

/**
 * Ranks follow the order of the amounts, from 1: prizes(20000, 10000, 5000) gives 20000 to rank
 * '1' and 5000 to rank '3'. Numbers are kept as text.
 */
const prizes = (...amounts: number[]) =>
  amounts.map((cash, place) => ({
    rank: String(place + 1),
    cash: String(cash),
    quillo_coins: '100',
    others: 'A medal',
  }));

export function seedTournamentsToEdit(now: Date) {
  // Takes the calendar day in India and then sets the time on it, so the hour at which the seeding
  // runs does not matter. 09:00 in India is stored as 03:30 UTC.
  const at = (days: number, time: string) => indiaInstant(indiaDay(daysLater(now, days)), time).toISOString();
  // What a tournament brings of its own is spread last and wins over these defaults. With 40 days,
  // it starts on day 40 at 09:00, ends on day 41 at 17:00 and closes registration on day 37 at
  // 08:59.
  const seed = (
    inDays: number,
    own: Pick<KeptTournament, '_id' | 'tournament_name'> & Partial<KeptTournament>,
  ) =>
    tournaments.put({
      user_id: personId(3),
      tournament_description: 'Two days of pickleball, with lunch on both.',
      sport_name: 'pickleball',
      tag: 'Competitive',
      tournament_tag: 'Competitions',
      tournament_mode: 'public',
      tournament_formate: 'knockout',
      start_date: at(inDays, '09:00'),
      end_date: at(inDays + 1, '17:00'),
      last_day_for_registration: at(inDays - 3, '08:59'),
      slot_time_in_min: 30,
      venue_book_status: true,
      tournament_slots_selection_auto: true,
      tournament_referee_ids: [personId(4)],
      contact_details: { name: 'Vikram Shetty', email: 'vikram@quillo.example', phone: '9000000003' },
      ...own,
    });
  seed(40, {
    _id: atClub,
    tournament_name: 'Jayanagar Pickleball Cup',
    venue_type: 'facility',
    venue_id: clubId('Jayanagar Sports House'),
    popup_venue_details: {},
    tournament_banner_img: 'media:/pictures/banner-doubles.svg',
    tournament_thumbnail_img: 'media:/pictures/event.svg',
    tournament_reward: prizes(20000, 10000, 5000),
  });
  // A popup venue carries its address, courts and hours in the tournament itself, whereas the one
  // above points to a club by id and leaves these details empty.
  seed(47, {
    _id: onTerrace,
    tournament_name: 'Terrace Pickleball Weekend',
    venue_type: 'popup',
    venue_id: '',
    popup_venue_details: {
      name: 'St. Mark’s Terrace (Block #2)',
      address: '4th Cross, Koramangala, Bengaluru',
      location: { lat: 12.9352, lon: 77.6245 },
      venue_court_count: 2,
      court_start_time: '07:30',
      court_end_time: '19:30',
    },
    tournament_banner_img: blank,
    tournament_reward: prizes(5000),
  });
}

/**
 * The id follows the same pattern as categoryId, so the same name twice in one tournament would
 * give one id. The GST is 18 percent of the team fee: 180 on 1000. Returns the stored category,
 * from which the entries are made.
 */
const seedCategory = (tournament_id: string, category_name: string[], gender_filter = '') =>
  categories.put({
    _id: seededId(`${category_name.join(' ')} of ${tournament_id}`),
    tournament_id,
    user_id: personId(3),
    category_name,
    ui_name_for_tournament: blank,
    gender_filter,
    rating: [],
    max_registration: 8,
    include_gst: true,
    registration_fee: { per_person: 0, per_team: 1000 },
    registration_fee_gst: { per_person_gst: 0, per_team_gst: 180 },
  });

// Through the ledger, so that it can be paid back.
function seedPaidEntry(category: ReturnType<typeof seedCategory>, ...people: number[]) {
  // The first number is the payer, so at least one is needed, and the people must be seeded
  // before.
  const players_ids = people.map(number => personId(number));
  const payer = users.get(players_ids[0]!)!;
  // Fixed ahead of the order, because the order refers to the entry and the entry to the order. It
  // depends on the category alone, so this allows one entry for each category.
  const _id = seededId(`entry to ${category._id}`);
  const fee = feeOf(category);
  const order_id = openOrder(payer, 'tournament', _id, fee)._id;
  teams.put({
    _id,
    tournament_id: category.tournament_id,
    category_id: category._id,
    user_id: payer._id,
    players_ids,
    state: 'held',
    price: { fee, discount: 0, payable: fee },
    order_id,
  });
  // Comes last: the entry is first stored as held with its order_id, so the payment finds both the
  // order and the entry in place.
  recordPayment(payer, pay(order_id));
}

/**
 * Expects the two tournaments of seedTournamentsToEdit and the people to be in store. Players 7
 * and 8 enter as a pair, paid by 7, and player 6 enters alone.
 */
export function seedCategoriesToEdit() {
  seedCategory(atClub, ['Open', 'Doubles']);
  seedPaidEntry(seedCategory(onTerrace, ['Mens', 'Seniors'], 'Male'), 7, 8);
  seedPaidEntry(seedCategory(onTerrace, ['Open', 'Single']), 6);
  seedCategory('', ['Mixed', 'Doubles']);
}
