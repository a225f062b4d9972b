import { errorToast } from '../../../shell/toast';

// A number above its limit empties its field.
export function upTo(limit: number, digits: string, refusal: string) {
  if (Number(digits) <= limit) return digits;
  errorToast(refusal);
  return '';
}
