/*
 * Fills the store with club events, the entries of some players, a group of matches and the
 * coupons for events. `seedEvents` takes the written-out rows and the generated series alike, lays
 * each over common defaults and copies the venue from the club's record, so the clubs must be
 * seeded before it. `seedRegistrations` then reads prices from the stored events and has to come
 * after it. Rows name events, clubs and persons in plain words or numbers, and the id functions
 * turn these into the same ids everywhere.
 */
import type { ClubEvent, EventCategory, RegistrationPackage } from '../../src/services/events.ts';
import { daysLater, indiaDay, indiaInstant } from '../clock.ts';
import { clubs } from '../clubs.ts';
import { coupons } from '../courtPrices.ts';
import { gstIn, withGst } from '../entryPrices.ts';
import { alone } from '../eventPartners.ts';
import { eventMatchGroups, events, eventWith, registrations, type Entry } from '../events.ts';
import { seededId } from '../store.ts';
import { clubId } from './clubs.ts';
import { matchId } from './matches.ts';
import { personId } from './people.ts';

interface SeededEvent extends Partial<ClubEvent> {
  tournament_name: string;
  /**
   * In rupees and before GST. It stays in the record beside `total`, which includes the tax, and
   * entries are priced from it.
   */
  price: number;
  club: string;
  sports: string[];
  inDays: number;
  days?: number;
  /**
   * Counted from today, not back from the event: -1 means that entry closed yesterday, even for an
   * event 13 days ahead.
   */
  closesIn?: number; // days; two before it starts unless told
  times: [from: string, to: string];
  picture?: string;
}

/**
 * `discount` holds the sum that is asked, the same as in the name, and not what is saved. Three
 * categories for 3540 have a base price of 3 × 1416 = 4248 and a `discount` of 3540. `gstIn` is
 * given hundredths of a rupee, hence the 100 on the way in and out.
 */
const bundle = (name: string, rupees: number, covers: number): RegistrationPackage => ({
  name: `${name}, ₹${rupees}`,
  base_price: 1416 * covers,
  discount: rupees,
  gst: gstIn(rupees * 100) / 100,
  number_of_users: 2,
  no_of_free_registration: covers,
});

/**
 * One entry without a price rather than an empty list, so a reader can't tell from the length that
 * nothing is on offer.
 */
const noPackages = [{ name: '', base_price: '', discount: 0, gst: 0, number_of_users: 0 }];

/**
 * The id depends on the name alone: two events with a category of the same name would share its
 * id.
 */
const category = (name: string, type: string, packages: RegistrationPackage[]): EventCategory => ({
  _id: seededId(`category ${name}`),
  ui_name_for_tournament: name,
  match_type: [type],
  packages,
});

/**
 * Fields that are set to undefined or left empty in a row override the defaults of `seedEvents`,
 * which is how the last row loses its description, organiser and pictures.
 */
