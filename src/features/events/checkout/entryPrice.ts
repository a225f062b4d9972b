import type { ApiResult } from '../../../services/apiResult';
import { eventCalculation, type EntryPriceRequest } from '../../../services/events';
import type { Price } from '../../payments';
import type { Entry } from './choices';

// Rupees. `grandtotal` is what is paid.
export type Amounts = Required<Omit<Price, 'extra'>>;

export const priceRequest = (tournament_id: string, { category, fee, coupon }: Entry): EntryPriceRequest => ({
  tournament_id,
  package: fee !== undefined,
  category: category !== undefined && !fee,
  coupon: coupon !== undefined,
  categoryData: category ?? {},
  packageData: category ? fee : {},
  coupon_name: coupon?.coupon_name ?? '',
});

// A figure that is none is a failure: read as 0, it would make the entry free.
export async function priceEntry(
  request: EntryPriceRequest,
): Promise<ApiResult<Record<'one' | 'two', Amounts>>> {
  const answer = await eventCalculation(request);
  if (!answer.ok) return answer;
  const { data } = answer;
  const amounts = (kind: 'single' | 'double'): Amounts => ({
    price: data[`${kind}s_price`],
    discount: data[`dicounted_amount_${kind}`] ?? 0,
    gst: data[`${kind}s_gst`],
    total: data[`${kind}s_sub_total`],
    grandtotal: data[`payable_amount_${kind}s`],
  });
  const [one, two] = [amounts('single'), amounts('double')];
  return [one, two].flatMap(Object.values).every(figure => /^\d+(\.\d+)?$/.test(String(figure)))
    ? { ...answer, data: { one, two } }
    : { ok: false, code: 'NO_PRICE', message: 'This entry can not be priced right now.' };
}
