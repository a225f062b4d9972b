// A player's level in a sport, whatever the case of its name.
export const getUserSkillLevelRatingByGame = <Skill extends { sport_type?: string }>(
  sport = 'padel',
  skills?: readonly Skill[] | null,
): Skill | undefined => skills?.find(skill => skill.sport_type?.toLowerCase() === sport.toLowerCase());
