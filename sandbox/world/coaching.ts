/*
 * Builds the demo coaches and their programs anew on each call and stores neither. A coach is made
 * from a short row, with `particulars` laid over it; a program finds its coach by name and takes
 * sport and venue from him or her. The venue's full record is read from `clubs` at that moment, so
 * the clubs have to be seeded before `programs` is called.
 */
import type { CoachingProgram, CoachProfile } from '../../src/services/coaching.ts';
import { daysLater, indiaDay } from '../clock.ts';
import { clubs } from '../clubs.ts';
import { seededId } from '../store.ts';
import { blank } from './blank.ts';
import { clubId } from './clubs.ts';

/**
 * An empty city becomes `blank` in the profile. The club must be spelled as in the clubs' own
 * rows, since its id is made from the name.
 */
type SeededCoach = [name: string, picture: string, sport: 'Padel' | 'Pickleball', city: string, club: string];

const seededCoaches: SeededCoach[] = [
  ['Arjun Rao', 'coach-1', 'Padel', 'Bengaluru', 'Baseline Padel Club'],
  ['Leela Thomas', 'coach-2', 'Pickleball', 'Bengaluru', 'Night Owl Pickleball'],
  ['Gurpreet Singh', 'coach-3', 'Padel', 'Bengaluru', 'Whitefield Racket Park'],
  ['Nisha Pillai', 'coach-4', 'Pickleball', 'Chennai', 'Marina Pickle Club'],
  ['Chandrashekhar Venkataramanan Thiruvananthapuram Nambiar', 'player-7', 'Padel', '', 'The Glass Court'],
  ['Dev Malhotra', 'player-8', 'Padel', 'Mumbai', 'Bandra Padel Terrace'],
];

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];

// Where a coach differs from the usual one.
const particulars: Record<string, Partial<CoachProfile>> = {
  'Arjun Rao': {
    languages: ['English', 'Hindi', 'Kannada'],
    extra_info: '<p>Members of Baseline Padel Club get their first hour free.</p>',
  },
  'Gurpreet Singh': {
    languages: ['English', 'Hindi', 'Punjabi', 'Marathi'],
    sport_type: ['Padel', 'Pickleball'],
  },
  'Nisha Pillai': { languages: ['English', 'Tamil'] },
  'Chandrashekhar Venkataramanan Thiruvananthapuram Nambiar': { email: blank, bio: blank, days: blank },
  'Dev Malhotra': {
    extra_info: `<p>Bring a friend.</p><script>document.title = 'Taken over'</script><a href="javascript:document.title = 'Taken over'">My rates</a>`,
  },
};

/**
 * The position in the list counts: the first coach has a number of his own, and the others get
 * 9000000101 plus their index, so the second has 9000000102. Moving a row changes these numbers,
 * but not the ids, which follow the names. `particulars` comes last and replaces whole fields, so
 * a list of languages there isn't added to the usual two.
 */
export const coaches = (): CoachProfile[] =>
  seededCoaches.map(([name, picture, sport, city, club], at) => ({
    _id: seededId(`coach ${name}`),
    name,
    image: `media:/pictures/${picture}.svg`,
    mobileno: at === 0 ? 9000000005 : 9000000101 + at, // the first one can sign in
    email: `${name.split(' ')[0]?.toLowerCase()}@quillo.example`,
    languages: ['English', 'Hindi'],
    bio: `<p>${name} has coached players of every level for ten years.</p>`,
    days: weekdays.map((label, day) => ({ value: day + 1, label })),
    start_time: '07:00',
    end_time: '19:00',
    sport_type: [sport],
    city: city ? [city] : blank,
    venues: [{ _id: clubId(club), name: club }],
    ...particulars[name],
  }));

interface SeededProgram {
  title: string;
  coach: string;
  picture: string;
  startsIn: number; // days
  weeks: number;
  /**
   * Replaces whole fields of the finished program, such as a facility that is not among the clubs,
   * or an empty list of sessions.
   */
  own?: Partial<CoachingProgram>;
}

// Not in the order of their distance from anywhere.
const seededPrograms: SeededProgram[] = [
  { title: 'Padel in Four Weeks', coach: 'Arjun Rao', picture: 'club-blue', startsIn: 5, weeks: 4 },
  { title: 'Kitchen Tactics', coach: 'Leela Thomas', picture: 'club-green', startsIn: 9, weeks: 2 },
  {
    title: 'Glass and Corners: Defence for Players Who Know the Basics',
    coach: 'Gurpreet Singh',
    picture: 'club-clay',
    startsIn: 12,
    weeks: 3,
  },
  {
    title: 'Holiday Camp',
    coach: 'Dev Malhotra',
    picture: 'club-green',
    startsIn: 30,
    weeks: 1,
    own: {
      facility: {
        _id: seededId('club Alibaug Beach Courts'),
        name: 'Alibaug Beach Courts',
        city: 'Alibaug',
        location: blank,
      },
      image: blank,
      sport_type: blank,
      tandc: blank,
    },
  },
  {
    title: 'Sunrise Dinks',
    coach: 'Nisha Pillai',
    picture: 'club-clay',
    startsIn: 20,
    weeks: 6,
    own: { sessions: [] },
  },
];

export const programs = (now: Date): CoachingProgram[] =>
  seededPrograms.flatMap(({ title, coach: name, picture, startsIn, weeks, own }) => {
    // A program whose coach isn't found gives an empty list, which `flatMap` drops, so a
    // misspelled name makes the program vanish without an error.
    const coach = coaches().find(coach => coach.name === name);
    if (!coach) return [];
    const _id = seededId(`program ${title}`);
    // A start in 5 days with 4 weeks ends in 5 + 28 = 33 days, on the same weekday. Sport and
    // facility come from the coach's first entries, so a coach of two sports gives a program of
    // the first one. The session ids contain the program's id, which keeps them apart between
    // programs.
    return {
      _id,
      title,
      image: `media:/pictures/${picture}.svg`,
      start: indiaDay(daysLater(now, startsIn)),
      end: indiaDay(daysLater(now, startsIn + weeks * 7)),
      description: '<p>Small groups, two evenings a week. Rackets are there for you.</p>',
      sport_type: coach.sport_type?.[0] ?? 'Padel',
      facility: clubs.get(coach.venues?.[0]?._id ?? ''),
      coach,
      sessions: [
        { _id: seededId(`group ${_id}`), title: 'Group', sub_title: 'Up to six players', price: 4000 },
        { _id: seededId(`alone ${_id}`), title: 'On your own', sub_title: 'One to one', price: 9000 },
      ],
      tandc: '<p>A session that you miss can be made up within the month.</p>',
      ...own,
    };
  });
