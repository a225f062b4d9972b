import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PickedMedium } from '../../../platform/media';
import { useAction } from '../../../shell/act';
import { errorToast } from '../../../shell/toast';
import { IconButton } from '../../../ui/IconButton';
import { Blocking } from '../../../ui/layers/Blocking';
import { sendPost } from '../posts/sendPost';
import { sayDone, sayFailed } from '../say';
import { PickedMedia } from './PickedMedia';
import { PostForm, type Words } from './PostForm';
import { SourceMenu } from './SourceMenu';
import { sources, withMedia, type Source } from './sources';

interface Props {
  isOpen: boolean;
  place: string; // where the phone is: the location until another is typed
  onClose: () => void;
  onPosted: (postId?: string) => void;
}

interface Draft extends Partial<Words> {
  media: PickedMedium[];
  isInForm?: boolean; // otherwise the menu shows
}

const empty: Draft = { media: [] };

// Only the menu's close button and a sent post end the draft: after Back, a failure or a push it is still there.
export function Composer({ isOpen, place, onClose, onPosted }: Props) {
  const [draft, setDraft] = useState(empty);
  const { media, caption = '', location = place, isInForm = false } = draft;
  const change = (news: Partial<Draft>) => setDraft(before => ({ ...before, ...news }));

  function discard() {
    setDraft(empty);
    onClose();
  }

  async function add({ pick }: Source) {
    const picked = await pick().catch((error: unknown) => console.warn('Nothing could be picked', error));
    if (picked) setDraft(before => ({ ...before, media: withMedia(before.media, picked), isInForm: true }));
  }

  const sending = useAction(sendPost, {
    done([postId]) {
      discard();
      sayDone('Post created successfully');
      onPosted(postId);
    },
    failed: sayFailed,
  });

  function send() {
    if (location === '') return errorToast('Location must not be empty');
    if (caption.trim() === '' && media.length === 0)
      return errorToast('Either write description or select images/Video');
    void sending.run({ files: media.map(({ file }) => file), caption, location });
  }

  return (
    <>
      <SourceMenu isOpen={isOpen && !isInForm} onChoose={add} onDiscard={discard} onClose={onClose} />
      <PostForm
        title="New Post"
        height={media.length > 0 ? 0.95 : undefined}
        isOpen={isOpen && isInForm}
        words={{ caption, location }}
        onChange={change}
        media={<PickedMedia media={media} onChange={left => change({ media: left })} />}
        sources={
          <View style={styles.sources}>
            {sources.map(source => (
              <IconButton
                key={source.label}
                icon={source.icon}
                label={source.label}
                look="round"
                size={44}
                onPress={() => add(source)}
              />
            ))}
          </View>
        }
        action="Send Post"
        isBusy={sending.isRunning}
        onSubmit={send}
        onCancel={() => change({ media: [], isInForm: false })}
        onClose={onClose}
      />
      <Blocking isOpen={sending.isRunning} message="Processing, please wait..." />
    </>
  );
}

const styles = StyleSheet.create({ sources: { flexDirection: 'row', justifyContent: 'space-evenly' } });
