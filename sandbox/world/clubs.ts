/*
 * Writes the demo clubs and their courts into the store. Each row of `seededClubs` says only how a
 * club differs from `usual`; `seedClubs` lays the row over those values, works out address,
 * pictures and dates, and then puts one record for the club and one for each court. The ids come
 * from names, so seeding again meets the same records, and the coaches and events find their club
 * through `clubId` without a list of ids.
 */
import type { Facility } from '../../src/services/clubs.ts';
import { daysLater, indiaDay, indiaInstant } from '../clock.ts';
import { clubs, courts, type Court } from '../clubs.ts';
import { seededId } from '../store.ts';
import { blank } from './blank.ts';
import { cities } from './places.ts';

/**
 * Fields of `Facility` that stand in a row go into the record as they are. Those declared below
 * are taken out first and turned into something else, apart from `name`, which is kept and also
 * makes the id.
 */
interface SeededClub extends Partial<Facility> {
  name: string;
  place: [area: string, city: string, lat: number, lon: number];
  pictures: string[]; // the first one stands for the club
  /**
   * Names must differ within a club, because a court's id is made of the club's id and the court's
   * name.
   */
  courts: [name: string, type: string, game: 'padel' | 'pickleball'][];
  /**
   * From which time on, and how much. In each row the times ascend and the first is the hour at
   * which the club opens, so no open hour comes before the first price.
   */
  prices: Court['prices'];
  breaks?: Court['breaks'];
  rules?: Court['rules'];
  /**
   * Becomes `activation_date`, which stays undefined when this is left out.
   */
  listedIn?: number; // days from today
  /**
   * Becomes `acceptance_date`. Left out, it counts as `-opened`, a day long past.
   */
  opensIn?: number;
}

const hour = 60;
/**
 * In minutes like `hour`, so a day is 1440 and a cutoff of `2 * hour` is 120.
 */
const day = 24 * hour;

/**
 * Monday is 1 and Sunday is 7, unlike `getDay` of a JavaScript date, where Sunday is 0. `slice(1)`
 * therefore drops Monday.
 */
const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'].map(
  (label, at) => ({ value: at + 1, label }),
);

// What a club has that says nothing else. Times before the start are in minutes.
const usual = {
  sport_type: 'padel',
  ratings: 4.5,
  amenities: ['Parking', 'Showers', 'Drinking water', 'Rackets for rent'].map(label => ({ label })),
  mobileno: ['+918040000001'],
  manager_name: 'Front desk',
  days: weekdays,
  start: '06:00',
  end: '23:00',
  slot_size: 30,
  min_slot_selection_for_booking: 2,
  booking_days: 14,
  cancellation_cutoff_time: day,
  cancel_cutoff_button_disable_time: 2 * hour,
  cancellation_fee_percentage: 50,
  reschedule_cutoff_time: day,
  reschedule_cutoff_button_disable_time: 2 * hour,
  reschedule_fee_percentage: 20,
  no_of_reschedules: 1,
  match_exit_cut_off_time: 6 * hour,
  match_exit_fee_percentage: 50,
} satisfies Partial<Facility>;

/**
 * Makes courts that differ only in their number. `first` lets a second kind go on counting: seven
 * courts and then five from 8 give Court 1 to Court 12. Without it the five would be Court 1 to
 * Court 5 again and share the ids of the first ones.
 */
const numbered = (
  count: number,
  type: string,
  game: 'padel' | 'pickleball',
  first = 1,
): SeededClub['courts'] => Array.from({ length: count }, (_, at) => [`Court ${first + at}`, type, game]);

/**
 * The rows differ in shape on purpose of the data, so readers of a club must cope with all of it:
 * `slot_size` is a number or text, `ratings` is a number, text or `blank`, and `mobileno` can hold
 * null or 0 beside a real number. A key that is written out as undefined counts too: it removes
 * the usual value, while a key that is left out keeps it. Start and end both at 00:00 mean a club
 * that is open day and night.
 */
