/*
 * Opens the accounts of the demo world, one for each person in the list and one for a club, and
 * links them by follows and favourite clubs. A person's number is the place in the list, counted
 * from 1, and posts, matches and notices refer to people by it. So new people belong at the end:
 * one put in the middle would hand the later numbers to others.
 */
import type { User } from '../../src/services/accounts.ts';
import type { GeoPoint } from '../../src/services/clubs.ts';
import { accounts, openAccount, skillsOf } from '../people.ts';
import { favourites } from '../services/clubs.ts';
import { follows } from '../services/profiles.ts';
import { seededId } from '../store.ts';
import { blank } from './blank.ts';
import { clubId } from './clubs.ts';
import { cities, pincodes } from './places.ts';

interface SeededPerson {
  name: string;
  gender: 'Male' | 'Female';
  born: string; // 'MM-DD-YYYY'
  city: string;
  /**
   * Both levels go through skillsOf before they are stored.
   */
  padel: number;
  pickleball: number;
  roles?: string[];
  bio?: string;
  /**
   * Spread last into the account, so it overrides anything built from the other fields, such as
   * the picture and the bio.
   */
  instead?: Partial<User>; // of what every other one has
}

// In the order of their numbers. The pictures repeat after the eighth.
const people: SeededPerson[] = [
  {
    name: 'Rohan Mehta',
    gender: 'Male',
    born: '04-18-1992',
    city: 'Bengaluru',
    padel: 3,
    pickleball: 2,
    bio: 'Padel after work, pickleball on Sundays.',
  },
  {
    name: 'Ananya Iyer',
    gender: 'Female',
    born: '09-02-1994',
    city: 'Bengaluru',
    padel: 3,
    pickleball: 4,
    bio: 'Always up for a mixed doubles.',
  },
  {
    name: 'Vikram Shetty',
    gender: 'Male',
    born: '01-27-1985',
    city: 'Bengaluru',
    padel: 5,
    pickleball: 4,
    bio: 'I organise tournaments and umpire some of them.',
  },
  {
    name: 'Priya Nair',
    gender: 'Female',
    born: '06-11-1990',
    city: 'Bengaluru',
    padel: 4,
    pickleball: 3,
    bio: 'Left side, long rallies.',
  },
  {
    name: 'Arjun Rao',
    gender: 'Male',
    born: '11-30-1988',
    city: 'Bengaluru',
    padel: 6,
    pickleball: 5,
    roles: ['Padelist', 'Coach'],
    bio: 'Coach for padel and pickleball.',
  },
  { name: 'Kavya Reddy', gender: 'Female', born: '03-08-1997', city: 'Bengaluru', padel: 2, pickleball: 3 },
  { name: 'Suresh Krishnan', gender: 'Male', born: '12-19-1971', city: 'Bengaluru', padel: 3, pickleball: 4 },
  { name: 'Aditya Kulkarni', gender: 'Male', born: '07-23-1995', city: 'Pune', padel: 4, pickleball: 2 },
  { name: 'Farhan Qureshi', gender: 'Male', born: '02-14-1993', city: 'Mumbai', padel: 5, pickleball: 3 },
  { name: 'Meera Joshi', gender: 'Female', born: '10-05-1991', city: 'Mumbai', padel: 3, pickleball: 3 },
  {
    name: 'Karthik Subramanian',
    gender: 'Male',
    born: '05-16-1989',
    city: 'Chennai',
    padel: 2,
    pickleball: 5,
  },
  { name: 'Neha Kapoor', gender: 'Female', born: '08-29-1996', city: 'New Delhi', padel: 4, pickleball: 4 },
  { name: 'Imran Sheikh', gender: 'Male', born: '01-09-1990', city: 'Hyderabad', padel: 3, pickleball: 2 },
  { name: 'Divya Menon', gender: 'Female', born: '04-02-1993', city: 'Bengaluru', padel: 5, pickleball: 2 },
  {
    name: 'Venkatanarasimharajuvaripeta Lakshminarayanan Balasubramanian',
    gender: 'Male',
    born: '08-15-1987',
    city: 'Bengaluru',
    padel: 2,
    pickleball: 2,
    instead: { profile_url: blank, bio: blank },
  },
  { name: 'Zoya', gender: 'Female', born: '12-03-1995', city: 'Bengaluru', padel: 3, pickleball: 2 },
];

/**
 * Places 0 and 8 both get player-1: (8 % 8) + 1 is 1.
 */
const pictures = 8;

