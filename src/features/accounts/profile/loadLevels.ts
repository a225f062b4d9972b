import { getUserNewSkills } from '../../../services/accounts';
import { changeUser } from './changeUser';

// The user's own record follows: other screens read the levels there.
export async function loadLevels(userId: string) {
  const answer = await getUserNewSkills(userId);
  if (answer.ok) changeUser(userId, { skill_level_new: answer.data });
  return answer;
}
