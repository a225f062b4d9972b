import type { Failed } from '../../services/apiResult';
import { tell } from '../../shell/ask';
import { errorToast } from '../../shell/toast';

// What the service refuses tells what to change, so it stays until it is read.
export const sayWhy = ({ status, message }: Failed) =>
  status ? void tell(message, 'Error') : errorToast(message);
