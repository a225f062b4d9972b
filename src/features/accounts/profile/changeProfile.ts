import { nameOf } from '../../../rules/nameOf';
import { squeezed } from '../../../rules/squeezed';
import { saveProfile, type ProfileChange, type User } from '../../../services/accounts';
import { getUserProfile } from '../../../services/profiles';
import { lookBriefly } from '../../../shell/lookBriefly';
import { changeUser } from './changeUser';

// The service expects a name with every change. One that another phone has changed since is left alone: a club's profile
// can't tell, because it has the club's name.
export async function changeProfile({ _id, firstname, lastname, roles }: User, change: ProfileChange) {
  const profile = roles?.includes('Admin') ? undefined : await lookBriefly(getUserProfile(_id, _id));
  const name = profile?.metadata?.name;
  const isRenamed = name && squeezed(name) !== squeezed(nameOf({ firstname, lastname }));
  const answer = await saveProfile(_id, { ...(!isRenamed && { firstname, lastname }), ...change });
  if (answer.ok) changeUser(_id, answer.data);
  return answer;
}
