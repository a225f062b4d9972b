import { useWindowDimensions } from 'react-native';

import {
  getAllMembershipByFilter,
  getAllPackageByFilter,
  getFacilityUserActiveIndMembership,
  getFacilityUserActiveMembership,
  getIndividualMembershipByFilter,
} from '../../services/plans';
import { useServiceQuery } from '../../shell/load';
import { opens } from '../../shell/opens';
import { useUser } from '../../store/store';
import { CardStrip } from '../../ui/CardStrip';
import { PlanCard } from './PlanCard';
import { planKinds, type ListedPlan, type PlanKind } from './planKinds';

// What a club sells for more than one game.
export function useClubPlans(clubId: string) {
  const userId = useUser()?._id ?? '';
  const passes = useServiceQuery(getAllPackageByFilter, [clubId]);
  const memberships = useServiceQuery(getAllMembershipByFilter, [clubId]);
  const individual = useServiceQuery(getIndividualMembershipByFilter, [clubId]);
  const { data: purchased } = useServiceQuery(getFacilityUserActiveMembership, [userId, clubId]);
  const { data: purchasedIndividual } = useServiceQuery(getFacilityUserActiveIndMembership, [userId, clubId]);
  return {
    clubId,
    isLoading: passes.isLoading || memberships.isLoading || individual.isLoading,
    passes: passes.data ?? [],
    memberships: withCurrent(memberships.data ?? [], purchased?.membership_id?._id).sort(
      (one, other) => one.number_of_days - other.number_of_days,
    ),
    individual: withCurrent(individual.data ?? [], purchasedIndividual?.imembership_id?._id),
  };
}

// What is empty or did not load is left out.
export const ClubPlans = ({
  clubId: id,
  passes,
  memberships,
  individual,
}: ReturnType<typeof useClubPlans>) => (
  <>
    <PlanStrip clubId={id} kind="pass" plans={passes} onViewAll={opens('packageList', { id })} />
    <PlanStrip
      clubId={id}
      kind="membership"
      plans={memberships}
      onViewAll={opens('MembershipList', { id })}
    />
    <PlanStrip
      clubId={id}
      kind="individual"
      plans={individual}
      onViewAll={opens('IndivisualMembershipList', { id })}
    />
  </>
);

const withCurrent = <Plan extends { _id: string }>(plans: readonly Plan[], currentId?: string) =>
  plans.map(plan => ({ ...plan, current_membership: plan._id === currentId }));

interface StripProps {
  clubId: string;
  kind: PlanKind;
  plans: readonly ListedPlan[];
  onViewAll?: () => void;
}

function PlanStrip({ clubId, kind, plans, onViewAll }: StripProps) {
  const { width } = useWindowDimensions();
  return (
    <CardStrip
      title={planKinds[kind].title}
      isNew={kind === 'individual'}
      onViewAll={onViewAll}
      items={plans}
      idOf={({ _id }) => _id}
      card={plan => <PlanCard clubId={clubId} kind={kind} plan={plan} />}
      width={width / 3}
      gap={10}
    />
  );
}
