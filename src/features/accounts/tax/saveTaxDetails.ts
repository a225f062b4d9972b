import { answered } from '../../../services/apiResult';
import { editUser, type User } from '../../../services/accounts';
import { changeUser } from '../profile/changeUser';
import { taxFields, type TaxDetails } from './taxDetails';

// What was not edited here may have been on another phone.
export async function saveTaxDetails(user: User, details: TaxDetails) {
  if (taxFields.every(({ key }) => details[key] === (user[key] ?? ''))) return answered();
  const answer = await editUser(user._id, details);
  if (answer.ok) changeUser(user._id, details);
  return answer;
}
