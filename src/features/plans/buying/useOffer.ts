import type { ApiResult } from '../../../services/apiResult';
import { renewed } from '../../../shell/keys';
import { usePrice } from '../../../shell/load';
import { plansForSale, type PlanKind } from '../planKinds';

// Shares the request of the page's own list, and renews that list.
const renewPlans = (kind: PlanKind, clubId: string): Promise<ApiResult<unknown>> =>
  renewed(plansForSale, kind, clubId);

// Tells whether the prices on the page are the club's present ones. Those of an earlier look are only its first picture.
export const useOffer = (kind: PlanKind, clubId: string) =>
  usePrice(renewPlans, [kind, clubId], { when: clubId !== '' });
