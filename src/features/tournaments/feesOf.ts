import { toPaise, toRupees } from '../../rules/money';
import type { Category } from '../../services/tournaments';

// The services keep a fee that includes GST in two parts.
export function feesOf({ include_gst, registration_fee: fee, registration_fee_gst: gst }: Category) {
  const sum = (net = 0, tax = 0) => toRupees(toPaise(net) + (include_gst ? toPaise(tax) : 0));
  return { team: sum(fee?.per_team, gst?.per_team_gst), person: sum(fee?.per_person, gst?.per_person_gst) };
}
