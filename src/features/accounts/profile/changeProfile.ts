import { saveProfile, type ProfileChange, type User } from '../../../services/accounts';
import { getUserProfile } from '../../../services/profiles';
import { saveWhole } from '../../../shell/saveWhole';
import { changeUser } from './changeUser';

const lettersOf = (name: string) => name.replace(/\s/g, '').toLowerCase();

// The service expects a name with every change. One that another phone has changed since is left alone.
export async function changeProfile({ _id, firstname, lastname }: User, change: ProfileChange) {
  const answer = await saveWhole(getUserProfile, [_id, _id], {
    write({ metadata: { name } = {} }) {
      const isRenamed = name && lettersOf(name) !== lettersOf(firstname + lastname);
      return saveProfile(_id, { ...(!isRenamed && { firstname, lastname }), ...change });
    },
  });
  if (answer.ok) changeUser(_id, answer.data);
  return answer;
}
