/*
 * Drives "Submit" on the application form: judge the entries, wait for their uploads, then send
 * them. Two chained actions do this, and the first starts the second with the entries it settled.
 * Each has its own running flag, so that the page can tell waiting from sending.
 */
import { useEffect, useEffectEvent } from 'react';

import { useAction } from '../../../shell/act';
import type { Form } from '../../../shell/form';
import { goBack } from '../../../shell/navigate';
import { errorToast, successToast } from '../../../shell/toast';
import { useIsHere } from '../../../ui/layers/navigation';
import type { Entries } from './application';
import { onceUploaded, sendApplication } from './sendApplication';

// Uploads can take minutes, so the page can be left while "Submit" waits for them. They go on then, but nothing is sent.
export function useSubmit(form: Form<Entries>, userId = '') {
  const isHere = useIsHere();

  const sending = useAction(sendApplication, {
    done() {
      successToast('Application submitted sucessfully');
      form.forget();
      if (isHere()) goBack();
    },
  });
  const waiting = useAction(onceUploaded, {
    done: entries => void (isHere() && sending.run(userId, entries)),
    failed: ({ message }) => isHere() && errorToast(message),
  });

  const sayIfLeft = useEffectEvent(() => {
    if (!isHere()) errorToast('Your application was not sent yet. All that you entered is kept.');
  });
  useEffect(() => {
    // The cleanup runs when the wait ends or the page unmounts. A player who is still here then
    // gets no message from it.
    if (waiting.isRunning) return () => sayIfLeft();
  }, [waiting.isRunning]);

  function submit() {
    const problem = form.judge();
    if (problem) errorToast(problem);
    else void waiting.run(form.values);
  }

  return { submit, isWaiting: waiting.isRunning, isSending: sending.isRunning };
}
