import { shared } from './shared';

export interface Toast {
  type: 'success' | 'error';
  text1: string;
  text2: string;
  time: number; // how long it stays, in milliseconds
  atTop?: true; // over the header, as a phone shows its notices
}

interface Shown extends Toast {
  id: number;
  leave: ReturnType<typeof setTimeout>;
}

export const toasts = shared<Shown[]>([]); // the newest first

const most = 3;
let last = 0;

// Several toasts stand below each other. One that says the same again starts anew.
export function showToast(toast: Toast) {
  toasts
    .get()
    .filter((shown, index) => shown.text2 === toast.text2 || index >= most - 1)
    .forEach(({ id }) => hideToast(id));
  const id = ++last;
  toasts.set([{ ...toast, id, leave: setTimeout(() => hideToast(id), toast.time) }, ...toasts.get()]);
}

export function hideToast(id: number) {
  clearTimeout(toasts.get().find(toast => toast.id === id)?.leave);
  toasts.set(toasts.get().filter(toast => toast.id !== id));
}

export const hideErrors = () =>
  toasts
    .get()
    .filter(({ type }) => type === 'error')
    .forEach(({ id }) => hideToast(id));
