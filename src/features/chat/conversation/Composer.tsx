/*
 * Lets a member type, attach a medium and send. Text and medium live in the draft of the thread,
 * not in this component: typing, picking and sending all go through the thread, and the store
 * subscription brings the result back for drawing. The parent hears of any use through `onUse` and
 * of a sending through `onSend`.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { pickMedia } from '../../../platform/media';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { GrowingField } from '../../../ui/GrowingField';
import { IconButton } from '../../../ui/IconButton';
import { rare } from '../../../ui/icons/rare';
import { Spinner } from '../../../ui/Spinner';
import { Colors, edge, space } from '../../../ui/theme';
import type { Thread } from '../thread/thread';
import type { Unsent } from '../thread/unsent';
import { Preview } from './Preview';

interface Props {
  thread: Thread;
  previewed?: Unsent; // the picked medium, once "Send" was pressed for it
  isSupport: boolean;
  onUse: () => void;
  onSend: () => void;
}

export function Composer({ thread, previewed, isSupport, onUse, onSend }: Props) {
  // React compares snapshots by identity, so the draft's `get` has to return the same object until
  // something changes.
  const { text, medium } = useSyncExternalStore(thread.draft.subscribe, thread.draft.get);
  // A failed medium no longer counts as sending, which brings the Send button back for another
  // try.
  const isSending = previewed !== undefined && !previewed.hasFailed;

  // With support it goes out at once, and without a text.
  async function attach() {
    // Called before the picker opens, so it happens even if nothing gets chosen.
    onUse();
    const chosen = await pickMedia();
    if (!chosen) return;
    // The medium only joins the draft here; the preview opens and waits for Send.
    if (!isSupport) return thread.pick(chosen);
    thread.outbox.send({ medium: chosen });
    onSend();
  }

  // Passes no text along, because the thread takes what it needs from its own draft. The button
  // and the field's submit both end here.
  function send() {
    thread.sendDraft();
    onSend();
  }

  // A medium alone is enough to enable Send; without one the text must hold more than spaces, so "
  // " leaves it disabled. While a previewed medium is on its way, a spinner replaces Send and
  // Attach is disabled.
  return (
    <>
      {medium && (
        <Preview
          medium={medium}
          isSending={isSending}
          hasFailed={previewed?.hasFailed}
          onClose={() => thread.pick()}
        />
      )}
      <View style={styles.bar}>
        <View style={styles.side}>
          <IconButton icon={rare.paperclip} label="Attach" disabled={isSending} onPress={attach} />
        </View>
        <GrowingField
          label="Type your message"
          value={text}
          onChange={typed => {
            // The current medium goes along with the new text, so that the draft is given whole
            // and typing does not drop the picked medium.
            thread.draft.set({ text: typed, medium });
            onUse();
          }}
          onFocus={() => {
            if (!isSupport) sendCleverTapEvent('Type Message ');
            onUse();
          }}
          onSubmit={send}
        />
        <View style={styles.side}>
          {isSending ? (
            <Spinner color={Colors.active} />
          ) : (
            <IconButton
              icon="paper-plane-right"
              label="Send"
              filled
              color={Colors.active}
              disabled={!medium && text.trim() === ''}
              onPress={send}
            />
          )}
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.m,
    paddingVertical: space.s,
    paddingHorizontal: edge,
    backgroundColor: Colors.composer,
  },
  side: { width: 24, height: 44, alignItems: 'center', justifyContent: 'center' },
});