const featured: SeededEvent[] = [
  {
    tournament_name: 'Monsoon Doubles',
    tournament_tag: 'Competitions',
    club: 'Baseline Padel Club',
    sports: ['Padel'],
    inDays: 6,
    days: 2,
    times: ['08:00', '18:00'],
    price: 800,
    picture: 'club-blue',
    image_url: 'media:/pictures/event.svg',
    rewards: '₹ 20,000 for the winners',
    tournament_description:
      'One weekend, four courts, and the rain as the fifth player. Every pair plays at least three matches; the best eight go on after lunch. Towels, hot chai and dry balls are on us. Bring a partner, or enter alone and find one among those who are still looking. If it pours, we wait under the roof and play on as soon as the glass is dry.',
  },
  {
    tournament_name: 'Pickle and Pancakes',
    tournament_tag: 'Social',
    club: 'Night Owl Pickleball',
    sports: ['Pickleball'],
    inDays: 9,
    times: ['09:00', '12:00'],
    price: 300,
  },
  {
    tournament_name: 'Bengaluru Padel Open',
    tournament_tag: 'Competitions',
    club: 'Whitefield Racket Park',
    sports: ['Padel'],
    inDays: 10,
    days: 2,
    times: ['07:00', '21:00'],
    price: 500,
    picture: 'club-green',
    image_url: 'media:/pictures/event.svg',
    sponsor_by: 'Deccan Sports',
    rewards: '₹ 20,000 for the winners of each category',
    total_number_of_registration: 96,
    tournament_category_ids: [
      category('Open Doubles', 'Doubles', [
        bundle('One category', 1416, 1),
        bundle('Any three categories', 3540, 3),
      ]),
      category('Mixed Doubles', 'Doubles', [bundle('One category', 1416, 1)]),
      category('Open Singles', 'Singles', [bundle('One player', 708, 1)]),
      category('Late Night Doubles', 'Doubles', noPackages),
    ],
  },
  {
    tournament_name: 'First Serve Morning',
    tournament_tag: 'Coaching',
    club: 'Jayanagar Sports House',
    sports: ['Padel', 'Pickleball'],
    inDays: 11,
    times: ['07:00', '09:00'],
    price: 0,
    picture: 'club-clay',
  },
  {
    tournament_name: 'Rooftop Americano',
    tournament_tag: 'Social',
    club: 'The Glass Court',
    sports: ['Padel'],
    inDays: 12,
    times: ['19:00', '22:00'],
    price: 600,
    picture: 'club-green',
    registered_players: 16,
    total_number_of_registration: 16,
  },
  {
    tournament_name: 'Palace City Getaway',
    tournament_tag: 'Destination',
    club: 'Chamundi Padel Mysuru',
    sports: ['Padel'],
    inDays: 13,
    days: 2,
    closesIn: -1,
    times: ['09:00', '17:00'],
    price: 4500,
    picture: 'club-clay',
  },
  {
    tournament_name: 'Tech Park Cup',
    tournament_tag: 'Corporate',
    club: 'Whitefield Racket Park',
    sports: ['Padel', 'Pickleball'],
    inDays: 15,
    days: 3,
    times: ['17:00', '22:00'],
    price: 1200,
    picture: 'club-clay',
  },
  {
    tournament_name: 'Sunday Ladder',
    tournament_tag: 'Competitions',
    club: 'Baseline Padel Club',
    sports: ['Padel'],
    inDays: 16,
    times: ['08:00', '13:00'],
    price: 500,
    picture: 'club-blue',
  },
  {
    tournament_name: 'Kitchen Line Open',
    tournament_tag: 'Competitions',
    club: 'Night Owl Pickleball',
    sports: ['Pickleball'],
    inDays: 17,
    times: ['16:00', '22:00'],
    price: 400,
    picture: 'club-green',
  },
  // Clubs fill in what they like.
  {
    tournament_name: "The Residents' Welfare Association Inter-Block Championship 2",
    tournament_tag: 'N/A',
    club: 'Sarjapur Smash Arena',
    sports: [],
    inDays: 18,
    times: ['10:00', '16:00'],
    price: 249,
    image_url: undefined,
    tournament_type: '',
    tournament_level: '',
    tournament_court: undefined,
    tournament_description: undefined,
    organizer: undefined,
    registered_players: undefined,
    venue: {
      name: 'Green Meadows Clubhouse',
      location_city: 'Bengaluru',
      address: 'Sarjapur Road, Bengaluru',
    },
  },
];

const hosts = [
  ['Bandra', 'Bandra Padel Terrace', 'Padel'],
  ['Deccan', 'Deccan Racket Club', 'Pickleball'],
  ['Hauz Khas', 'Hauz Khas Padel Garden', 'Padel'],
  ['Madhapur', 'Cyber Courts Madhapur', 'Padel'],
  ['Marina', 'Marina Pickle Club', 'Pickleball'],
  ['Jayanagar', 'Jayanagar Sports House', 'Pickleball'],
] as const;

/**
 * The number is the day of the first stop. Starts are at least seven days apart and there are six
 * stops, so no two of these events fall on one day.
 */
const series = [
  ['Summer Smash', 'Competitions', -30],
  ['Mixer', 'Social', 20],
  ['Office League', 'Corporate', 27],
  ['Volley Clinic', 'Coaching', 34],
  ['Masters', 'Competitions', 41],
  ['Night Rally', 'Social', 48],
] as const;

// Each series tours the country, so that the list has a second page and a history.
const touring = series.flatMap(([title, tournament_tag, from], round) =>
  hosts.map(([town, club, sport], stop): SeededEvent => ({
    tournament_name: `${town} ${title}`,
    tournament_tag,
    club,
    sports: [sport],
    inDays: from + stop,
    times: ['17:00', '21:00'],
    price: 250 + 50 * (round + stop),
    picture: ['club-blue', 'club-clay', 'club-green'][(round + stop) % 3],
  })),
);

/**
 * Names must be unique among all events, since nothing else goes into the id.
 */
export const eventId = (name: string) => seededId(`event ${name}`);

