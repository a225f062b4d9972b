/*
 * Success and error messages go through one toast shape, differing only in type.
 */
import { showToast } from '../ui/toasts';

const toast =
  (type: 'success' | 'error') =>
  (message: string, title = 'Quillo') =>
    showToast({ type, text1: title, text2: message, time: 3500 });

export const successToast = toast('success');
export const errorToast = toast('error');
