import { isSport } from './sports';

// A player's level in a sport.
export const getUserSkillLevelRatingByGame = <Skill extends { sport_type?: string }>(
  sport = 'padel',
  skills?: readonly Skill[] | null,
): Skill | undefined => skills?.find(skill => isSport(skill.sport_type, sport));
