import { answered, type ApiResult, type Failed } from '../../../services/apiResult';
import { answerOf, keyOf } from '../../../shell/keys';
import { usePrice } from '../../../shell/load';
import { answers } from '../../../store/answers';
import { plansForSale, type PlanKind } from '../planKinds';

// Shares the request of the page's own list, and renews that list.
const renewPlans = (kind: PlanKind, clubId: string): Promise<ApiResult<unknown>> =>
  answers
    .fetchQuery({
      queryKey: keyOf(plansForSale, kind, clubId),
      queryFn: () => answerOf(() => plansForSale(kind, clubId)),
    })
    .then(
      data => answered(data),
      (failure: Failed) => failure,
    );

// Tells whether the prices on the page are the club's present ones. Those of an earlier look are only its first picture.
export const useOffer = (kind: PlanKind, clubId: string) =>
  usePrice(renewPlans, [kind, clubId], { when: clubId !== '' });
