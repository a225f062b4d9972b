import type { GstBillingDetails } from '../../../services/accounts';
import { useForm } from '../../../shell/form';
import { problemsWith, taxDetailsOf } from './taxDetails';

export const useTaxDetails = (start?: GstBillingDetails | null) =>
  useForm({ start: taxDetailsOf(start), problemsWith, mayBeOld: true });
