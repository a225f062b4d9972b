import { useWindowDimensions } from 'react-native';

import { opens } from '../../shell/opens';
import { CardStrip } from '../../ui/CardStrip';
import { PlanCard } from './PlanCard';
import { planKinds, type ListedPlan, type PlanKind } from './planKinds';
import { usePlans } from './usePlans';

// What a club sells for more than one game.
export function useClubPlans(clubId: string) {
  const passes = usePlans('pass', clubId);
  const memberships = usePlans('membership', clubId);
  const individual = usePlans('individual', clubId);
  return {
    clubId,
    isLoading: passes.isLoading || memberships.isLoading || individual.isLoading,
    passes: passes.data,
    memberships: memberships.data,
    individual: individual.data,
  };
}

// What is empty or did not load is left out.
export const ClubPlans = ({ clubId, passes, memberships, individual }: ReturnType<typeof useClubPlans>) => (
  <>
    <PlanStrip clubId={clubId} kind="pass" plans={passes} />
    <PlanStrip clubId={clubId} kind="membership" plans={memberships} />
    <PlanStrip clubId={clubId} kind="individual" plans={individual} />
  </>
);

interface StripProps {
  clubId: string;
  kind: PlanKind;
  plans?: readonly ListedPlan[];
}

function PlanStrip({ clubId, kind, plans = [] }: StripProps) {
  const { width } = useWindowDimensions();
  const { title, catalogue } = planKinds[kind];
  return (
    <CardStrip
      title={title}
      isNew={kind === 'individual'}
      onViewAll={opens(catalogue, { id: clubId })}
      items={plans}
      idOf={({ _id }) => _id}
      card={plan => <PlanCard size="strip" clubId={clubId} kind={kind} plan={plan} />}
      width={width / 3}
      gap={10}
    />
  );
}
