import {
  getUserCurrentIndMemberships,
  getUserCurrentMemberships,
  getUserPackagesPurchased,
} from '../../services/plans';
import { useServiceQuery, type Options } from '../../shell/load';
import { useUser } from '../../store/store';
import { CardStrip } from '../../ui/CardStrip';
import { FailedCard } from '../../ui/FailedCard';
import { BoughtCard } from './BoughtCard';
import { planKinds, type PlanKind } from './planKinds';
import type { BoughtPlan } from './planPeriod';

export function useBoughtPlans(options: Options) {
  const userId = useUser()?._id ?? '';
  const lists = {
    pass: useServiceQuery(getUserPackagesPurchased, [userId], options),
    membership: useServiceQuery(getUserCurrentMemberships, [userId], options),
    individual: useServiceQuery(getUserCurrentIndMemberships, [userId], options),
  };
  const all = Object.values(lists);
  return {
    lists,
    isLoading: all.some(({ isLoading }) => isLoading),
    failure: all.find(({ data, failure }) => !data && failure)?.failure,
    refresh: () => Promise.all(all.map(({ refresh }) => refresh())),
  };
}

const kinds = Object.keys(planKinds) as PlanKind[];

// A strip for each kind of which the user has something. A plan that did not load must not look like none.
export const BoughtPlans = ({ plans }: { plans: ReturnType<typeof useBoughtPlans> }) => (
  <>
    {kinds.map(kind => (
      <CardStrip<BoughtPlan>
        key={kind}
        title={planKinds[kind].title}
        isNew
        items={plans.lists[kind].data ?? []}
        idOf={({ _id }) => _id}
        card={plan => <BoughtCard kind={kind} plan={plan} />}
        width={300}
      />
    ))}
    {plans.failure && (
      <FailedCard title="Your plans did not load" reason={plans.failure.message} onRetry={plans.refresh} />
    )}
  </>
);
