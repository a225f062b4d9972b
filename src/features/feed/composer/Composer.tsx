import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PickedMedium } from '../../../platform/media';
import { forgetCopies } from '../../../platform/media/forgetCopies';
import { useAction } from '../../../shell/act';
import { useForm } from '../../../shell/form';
import { errorToast } from '../../../shell/toast';
import { afterDrawing } from '../../../ui/afterDrawing';
import { IconButton } from '../../../ui/IconButton';
import { Blocking } from '../../../ui/layers/Blocking';
import { useIsHere } from '../../../ui/layers/navigation';
import { sendPost } from '../posts/sendPost';
import { sayDone, sayFailed } from '../say';
import { PickedMedia } from './PickedMedia';
import { PostForm, type Words } from './PostForm';
import { SourceMenu } from './SourceMenu';
import { interrupted, sources, withMedia, type Source } from './sources';

interface Props {
  isOpen: boolean;
  place: string; // where the phone is: the location until another is typed
  onClose: () => void;
  onPosted: (postId?: string) => void;
}

// Only the menu's close button and a sent post end the draft: after Back, a failure or a push it is still there, its words
// also after a restart.
export function Composer({ isOpen, place, onClose, onPosted }: Props) {
  const [media, setMedia] = useState<PickedMedium[]>([]);
  const form = useForm<Words>({
    start: { caption: '', location: place },
    draft: 'post',
    problemsWith: ({ caption, location }) => ({
      ...(location === '' && { location: 'Location must not be empty' }),
      ...(caption.trim() === '' &&
        media.length === 0 && { caption: 'Either write description or select images/Video' }),
    }),
  });
  const [isInForm, setInForm] = useState(Object.keys(form.changes).length > 0); // otherwise the menu shows

  function discard() {
    form.forget();
    media.forEach(forgetCopies);
    setMedia([]);
    setInForm(false);
    onClose();
  }

  async function add({ pick }: Source) {
    const picked = await pick().catch((error: unknown) => console.warn('Nothing could be picked', error));
    if (!picked) return;
    setMedia(before => withMedia(before, picked));
    setInForm(true);
  }

  const recover = useEffectEvent(() => add(interrupted));
  useEffect(() => void afterDrawing().then(() => recover()), []);

  const isHere = useIsHere();
  const patience = useRef<AbortController>(null);
  const sending = useAction(sendPost, {
    done([postId]) {
      discard();
      sayDone('Post created successfully');
      onPosted(postId);
    },
    failed(failure) {
      if (patience.current?.signal.aborted) return;
      if (isHere()) sayFailed(failure);
      else errorToast('Your post was not sent. You find it behind "Add".');
    },
  });

  // Back gives the upload up. Whom a push has led elsewhere, it doesn't: the page has changed a moment later.
  const giveUp = () => void afterDrawing().then(() => isHere() && patience.current?.abort());

  function send() {
    const problem = form.judge();
    if (problem) return errorToast(problem);
    patience.current = new AbortController();
    void sending.run({ files: media.map(({ file }) => file), ...form.values }, patience.current.signal);
  }

  return (
    <>
      <SourceMenu isOpen={isOpen && !isInForm} onChoose={add} onDiscard={discard} onClose={onClose} />
      <PostForm
        title="New Post"
        height={media.length > 0 ? 0.95 : undefined}
        isOpen={isOpen && isInForm}
        words={form.values}
        onChange={form.change}
        media={<PickedMedia media={media} onChange={setMedia} />}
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
        onCancel={() => {
          setMedia([]);
          setInForm(false);
        }}
        onClose={onClose}
      />
      <Blocking isOpen={sending.isRunning} message="Processing, please wait..." onClose={giveUp} />
    </>
  );
}

const styles = StyleSheet.create({ sources: { flexDirection: 'row', justifyContent: 'space-evenly' } });
