import { whoLikedMyPost } from '../../../services/feed';
import { LoadedList } from '../../../shell/LoadedList';
import { usePagedQuery } from '../../../shell/pages';
import { EmptyList } from '../../../ui/EmptyList';
import { Sheet } from '../../../ui/layers/Sheet';
import { AccountRow } from '../AccountRow';

export const LikesSheet = ({ postId, onClose }: { postId?: string; onClose: () => void }) => (
  <Sheet isOpen={postId !== undefined} onClose={onClose} title="Likes" height={1 / 1.4} scroll={false}>
    {postId && <Likers postId={postId} />}
  </Sheet>
);

const end = 'No More Data to load';

function Likers({ postId }: { postId: string }) {
  const likers = usePagedQuery(whoLikedMyPost, page => [postId, page], {
    idOf: ({ id }) => id,
    firstPage: 0,
  });
  return (
    <LoadedList
      bare
      gap={0}
      of={likers}
      name="The likes"
      idOf={({ id }) => id}
      draw={liker => <AccountRow {...liker} />}
      empty={<EmptyList message={end} />}
      end={end}
    />
  );
}
