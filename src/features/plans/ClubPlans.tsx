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

// What a club sells for more than one game. What is empty or did not load is left out.
export function ClubPlans({ clubId }: { clubId: string }) {
  const userId = useUser()?._id ?? '';
  const { data: passes = [] } = useServiceQuery(getAllPackageByFilter, [clubId]);
  const { data: memberships = [] } = useServiceQuery(getAllMembershipByFilter, [clubId]);
  const { data: individual = [] } = useServiceQuery(getIndividualMembershipByFilter, [clubId]);
  const { data: purchased } = useServiceQuery(getFacilityUserActiveMembership, [userId, clubId]);
  const { data: purchasedIndividual } = useServiceQuery(getFacilityUserActiveIndMembership, [userId, clubId]);

  const facilityMembershipList = withCurrent(memberships, purchased?.membership_id._id).sort(
    (one, other) => one.number_of_days - other.number_of_days,
  );
  const facilityIndMembershipList = withCurrent(individual, purchasedIndividual?.imembership_id._id);
  return (
    <>
      <PlanStrip kind="pass" plans={passes} onViewAll={opens('packageList', { id: clubId })} />
      <PlanStrip
        kind="membership"
        plans={facilityMembershipList}
        onViewAll={opens('MembershipList', { id: clubId })}
      />
      <PlanStrip
        kind="individual"
        plans={facilityIndMembershipList}
        onViewAll={opens('IndivisualMembershipList', { id: clubId })}
      />
    </>
  );
}

const withCurrent = <Plan extends { _id: string }>(plans: readonly Plan[], currentId?: string) =>
  plans.map(plan => ({ ...plan, current_membership: plan._id === currentId }));

interface StripProps {
  kind: PlanKind;
  plans: readonly ListedPlan[];
  onViewAll?: () => void;
}

function PlanStrip({ kind, plans, onViewAll }: StripProps) {
  const { width } = useWindowDimensions();
  return (
    <CardStrip
      title={planKinds[kind].title}
      isNew={kind === 'individual'}
      onViewAll={onViewAll}
      items={plans}
      idOf={({ _id }) => _id}
      card={plan => <PlanCard kind={kind} plan={plan} />}
      width={width / 3}
      gap={10}
    />
  );
}
