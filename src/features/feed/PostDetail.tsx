/*
 * Shows a single post on a screen of its own. The query loads it and tells how that went, but what
 * is drawn comes from `usePost`, so a post already known shows while the request is still running
 * or after it failed.
 */
import { View } from 'react-native';

import { useServiceQuery } from '../../shell/load';
import { goBack } from '../../shell/navigate';
import { EmptyList } from '../../ui/EmptyList';
import { FailedCard } from '../../ui/FailedCard';
import { useIsHere } from '../../ui/layers/navigation';
import { PageTitle } from '../../ui/PageTitle';
import { Screen } from '../../ui/Screen';
import { stripStyles } from '../../ui/Strip';
import { PostCard, PostOutline } from './card/PostCard';
import { PostHost } from './PostHost';
import { readPost, useGone, usePost } from './posts/knownPosts';

export function PostDetail({ id = '' }: { id?: string }) {
  const { failure, isLoading, refresh } = useServiceQuery(readPost, [id]);
  const post = usePost(id);
  // Chooses between the two notices when there is no post: one that is gone gets no retry, any
  // other failure does.
  const isGone = useGone().has(id) || failure?.status === 404;
  // Asked when the deletion is reported: if the user has moved on by then, `goBack` would leave a
  // different screen.
  const isHere = useIsHere();

  return (
    <PostHost onDeleted={() => isHere() && goBack()}>
      <Screen header={<PageTitle isUnseen>Post</PageTitle>} onBack={goBack} onRefresh={refresh}>
        {post || (isLoading && !isGone) ? (
          <View style={stripStyles.strip}>{post ? <PostCard key={id} postId={id} /> : <PostOutline />}</View>
        ) : isGone ? (
          <EmptyList message="This post is no longer there" />
        ) : (
          <FailedCard title="The post did not load" reason={failure?.message ?? ''} onRetry={refresh} />
        )}
      </Screen>
    </PostHost>
  );
}
