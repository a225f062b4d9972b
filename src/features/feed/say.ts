import type { Failed } from '../../services/apiResult';
import { errorToast } from '../../shell/toast';
import { showToast } from '../../ui/toasts';

export const sayDone = (text2: string, time = 4000) =>
  showToast({ type: 'success', text1: 'Quillo', text2, time });

// Without an answer it is the connection.
export const sayFailed = ({ status, message }: Failed) =>
  errorToast(status ? 'Something went wrong' : message);
