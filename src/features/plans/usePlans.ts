import type { ApiResult } from '../../services/apiResult';
import { getFacilityUserActiveIndMembership, getFacilityUserActiveMembership } from '../../services/plans';
import { useServiceQuery, type Loading } from '../../shell/load';
import { useUser } from '../../store/store';
import { plansForSale, shortestFirst, type ListedPlan, type PlanKind } from './planKinds';

// The id of the membership plan that the user has at a club.
async function currentPlan(kind: PlanKind, userId: string, clubId: string): Promise<ApiResult<unknown>> {
  if (kind === 'individual') {
    const answer = await getFacilityUserActiveIndMembership(userId, clubId);
    return answer.ok ? { ...answer, data: answer.data?.imembership_id?._id } : answer;
  }
  const answer = await getFacilityUserActiveMembership(userId, clubId);
  return answer.ok ? { ...answer, data: answer.data?.membership_id?._id } : answer;
}

// What a club sells of one kind. Without word of the user's membership, none is current.
export function usePlans(kind: PlanKind, clubId = ''): Loading<ListedPlan[]> {
  const userId = useUser()?._id ?? '';
  const when = clubId !== '';
  const plans = useServiceQuery(plansForSale, [kind, clubId], { when });
  const current = useServiceQuery(currentPlan, [kind, userId, clubId], { when: when && kind !== 'pass' });
  const marked = plans.data?.map(plan => ({ ...plan, current_membership: plan._id === current.data }));
  return { ...plans, data: marked && kind === 'membership' ? shortestFirst(marked) : marked };
}
