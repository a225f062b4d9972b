import type { ApiResult, Failed } from '../../../services/apiResult';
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

const isFigure = (value: unknown) => /^\d+(\.\d+)?$/.test(String(value));

export const noPrice: Failed = {
  ok: false,
  code: 'NO_PRICE',
  message: 'This entry can not be priced right now.',
};

// For one player and for two. Who can't enter so has no price, and neither has a figure that is none: read as 0, it would
// make the entry free.
export async function priceEntry(
  request: EntryPriceRequest,
): Promise<ApiResult<Partial<Record<'one' | 'two', Amounts>>>> {
  const answer = await eventCalculation(request);
  if (!answer.ok) return answer;
  const { data } = answer;
  // Without a coupon a package costs what it says itself, for two as for one.
  const { discount } = request.packageData ?? {};
  const fixed = !request.coupon && Number(discount) > 0 ? discount : undefined;
  function amounts(kind: 'single' | 'double') {
    const grandtotal = fixed ?? data[`payable_amount_${kind}s`];
    const found: Amounts = {
      price: data[`${kind}s_price`],
      discount: data[`dicounted_amount_${kind}`] ?? 0,
      gst: data[`${kind}s_gst`] ?? 0,
      total: fixed ?? data[`${kind}s_sub_total`] ?? grandtotal,
      grandtotal,
    };
    return Object.values(found).every(isFigure) ? found : undefined;
  }
  return { ...answer, data: { one: amounts('single'), two: amounts('double') } };
}
