import { copyText } from '../platform/clipboard';
import { showToast } from '../ui/toasts';
import { errorToast } from './toast';

// A browser may refuse its clipboard.
export async function copy(text: string, done: string, time = 3500) {
  const isCopied = await copyText(text).catch(() => false);
  if (isCopied) showToast({ type: 'success', text1: 'Quillo', text2: done, time });
  else errorToast('It could not be copied.');
}
