import type { Person, User, UserSkillLevel } from '../src/services/accounts.ts';
import type { GeoPoint } from '../src/services/clubs.ts';
import { collection } from './store.ts';
import { skillLevelOf } from './world/skillLevels.ts';

// The record that the services answer.
export const users = collection<User>('users', 'mobileno');

// A club's account is in no list of players.
export const allPlayers = () => users.list().filter(({ roles }) => !roles?.includes('Admin'));

// What only the services know of a user.
interface Account {
  _id: string;
  phone: string; // with the calling code: '+919000000001'
  referralCode: string;
  position?: GeoPoint;
  passwordHash?: string;
  clubId?: string; // of a club's account
}

export const accounts = collection<Account>('accounts', 'phone', 'referralCode');

const formats = [
  { sport_type: 'padel' },
  { sport_type: 'pickleball', single: true },
  { sport_type: 'pickleball', single: false },
];

export const skillsOf = (padel: number, pickleball: number): UserSkillLevel[] =>
  formats.map(format => {
    const rating = format.sport_type === 'padel' ? padel : pickleball;
    const level = skillLevelOf(format.sport_type, rating);
    if (!level) throw new Error(`No ${format.sport_type} level has the rating ${rating}`);
    return { ...format, rating, minRating: rating, skill_level: level.skill_level };
  });

export function openAccount(user: User, phone: string) {
  accounts.put({ _id: user._id, phone, referralCode: freeReferralCode(user.firstname) });
  return users.put({
    membership: 'FREE USER',
    roles: ['Padelist'],
    skill_level_new: skillsOf(1, 1),
    ...user,
  });
}

// Six characters that can be read out: 'ROH042'.
function freeReferralCode(name: string) {
  const start = name
    .toUpperCase()
    .replace(/[^A-Z]/g, '')
    .padEnd(3, 'Q')
    .slice(0, 3);
  let number = 1;
  const code = () => start + String(number).padStart(3, '0');
  while (accounts.find({ referralCode: code() })) number++;
  return code();
}

// Some players have no last name.
export const fullName = ({ firstname, lastname }: Pick<User, 'firstname' | 'lastname'>) =>
  [firstname, lastname].filter(Boolean).join(' ');

const former = { firstname: 'Former', lastname: 'player' };

// What other players see, also of someone who has left.
export const personOf = (_id: string): Person => {
  const { firstname, lastname, profile_url, skill_level_new }: Omit<Person, '_id'> = users.get(_id) ?? former;
  return { _id, firstname, lastname, profile_url, skill_level_new };
};

// In lists of players the first level's name stands beside them, as JSON in a text.
export function playerOf(_id: string) {
  const person = personOf(_id);
  const label = person.skill_level_new?.[0]?.skill_level.label;
  return { ...person, skill_level: label && JSON.stringify({ label }) };
}

export const userWith = (mobile: string) => users.find({ mobileno: Number(mobile.replace(/^\+91/, '')) });
