import { editUser } from '../../../services/accounts';
import { changeUser } from '../profile/changeUser';
import type { TaxDetails } from './taxDetails';

export async function saveTaxDetails(userId: string, details: TaxDetails) {
  const answer = await editUser(userId, details);
  if (answer.ok) changeUser(userId, details);
  return answer;
}
