/*
 * Lists the people who follow an account, or those it follows, page by page. The title doubles as
 * the switch between the two, and a press on a person replaces this screen with their profile.
 */
import type { SocialUser } from '../../services/feed';
import { getFollowers, getFollowing } from '../../services/profiles';
import { LoadedList } from '../../shell/LoadedList';
import { goBack, replaceScreen } from '../../shell/navigate';
import { usePagedQuery } from '../../shell/pages';
import { Screen } from '../../ui/Screen';
import { AccountRow } from '../feed';

interface Props {
  id: string;
  type?: string; // the title: "Followers", or any other word for those who are followed
}

const idOf = ({ id }: SocialUser) => id;

export default function Followers({ id, type = 'Followers' }: Props) {
  // Only the exact word "Followers" loads the followers. The club's counter passes "Followings",
  // which leads to the other list.
  const load = type === 'Followers' ? getFollowers : getFollowing;
  // These pages are counted from 0.
  const people = usePagedQuery(load, page => [id, page], { idOf, firstPage: 0 });
  return (
    <Screen title={type} onBack={goBack} scroll={false}>
      <LoadedList
        of={people}
        name="The list"
        idOf={idOf}
        draw={person => (
          <AccountRow
            {...person}
            onPress={() => replaceScreen('profile1', { id: person.id, thirdPersonView: true })}
          />
        )}
        gap={0}
        empty={<></>}
      />
    </Screen>
  );
}