// 9000000001 to 9000000005 can sign in, and Zoya with 9000000016. No phone has the others' numbers, so that every other one
// is new.
const canSignIn = (at: number) => at < 5 || at === 15;
/**
 * The place is added to either base: 0 gives 9000000001, 15 gives 9000000016, and 5, which can't
 * sign in, gives 1000000006. The last digits are thus the person's number in both cases.
 */
const numberOf = (at: number) => (canSignIn(at) ? 9000000001 : 1000000001) + at;

/**
 * Takes the first pincode listed for the city, or undefined if there is none.
 */
const pincodeIn = (city: string) => Object.keys(pincodes).find(pincode => pincodes[pincode]?.[1] === city);

// 1 for the first
export const personId = (number: number) => seededId(`person ${number}`);

export const clubAccountId = seededId('club account');

/**
 * Each pair is written once and followed both ways, so the order within a pair means nothing.
 */
const friendships = [
  [1, 2],
  [1, 4],
  [2, 4],
  [1, 5],
  [1, 15],
  [3, 5],
];

export function seedPeople() {
  people.forEach((person, at) => {
    // The first word is the first name and all others make the last name. With a single word, rest
    // is empty and join gives '', which becomes undefined, so no empty last name is stored. The
    // email uses the first name alone, so two people with the same one would share an address.
    const [firstname = '', ...rest] = person.name.split(' ');
    const mobileno = numberOf(at);
    const home = cities.find(({ name }) => name === person.city);
    // Stops at an unknown city before this account is opened, because state and position are both
    // taken from it.
    if (!home) throw new Error(`${person.city} is no city of the demo world`);
    const { _id } = openAccount(
      {
        _id: personId(at + 1),
        firstname,
        lastname: rest.join(' ') || undefined,
        email: `${firstname.toLowerCase()}@quillo.example`,
        mobileno,
        country_code: '+91',
        gender: person.gender,
        age_group: person.born,
        profile_url: `media:/pictures/player-${(at % pictures) + 1}.svg`,
        bio: person.bio ?? '',
        current_city: person.city,
        city: person.city,
        state: home.state,
        country: 'India',
        pincode: pincodeIn(person.city),
        skill_level_new: skillsOf(person.padel, person.pickleball),
        ...(person.roles && { roles: person.roles }),
        ...person.instead,
      },
      `+91${mobileno}`,
    );
    // Moves each person a little north and west by their place in the list, so that people of one
    // city don't all stand on one point. The first stays on the city's own; place 15 moves by 0.03
    // degrees of latitude and about 0.021 of longitude.
    const position: GeoPoint = { lat: home.lat + at / 500, lon: home.lon - at / 700 };
    accounts.change(_id, { position });
  });
  // Runs after all accounts are open, so both ends of a follow exist by then.
  for (const [one = 0, other = 0] of friendships) {
    follows.add({ follower: personId(one), followed: personId(other) });
    follows.add({ follower: personId(other), followed: personId(one) });
  }
  seedClubAccount();
}

// 9000000099 speaks for a club, which the first two players follow.
function seedClubAccount() {
  const mobileno = 9000000099;
  const { _id } = openAccount(
    {
      _id: clubAccountId,
      firstname: 'Baseline',
      lastname: 'Padel Club',
      email: 'baseline@quillo.example',
      mobileno,
      country_code: '+91',
      bio: 'Padel under lights, seven days a week.',
      current_city: 'Bengaluru',
      city: 'Bengaluru',
      roles: ['Admin'],
    },
    `+91${mobileno}`,
  );
  // Ties the account to its club by the club's id. The name must be the one the club is seeded
  // under, as in the favourites below.
  accounts.change(_id, { clubId: clubId('Baseline Padel Club') });
  // One way only: the club follows nobody back.
  for (const follower of [1, 2]) follows.add({ follower: personId(follower), followed: _id });
}

const favouriteClubs: [person: number, club: string][] = [
  [1, 'Hebbal Lakeside Padel'],
  [1, 'Old Mill Courts'], // has closed for good
  [2, 'The Glass Court'],
  [2, 'Night Owl Pickleball'],
  [2, 'Whitefield Racket Park'],
  [6, 'Baseline Padel Club'],
];

/**
 * Needs no lookup, since both ids are computed from the number and the club's name. A misspelt
 * club would therefore raise no error here, but give an id that belongs to no club.
 */
export function seedFavourites() {
  for (const [person, club] of favouriteClubs)
    favourites.add({ user_id: personId(person), facility_id: clubId(club) });
}