const seededClubs: SeededClub[] = [
  {
    name: 'Baseline Padel Club',
    logo: 'media:/pictures/club-logo.svg',
    place: ['100 Feet Road, Indiranagar', 'Bengaluru', 12.9719, 77.6412],
    pictures: ['club-blue', 'club-green'],
    courts: numbered(2, 'Panoramic, covered', 'padel'),
    prices: [['06:00', 500]],
    cancellation_fee_percentage: 40,
    pay_cash: 50,
    ratings: 4.8,
    description:
      '<p>Two covered courts in the heart of Indiranagar. <b>Rackets and balls</b> are at the desk, coffee is upstairs.</p><ul><li>Lessons every morning</li><li>Open matches on Friday evening</li></ul><p>Come ten minutes early: the lift is slow, the courts are fast.</p>',
    mobileno: ['+918040000001', null],
    manager_name: 'Sneha Kulkarni',
    pan_no: 'AAQCB4821K',
    gst_no: '29AAQCB4821K1Z6',
  },
  {
    name: 'The Glass Court',
    place: ['80 Feet Road, Koramangala', 'Bengaluru', 12.9352, 77.6245],
    pictures: ['club-clay'],
    courts: numbered(1, 'Panoramic, rooftop', 'padel'),
    prices: [
      ['06:00', 450],
      ['17:00', 650],
    ],
    no_of_reschedules: 2,
    reschedule_cutoff_time: 3 * hour,
    description: '<p>One court, one view. Play over the roofs of Koramangala.</p>',
    manager_name: 'Rahul Bhat',
  },
  {
    name: 'Whitefield Racket Park',
    place: ['ITPL Main Road, Whitefield', 'Bengaluru', 12.9857, 77.7362],
    pictures: ['club-green', 'club-blue', 'club-clay'],
    courts: [...numbered(7, 'Outdoor', 'padel'), ...numbered(5, 'Indoor', 'pickleball', 8)],
    prices: [
      ['00:00', 300],
      ['06:00', 550],
      ['10:00', 400],
      ['17:00', 800],
      ['22:00', 450],
    ],
    breaks: [['13:00', '14:00']],
    sport_type: 'all',
    start: '00:00',
    end: '00:00',
    mobileno: ['+918040000003', '+918040000033'],
    description: '<p>Twelve courts for padel and pickleball between the tech parks, open day and night.</p>',
    manager_name: 'Joseph Fernandes',
  },
  {
    name: 'Night Owl Pickleball',
    place: ['27th Main, HSR Layout', 'Bengaluru', 12.9116, 77.6389],
    pictures: ['club-blue'],
    courts: numbered(3, 'Indoor, wooden floor', 'pickleball'),
    prices: [
      ['00:00', 250],
      ['18:00', 400],
    ],
    sport_type: 'pickleball',
    start: '00:00',
    end: '00:00',
    slot_size: '60',
    min_slot_selection_for_booking: 1,
    no_of_reschedules: 0,
    reschedule_fee_percentage: 25,
    cancellation_fee_percentage: 100,
    description: '<p>Never closed. Moving a booking costs a fee here, whenever you do it.</p>',
  },
  {
    name: 'Jayanagar Sports House',
    place: ['11th Main, Jayanagar', 'Bengaluru', 12.9299, 77.5826],
    pictures: [],
    courts: [
      ['Padel 1', 'Covered', 'padel'],
      ['Pickle 1', 'Covered', 'pickleball'],
      ['Pickle 2', 'Covered', 'pickleball'],
    ],
    prices: [['06:00', 350]],
    breaks: [['12:00', '15:00']],
    rules: { extend: false, is_reschedule: true },
    sport_type: 'all',
    min_slot_selection_for_booking: 1,
    mobileno: ['+918040000005', 0],
    ratings: '4.1',
  },
  {
    name: 'Sri Kempegowda Memorial Padel and Racket Academy, Yelahanka',
    place: [
      'Survey No. 41/2, behind the Air Force Station, Doddaballapur Main Road',
      'Bengaluru',
      13.1007,
      77.5963,
    ],
    pictures: ['club-clay'],
    courts: [
      ['Championship Centre Court 1', 'Panoramic, covered, with stands', 'padel'],
      ['Championship Centre Court 2', 'Panoramic, covered, with stands', 'padel'],
    ],
    prices: [['06:00', 400]],
    description: blank,
    mobileno: blank,
    manager_name: blank,
    ratings: blank,
    amenities: undefined,
    activation_date: blank,
    acceptance_date: blank,
    pay_cash: blank,
  },
  {
    name: 'Hebbal Lakeside Padel',
    place: ['Outer Ring Road, Hebbal', 'Bengaluru', 13.0382, 77.5919],
    pictures: ['club-green'],
    courts: numbered(4, 'Outdoor', 'padel'),
    prices: [['06:00', 600]],
    opensIn: 7,
    description: '<p>Four new courts by the lake. We open next week.</p>',
  },
  {
    name: 'Sarjapur Smash Arena',
    place: ['Sarjapur Main Road', 'Bengaluru', 12.9081, 77.6871],
    pictures: ['club-clay'],
    courts: numbered(2, 'Covered', 'padel'),
    prices: [['06:00', 500]],
    listedIn: 10,
    opensIn: 20,
  },
  {
    name: 'Testing',
    place: ['MG Road', 'Bengaluru', 12.9757, 77.6063],
    pictures: ['club-blue'],
    courts: numbered(1, 'Indoor', 'padel'),
    prices: [['00:00', 1]],
    start: '00:00',
    end: '00:00',
    min_slot_selection_for_booking: 1,
  },
  {
    name: 'Chamundi Padel Mysuru',
    place: ['Vijayanagar', 'Mysuru', 12.3285, 76.6069],
    pictures: ['club-green'],
    courts: numbered(2, 'Outdoor', 'padel'),
    prices: [['06:00', 350]],
    days: weekdays.slice(1), // closed on Mondays
  },
  {
    name: 'Bandra Padel Terrace',
    place: ['Hill Road, Bandra West', 'Mumbai', 19.0544, 72.8301],
    pictures: ['club-blue', 'club-clay'],
    courts: numbered(3, 'Panoramic, rooftop', 'padel'),
    prices: [
      ['06:00', 900],
      ['17:00', 1400],
    ],
    mobileno: ['+912240000001'],
    pay_cash: 30,
  },
  {
    name: 'Deccan Racket Club',
    place: ['Karve Road', 'Pune', 18.5089, 73.8326],
    pictures: ['club-green'],
    courts: [...numbered(2, 'Outdoor', 'padel'), ...numbered(2, 'Outdoor', 'pickleball', 3)],
    prices: [['06:00', 450]],
    sport_type: 'all',
    mobileno: ['+912040000001'],
  },
  {
    name: 'Hauz Khas Padel Garden',
    place: ['Aurobindo Marg, Hauz Khas', 'New Delhi', 28.5494, 77.2001],
    pictures: ['club-clay', 'club-green'],
    courts: numbered(4, 'Outdoor', 'padel'),
    prices: [
      ['06:00', 700],
      ['18:00', 1100],
    ],
    mobileno: ['+911140000001'],
  },
  {
    name: 'Cyber Courts Madhapur',
    place: ['Hitech City Road, Madhapur', 'Hyderabad', 17.4483, 78.3915],
    pictures: ['club-blue'],
    courts: numbered(5, 'Covered', 'padel'),
    prices: [
      ['06:00', 500],
      ['17:00', 750],
    ],
    mobileno: ['+914040000001'],
  },
  {
    name: 'Marina Pickle Club',
    place: ['Besant Nagar', 'Chennai', 13.0003, 80.2667],
    pictures: ['club-clay'],
    courts: numbered(4, 'Outdoor', 'pickleball'),
    prices: [['05:00', 300]],
    sport_type: 'pickleball',
    start: '05:00',
    mobileno: ['+914440000001'],
  },
];

