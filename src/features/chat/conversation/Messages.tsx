/*
 * Lists a conversation, newest first in an inverted list, and looks after what opens from it: the
 * media viewer and the sheet of reactions. Stored history and unsent messages are merged into one
 * array of rows, and each is drawn with a day notice where one is due. What is shown goes back to
 * the thread through `show`, which is also where reacting, retrying and refreshing lead. Loading
 * and failure appear in different places depending on whether there are rows.
 */
import { useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../../services/chat';
import { errorToast } from '../../../shell/toast';
import { FailedCard } from '../../../ui/FailedCard';
import { MediaViewer, type Medium } from '../../../ui/layers/MediaViewer';
import { List, type ListHandle } from '../../../ui/List';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { Pressable } from '../../../ui/Pressable';
import { Spinner } from '../../../ui/Spinner';
import { Text } from '../../../ui/Text';
import { Colors, edge, height, space } from '../../../ui/theme';
import { useNow } from '../../../ui/useNow';
import { blank } from '../thread/history';
import type { Reading } from '../thread/reader';
import type { Thread } from '../thread/thread';
import { conversationOf, isStored, type Unsent } from '../thread/unsent';
import type { useSelection } from '../useSelection';
import { MessageRow, Notice } from './MessageRow';
import { ReactedUsers } from './ReactedUsers';
import { dayAbove } from './rows';
import { UnsentRow } from './UnsentRow';

interface Props {
  thread: Thread;
  reading?: Reading; // none for someone who has left: only what they could not send is still theirs
  unsent: Unsent[];
  userId: string;
  isGroup: boolean;
  selection: ReturnType<typeof useSelection>;
  reactingTo?: string; // the message that shows the emoji
  onReactTo: (id?: string) => void;
  ref: Ref<ListHandle>;
}

export function Messages({
  thread,
  reading,
  unsent,
  userId,
  isGroup,
  selection,
  reactingTo,
  onReactTo,
  ref,
}: Props) {
  const [viewed, setViewed] = useState<Medium>();
  // Keeps the id, not the message, so that the sheet follows the current rows and closes by itself
  // if the message is gone.
  const [reactionsOf, setReactionsOf] = useState<string>();
  // Without a reading the history counts as empty, whole and known. That way neither outlines nor
  // a spinner wait for messages that will not come, and only the unsent ones are listed.
  const { history, isKnown, failure } = reading ?? { history: { ...blank, isWhole: true }, isKnown: true };
  const rows = conversationOf(history, unsent, userId);
  // Taken from `useNow`, so the day is worked out anew whenever that value renders the list again.
  const today = new Date(useNow()).toDateString(); // the phone's
  // Maps each id to the row before it in time, which is the next in the array. For rows c, b, a it
  // gives c to b, b to a, and a to undefined. `draw` receives a row without its index and needs
  // this to see where the day changes.
  const olderThan = new Map(rows.map(({ _id }, at) => [_id, rows[at + 1]]));

  async function react(message: ChatMessage, emoji: string) {
    // Closes the bar before the answer arrives, so a failure shows up as a toast alone.
    onReactTo(undefined);
    const answer = await thread.react(message, emoji);
    if (!answer.ok) errorToast(answer.message);
  }

  const draw = (row: ChatMessage | Unsent) => {
    // For the oldest row there is no older one; `isWhole` tells whether that is the true beginning
    // or just the end of what has been loaded.
    const day = dayAbove(row, olderThan.get(row._id), history.isWhole, today);
    return (
      <>
        {day && <Notice words={day} />}
        {isStored(row) ? (
          <MessageRow
            message={row}
            isOwn={row.user._id === userId}
            isGroup={isGroup}
            isSelected={selection.isOn ? selection.ids.includes(row._id) : undefined}
            isReacting={reactingTo === row._id}
            onSelect={selection.add}
            onToggle={selection.toggle}
            onReactTo={onReactTo}
            onReact={react}
            onReactions={setReactionsOf}
            onView={setViewed}
          />
        ) : (
          <UnsentRow unsent={row} outbox={thread.outbox} />
        )}
      </>
    );
  };

  // A failure with nothing known and no rows fills the empty list with a card, whose button
  // refreshes. In other cases a strip over the top offers to catch up, and `isBehind` picks its
  // words. In an inverted list the foot is at the top, where older messages arrive; on failure its
  // spinner goes but the space stays, so the rows do not jump.
  return (
    <View style={styles.place}>
      <List
        ref={ref}
        inverted
        rows={rows}
        idOf={({ _id }) => _id}
        draw={draw}
        gap={5}
        onShown={(_newest, oldest) => thread.show(oldest)}
        empty={
          isKnown ? undefined : failure ? (
            <FailedCard title="The messages did not load" reason={failure.message} onRetry={thread.refresh} />
          ) : (
            <BubbleOutlines />
          )
        }
        foot={
          rows.length > 0 && !history.isWhole ? (
            <View style={styles.older}>{!failure && <Spinner />}</View>
          ) : undefined
        }
      />
      {failure && (isKnown || rows.length > 0) && (
        <Pressable role="button" onPress={thread.catchUp} style={styles.stale}>
          <Text tone="second" lines={1} style={styles.words}>
            {history.isBehind ? 'New messages did not load' : 'Older messages did not load'}
          </Text>
          <Text look="strong" tone={Colors.active}>
            Try Again
          </Text>
        </Pressable>
      )}
      <ReactedUsers
        message={rows.filter(isStored).find(({ _id }) => _id === reactionsOf)}
        userId={userId}
        takeBack={thread.takeBack}
        onClose={() => setReactionsOf(undefined)}
      />
      <MediaViewer medium={viewed} onClose={() => setViewed(undefined)} />
    </View>
  );
}

/**
 * One bubble on each side at the bottom, with the height 63 and corner 15 of a real bubble.
 * MessageBox uses it too, so the picture stays the same while first the conversation and then its
 * messages load.
 */
export const BubbleOutlines = () => (
  <View style={styles.outlines}>
    <Outlines>
      <Outline width="60%" height={63} round={15} />
      <View style={styles.own}>
        <Outline width="50%" height={63} round={15} />
      </View>
    </Outlines>
  </View>
);

/**
 * `stale` is laid over the list instead of pushing it down, so the rows keep their place when it
 * comes and goes.
 */
const styles = StyleSheet.create({
  place: { flex: 1, borderTopWidth: 1, borderTopColor: Colors.line, marginTop: -1 },
  older: { height: height.touch, alignItems: 'center', justifyContent: 'center' },
  stale: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: height.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: edge,
    backgroundColor: Colors.card,
  },
  words: { flex: 1 },
  outlines: { flexGrow: 1, justifyContent: 'flex-end' },
  own: { alignItems: 'flex-end', marginTop: space.m },
});
