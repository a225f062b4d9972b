import { errorToast } from '../../shell/toast';
import { showToast } from '../../ui/toasts';

export const sayDone = (text2: string, time = 4000) =>
  showToast({ type: 'success', text1: 'Quillo', text2, time });

export const sayFailed = () => errorToast('Something went wrong');