export function seedEvents(now: Date) {
  for (const seeded of [...featured, ...touring]) {
    // The default of `closesIn` uses `inDays`, which must therefore stand before it in this
    // pattern. `price` isn't taken out and so reaches the record with the rest of `own`.
    const { club: name, sports, inDays, days = 1, closesIn = inDays - 2, times, picture, ...own } = seeded;
    const club = clubs.get(clubId(name));
    const day = (after: number) => indiaDay(daysLater(now, after));
    // The defaults come first and `own` last, so a row can replace any of them, even the whole
    // venue. An event of 2 days that starts in 6 ends in 6 + 2 - 1 = 7 days. Sports and levels are
    // stored as JSON text, not as lists. The venue is a copy: a later change to the club doesn't
    // reach it until the events are seeded again.
    events.put({
      _id: eventId(own.tournament_name),
      tournament_description: 'Bring a friend, or find one there. Balls and drinks are on the house.',
      tournament_type: JSON.stringify(sports.map(sport => ({ value: sport.toLowerCase(), label: sport }))),
      tournament_level: JSON.stringify(['Beginner', 'Intermediate', 'Advanced'].map(label => ({ label }))),
      tournament_category_ids: [],
      tournament_court: 'Courts 1 to 4',
      start_date: day(inDays),
      end_date: day(inDays + days - 1),
      last_day_for_registration: indiaInstant(day(closesIn), '18:00').toISOString(),
      start_time: times[0],
      end_time: times[1],
      venue: club && {
        name: club.name,
        location_city: club.city,
        address: club.address,
        image: club.image,
        ratings: club.ratings,
        poc: club.manager_name,
        phone_no: club.mobileno?.[0] ?? undefined,
        location: club.location,
      },
      ...(picture && { card_image_url: `media:/pictures/${picture}.svg` }),
      image_url: `media:/pictures/${picture ?? 'event'}.svg`,
      total: withGst(own.price * 100) / 100,
      organizer: { name: 'Quillo Events', icon: 'media:/pictures/club-logo.svg' },
      registered_players: 6,
      total_number_of_registration: 32,
      ...own,
    });
  }
  // Only ids are stored, and they are made from names. The event's name must match its row in
  // `featured` to the letter.
  eventMatchGroups.put({
    _id: seededId('warm-up matches'),
    event: eventId('Bengaluru Padel Open'),
    name: 'Warm-up',
    matches: ['mixed doubles', 'full house'].map(matchId),
  });
}

/**
 * One entry for each host and event; a second row with the same two would get the same id.
 */
export const entryId = (event: string, host: number) => seededId(`entry of ${host} to ${event}`);

/**
 * The two entries that invite person 1. Host and event must agree with the rows marked 'Invited'
 * and 'Pair Invited' below.
 */
export const invitationIds = { partner: entryId('Monsoon Doubles', 2), pair: entryId('Tech Park Cup', 4) };

// The first player is wanted twice, has a partner once, was let down once, and is alone among others who are.
const seededEntries: [event: string, host: number, partner?: number, status?: Entry['partner_status']][] = [
  ['Monsoon Doubles', 2, 1, 'Invited'],
  ['Tech Park Cup', 1],
  ['Tech Park Cup', 2],
  ['Tech Park Cup', 4, 1, 'Pair Invited'],
  ['Tech Park Cup', 7],
  ['Kitchen Line Open', 1, 6, 'Rejected'],
  ['Sunday Ladder', 1, 4, 'Accepted'],
];

export function seedRegistrations() {
  for (const [event, host, partner, partner_status = ''] of seededEntries) {
    const pair = partner_status === 'Pair Invited';
    // A host with a partner is a team and pays for two places, whether the partner has accepted,
    // refused or not yet answered. A pair invitation isn't a team: its host holds and pays for one
    // place.
    const team = partner !== undefined && !pair;
    const places = team ? 2 : 1;
    // In hundredths of a rupee, unlike the event's `total`. For the Monsoon Doubles at 800 rupees
    // it is twice `withGst(80000)`; the tax is worked out for one place and then multiplied.
    const fee = places * withGst((eventWith(eventId(event)).price ?? 0) * 100);
    // `alone` gives the fields of an entry without a partner, so it must come before the partner's
    // fields, which overwrite it.
    registrations.put({
      _id: entryId(event, host),
      tournament_id: eventId(event),
      user_id: personId(host),
      state: 'entered',
      places,
      price: { fee, discount: 0, payable: fee },
      ...alone,
      ...(partner && {
        team,
        pair,
        partner_user_id: personId(partner),
        partner_status,
        partner_from: 'list',
      }),
    });
  }
}

// Of a percentage, or of rupees when `is_fixed`.
const seededCoupons = [
  { coupon_name: 'EVENT20', percentage: 20, uses: 100 },
  { coupon_name: 'EVENT500', percentage: 500, is_fixed: true, uses: 100 },
  { coupon_name: 'FREEENTRY', percentage: 100, uses: 1 },
];

/**
 * Each coupon keeps its id, and `uses` is written in full, so seeding again puts the count back to
 * 100 or 1.
 */
export const seedEventCoupons = () =>
  seededCoupons.forEach(coupon =>
    coupons.put({ _id: seededId(`coupon ${coupon.coupon_name}`), coupon_type: 'Events', ...coupon }),
  );
