/*
 * Puts the feed's screen together: the stories above a list of posts, the composer and the story
 * player. The place goes to both the stories and the composer. A post just made comes back through
 * `showPosted`, is handed to the list as `posted` to stand first, and is let go once the feed
 * lists it.
 */
import { useScrollToTop } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';

import { opensIn } from '../../shell/opens';
import { IconButton } from '../../ui/IconButton';
import { useLayer } from '../../ui/layers/useLayer';
import type { ListHandle } from '../../ui/List';
import { Screen } from '../../ui/Screen';
import { placeHere } from '../location';
import { Composer } from './composer/Composer';
import { FeedList } from './FeedList';
import { Host } from './host';
import { PostHost } from './PostHost';
import { loadFeed, usePosts } from './posts/lists';
import { StoriesRow } from './stories/StoriesRow';
import { StoryPlayer } from './stories/StoryPlayer';
import { useStories } from './stories/useStories';

export function Feed() {
  const place = usePlace();
  const feed = usePosts(loadFeed, page => [page]);
  const stories = useStories(place);
  const composer = useLayer();
  const [posted, setPosted] = useState<string>();
  // Setting state while rendering makes React render again at once, and the condition is then
  // false. Left set, the post would be put on top again when a later answer no longer lists it.
  if (posted && feed.data?.includes(posted)) setPosted(undefined);
  const list = useRef<ListHandle>(null);
  // Pressing the tab that is already open scrolls this list to its top.
  useScrollToTop(list);

  function showPosted(postId?: string) {
    // Without an id an earlier pinned post is let go and only the scroll remains.
    setPosted(postId);
    list.current?.scrollToTop();
  }

  return (
    <PostHost>
      <Screen title="Feed" actions={<Actions onAdd={composer.open} />} scroll={false}>
        <FeedList
          ref={list}
          feed={feed}
          posted={posted}
          head={<StoriesRow stories={stories} />}
          onRefresh={() => Promise.all([feed.refresh(), stories.loading.refresh()])}
        />
      </Screen>
      <Composer isOpen={composer.isOpen} place={place} onClose={composer.close} onPosted={showPosted} />
      <StoryPlayer {...stories.player} />
    </PostHost>
  );
}

function Actions({ onAdd }: { onAdd: () => void }) {
  // `Feed` stands outside the `PostHost` that it draws, so the context has to be read in a
  // component below it.
  const host = use(Host);
  return (
    <>
      <IconButton icon="chat-circle-dots" label="Chat" onPress={opensIn('Chat', 'ChatList')} />
      <IconButton icon="magnifying-glass" label="Search" onPress={() => host.search()} />
      <IconButton icon="plus" label="Add" look="accent" onPress={onAdd} />
    </>
  );
}

// Looked up once: coming back to the feed doesn't wake the phone's positioning again.
function usePlace() {
  const [place, setPlace] = useState('');
  // `void` makes the effect return undefined; React would take a returned promise for a faulty
  // cleanup.
  useEffect(() => void placeHere().then(({ data }) => setPlace(data)), []);
  return place;
}
