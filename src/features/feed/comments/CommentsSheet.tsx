import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { LoadedList } from '../../../shell/LoadedList';
import { useUser } from '../../../store/store';
import { Avatar } from '../../../ui/Avatar';
import { EmptyList } from '../../../ui/EmptyList';
import { Field } from '../../../ui/Field';
import { IconButton } from '../../../ui/IconButton';
import { Sheet } from '../../../ui/layers/Sheet';
import type { ListHandle } from '../../../ui/List';
import { Spinner } from '../../../ui/Spinner';
import { Colors, space } from '../../../ui/theme';
import { Comment } from './Comment';
import { idOf } from './commenting';
import { useComments } from './useComments';

// What is typed stays with its post until it is sent: a look at someone's profile closes the sheet.
export function CommentsSheet({ postId, onClose }: { postId?: string; onClose: () => void }) {
  const [texts, setTexts] = useState<Record<string, string>>({});
  return (
    <Sheet
      isOpen={postId !== undefined}
      onClose={onClose}
      title="Comments"
      subtitle="Add comments to this post"
      height={1 / 1.4}
      scroll={false}
    >
      {postId && (
        <Comments
          key={postId}
          postId={postId}
          text={texts[postId] ?? ''}
          setText={change => setTexts(all => ({ ...all, [postId]: change(all[postId] ?? '') }))}
        />
      )}
    </Sheet>
  );
}

interface Props {
  postId: string;
  text: string;
  setText: (change: (before: string) => string) => void;
}

function Comments({ postId, text, setText }: Props) {
  const user = useUser();
  const list = useRef<ListHandle>(null);
  const [isAtOwn, setAtOwn] = useState(false); // one's new comment stays in sight until the list is touched
  const { pages, rows, sending, removal } = useComments(postId, sent => {
    setText(typed => (typed.startsWith(sent) ? typed.slice(sent.length) : typed)); // what was typed meanwhile stays
    setAtOwn(true);
  });

  // The pages between come in above it.
  useEffect(() => {
    if (!isAtOwn) return;
    const later = setTimeout(() => list.current?.scrollToEnd(), 100);
    return () => clearTimeout(later);
  }, [isAtOwn, rows.length]);

  function send() {
    Keyboard.dismiss();
    if (text !== '') void sending.run(text);
  }

  return (
    <>
      <LoadedList
        ref={list}
        bare
        onTouchStart={() => setAtOwn(false)}
        of={pages}
        rows={rows}
        name="The comments"
        idOf={idOf}
        draw={comment => (
          <Comment comment={comment} onRemove={comment.userId === user?._id ? removal.run : undefined} />
        )}
        empty={<EmptyList message="No comments yet" />}
      />
      <View style={styles.composer}>
        <Avatar name={user?.firstname} picture={user?.profile_url} size={36} />
        <View style={styles.field}>
          <Field
            label="Type your message"
            placeholder="Type your message"
            isLabelHidden
            value={text}
            onChange={typed => setText(() => typed)}
            onSubmitEditing={send}
            returnKeyType="send"
          />
        </View>
        <View style={styles.send}>
          {sending.isRunning ? (
            <Spinner color={Colors.active} />
          ) : (
            <IconButton icon="paper-plane-right" label="Send" filled color={Colors.active} onPress={send} />
          )}
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  composer: { flexDirection: 'row', alignItems: 'center', gap: space.m, marginBottom: -space.m },
  field: { flex: 1 },
  send: { width: 24, alignItems: 'center' },
});
