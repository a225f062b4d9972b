import { showToast } from '../../ui/toasts';
import { write } from './write';

// Tells whether it is copied, and answers so too. A browser may refuse its clipboard.
export async function copy(text: string, done = 'Copied!', time = 3500) {
  const isCopied = await write(text).catch(() => false);
  const [type, text2] = isCopied
    ? (['success', done] as const)
    : (['error', 'It could not be copied.'] as const);
  setTimeout(() => showToast({ type, text1: 'Quillo', text2, time })); // a sheet that closes now would take it along
  return isCopied;
}