/**
 * Coaches and events look their club up by this id, so a club that is renamed here has to be
 * renamed in their rows as well.
 */
export const clubId = (name: string) => seededId(`club ${name}`);

/**
 * Gives midnight in India at the start of that day, written in UTC. If today is the 10th, 7 days
 * lead to the 17th, which reads 18:30 on the 16th. The test is for undefined, so 0 still means
 * today.
 */
const inDays = (now: Date, days?: number) =>
  days === undefined ? undefined : indiaInstant(indiaDay(daysLater(now, days)), '00:00').toISOString();

const opened = 400; // days ago, where nothing else is said

// Their opening dates follow today's, so they are written anew on every new day.
export function seedClubs(now: Date) {
  // Whatever isn't named here lands in `own` and so in the record. A new field of `SeededClub`
  // that isn't meant for the club must be taken out here too.
  for (const {
    place,
    pictures,
    courts: owned,
    prices,
    breaks = [],
    rules,
    listedIn,
    opensIn = -opened,
    ...own
  } of seededClubs) {
    const [area, city, lat, lon] = place;
    const _id = clubId(own.name);
    const images = pictures.map(picture => `media:/pictures/${picture}.svg`);
    // The order of the spreads decides: `usual` first, then what is worked out here, then `own`,
    // which wins over both. A row can thus set its own logo or description, or blank out a date.
    // The single picture is used as `image` alone; `facility_images` is filled from two pictures
    // on.
    clubs.put({
      ...usual,
      _id,
      address: `${area}, ${city}`,
      city,
      state: cities.find(({ name }) => name === city)?.state,
      location: { lat, lon },
      image: images[0] ?? 'undefined',
      facility_images: images.length > 1 ? images : [],
      logo: blank,
      description: '<p>Good courts, good light, good people.</p>',
      activation_date: inDays(now, listedIn),
      acceptance_date: inDays(now, opensIn),
      ...own,
    });
    for (const [name, type, game] of owned) {
      // The club's id is part of the court's, so that every club can have a Court 1. Prices,
      // breaks and rules belong to the club's row and are the same for all its courts.
      courts.put({
        _id: seededId(`${_id} ${name}`),
        facility_id: _id,
        name,
        type,
        game,
        prices,
        breaks,
        rules,
      });
    }
  }
}
