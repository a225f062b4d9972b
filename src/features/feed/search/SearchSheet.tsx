import { StyleSheet, View } from 'react-native';

import { leadsToTab } from '../../../rules/configuration';
import { nameOf } from '../../../rules/nameOf';
import { squeezed } from '../../../rules/squeezed';
import { getPadelList } from '../../../services/players';
import { askAgain, keyOf } from '../../../shell/keys';
import { useServiceQuery } from '../../../shell/load';
import { LoadedList } from '../../../shell/LoadedList';
import { useStore, useUser } from '../../../store/store';
import { EmptyList } from '../../../ui/EmptyList';
import { Field } from '../../../ui/Field';
import { IconButton } from '../../../ui/IconButton';
import { Sheet } from '../../../ui/layers/Sheet';
import { stripStyles } from '../../../ui/Strip';
import { Tabs } from '../../../ui/Tabs';
import { space } from '../../../ui/theme';
import { AccountRow } from '../AccountRow';
import { PostGrid, PostGridOutline } from '../PostGrid';
import { inLines, loadFound, usePosts } from '../posts/lists';
import { searchTabs, type FeedSearch } from './useFeedSearch';

interface Props {
  isOpen: boolean;
  search: FeedSearch;
  onClose: () => void;
}

export function SearchSheet({ isOpen, search, onClose }: Props) {
  const hasPosts = useStore(state => leadsToTab(state.UserInfo.socialConfig, 'feed'));
  const tab = hasPosts ? search.tab : 'People/Players';

  function submit() {
    search.submit();
    void askAgain(keyOf(loadFound));
  }

  const bar = (
    <View style={styles.bar}>
      <IconButton icon="arrow-left" label="Back" onPress={onClose} />
      <View style={styles.field}>
        <Field
          label="Search player..."
          placeholder="Search player..."
          isLabelHidden
          value={search.text}
          onChange={search.type}
          onSubmitEditing={submit}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
        />
      </View>
      <IconButton icon="magnifying-glass" label="Search" onPress={submit} />
    </View>
  );

  return (
    <Sheet isOpen={isOpen} onClose={onClose} title="Search" header={bar} height={1} scroll={false}>
      <View style={stripStyles.strip}>
        <Tabs titles={hasPosts ? searchTabs : [tab]} chosen={tab} onChoose={search.choose} />
      </View>
      {tab === 'People/Players' ? (
        <FoundPeople text={search.text} />
      ) : (
        <FoundPosts type={tab === 'Tags' ? 'HASHTAGS' : 'POSTS'} words={search.words} />
      )}
    </Sheet>
  );
}

function FoundPeople({ text }: { text: string }) {
  const players = useServiceQuery(getPadelList, []);
  const userId = useUser()?._id;
  return (
    <LoadedList
      bare
      gap={0}
      of={players}
      name="The players"
      rows={players.data?.filter(
        one => one.user_id !== userId && squeezed(nameOf(one)).includes(squeezed(text)),
      )}
      idOf={({ user_id }) => user_id}
      draw={one => <AccountRow id={one.user_id} metadata={{ name: nameOf(one), photo: one.profile_url }} />}
      empty={<EmptyList />}
    />
  );
}

function FoundPosts({ type, words }: { type: 'POSTS' | 'HASHTAGS'; words?: string }) {
  const posts = usePosts(loadFound, page => [type, words ?? '', page], { when: words !== undefined });
  if (words === undefined) return <EmptyList message="Type to search" />;
  return (
    <LoadedList
      bare
      gap={0}
      of={inLines(posts)}
      name="The posts"
      idOf={line => line.join()}
      draw={line => <PostGrid line={line} withoutMedia="notice" />}
      outline={<PostGridOutline />}
      empty={<EmptyList />}
    />
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  field: { flex: 1 },
});
