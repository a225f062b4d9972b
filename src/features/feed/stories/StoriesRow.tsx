import { FlatList, StyleSheet, View } from 'react-native';

import { firstLetters } from '../../../rules/cut';
import type { StoryAuthor } from '../../../services/feed';
import { useUser } from '../../../store/store';
import { Icon } from '../../../ui/Icon';
import { Outline } from '../../../ui/Outline';
import { Pressable } from '../../../ui/Pressable';
import { Spinner } from '../../../ui/Spinner';
import { Text } from '../../../ui/Text';
import { Colors, edge, radius, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { faceOf } from '../author';
import { ringOf } from './order';
import { useSeen } from './seen';
import { StoryRing } from './StoryRing';
import type { Stories } from './useStories';

export function StoriesRow({ stories }: { stories: Stories }) {
  const { data, failure, refresh } = stories.loading;
  return (
    <View style={styles.row}>
      <Own stories={stories} />
      {data ? (
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          data={stories.authors}
          keyExtractor={({ stories: [first] }, at) => first?.userId ?? String(at)}
          renderItem={({ item, index }) => <Author author={item} onPress={() => stories.playAuthor(index)} />}
          contentContainerStyle={styles.authors}
        />
      ) : failure ? (
        <Pressable role="button" onPress={refresh} style={styles.failed}>
          <Text tone="second">The stories did not load</Text>
          <Text look="strong">Try Again</Text>
        </Pressable>
      ) : (
        [0, 1, 2].map(at => <Outline key={at} width={ring} height={ring} />)
      )}
    </View>
  );
}

function Own({ stories: { loading, mine, add, playMine, isPosting } }: { stories: Stories }) {
  const user = useUser();
  const hasOwn = mine.length > 0;
  return (
    <View style={styles.entry}>
      <Pressable
        role="button"
        aria-label={hasOwn ? 'Your story' : 'Your first story'}
        disabled={loading.isLoading}
        onPress={hasOwn ? playMine : add}
      >
        <StoryRing look="row" stories={mine} name={user?.firstname} picture={user?.profile_url} />
      </Pressable>
      <View style={styles.add}>
        <Touch label="Add Story" width={24} height={24} aria-busy={isPosting} onPress={add}>
          <View style={styles.plus}>
            {isPosting ? (
              <Spinner size={16} color={Colors.active} />
            ) : (
              <Icon name="plus" size={14} color={Colors.active} />
            )}
          </View>
        </Touch>
      </View>
      <Text aria-hidden look="note" center>
        Add Story
      </Text>
    </View>
  );
}

function Author({ author: { metadata, stories }, onPress }: { author: StoryAuthor; onPress: () => void }) {
  const face = faceOf(metadata);
  const isNew = ringOf(stories, useSeen()) === 'new';
  return (
    <View style={styles.entry}>
      <Pressable
        role="button"
        aria-label={`${isNew ? 'New stories' : 'Stories'} of ${face.name}`}
        onPress={onPress}
      >
        <StoryRing look="row" stories={stories} {...face} />
      </Pressable>
      <Text aria-hidden look="note" lines={1} center>
        {firstLetters(face.name, 10)}
      </Text>
    </View>
  );
}

const ring = 72;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: space.xs,
    paddingTop: space.xs,
    paddingBottom: space.m,
    paddingLeft: edge,
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderBottomColor: Colors.line,
  },
  authors: { gap: space.xs, paddingRight: space.l },
  entry: { width: ring, gap: 6 },
  add: { position: 'absolute', top: ring - 24, right: -2 },
  plus: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.white,
    boxShadow: `0 0 0 2px ${Colors.bluebg}`,
  },
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
