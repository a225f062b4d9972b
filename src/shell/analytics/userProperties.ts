import { ageOf } from '../../rules/age';
import { knownSport } from '../../rules/sports';
import type { User } from '../../services/accounts';

// What a marketing event tells about the signed-in user.
export function userProperties(user: User, now: Date) {
  return {
    Identity: user._id ?? '',
    Phone: user.mobileno ?? null,
    Gender: user.gender ?? '',
    Level: JSON.stringify(userLevels(user)),
    Age: ageOf(user.age_group, now),
    Time: now.toISOString(),
  };
}

export const userLevels = ({ skill_level_new = [] }: User) =>
  skill_level_new.map(({ sport_type, single, skill_level, rating }) => ({
    sport: `${sport_type} ${knownSport(sport_type)?.ratesSinglesApart && single === false ? 'double' : ''}`,
    skill: skill_level?.label,
    rating,
  }));
