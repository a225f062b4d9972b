/*
 * Shows the feed as one list whose first row is the head and whose other rows are posts. `onShown`
 * tells the paging which posts are in sight and keeps the ids read so far, and these go into
 * `steady` at the next render. Posts that are gone are filtered out last, so a pinned one
 * disappears too.
 */
import { useState, type ReactElement, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loaded } from '../../shell/Loaded';
import { PagesFoot } from '../../shell/LoadedList';
import type { LoadingPages } from '../../shell/pages';
import { List, type ListHandle } from '../../ui/List';
import { edge, space } from '../../ui/theme';
import { PostCard, PostOutline } from './card/PostCard';
import { useGone } from './posts/knownPosts';
import { showing } from './posts/lists';
import { steady } from './posts/steady';

interface Props {
  feed: LoadingPages<string>;
  posted?: string; // stands first, also before the service lists it
  head: ReactElement;
  onRefresh: () => Promise<unknown>;
  ref: Ref<ListHandle>;
}

/**
 * Stands among the post ids in `rows`, so no post may have it as its id.
 */
const top = 'the head';

export function FeedList({ feed, posted, head, onRefresh, ref }: Props) {
  const [read, setRead] = useState<string[]>([]); // down to the last post on the screen; none while the head shows
  const gone = useGone();
  const listed = feed.data ?? [];
  // The pinned post is added only while the feed doesn't list it, or its id would stand twice
  // among the rows.
  const ids = steady(posted && !listed.includes(posted) ? [posted, ...listed] : listed, read).filter(
    id => !gone.has(id),
  );

  function onShown(first: number, last: number) {
    // The head is row 0, so row 4 is post 3. With only the head in sight, -1 becomes 0.
    showing(feed, ids).onShown(Math.max(first - 1, 0), Math.max(last - 1, 0));
    // With `last` at 6 the sixth post is the lowest in sight, so six ids count as read.
    const count = first === 0 ? 0 : Math.min(last, ids.length);
    // `slice` makes a new array each time, so setting it without this check would render the list
    // again at each report.
    if (count !== read.length) setRead(ids.slice(0, count));
  }

  return (
    <List
      ref={ref}
      gap={0}
      rows={[top, ...ids]}
      idOf={id => id}
      draw={id => (id === top ? head : <PostCard postId={id} />)}
      onShown={onShown}
      onRefresh={onRefresh}
      contentContainerStyle={styles.list}
      foot={
        feed.isLoading ? (
          <PostOutline />
        ) : (
          <View style={styles.foot}>
            <Loaded of={feed} name="The feed" outline={null}>
              {() => null}
            </Loaded>
            <PagesFoot of={feed} end="No more data to Load" />
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 0, paddingHorizontal: 0 },
  foot: { paddingTop: space.m, paddingHorizontal: edge },
});
