import { useState, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

import { getPackageFacilityList } from '../../../services/plans';
import { useServiceQuery, type Loading } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { goBack } from '../../../shell/navigate';
import { useStore } from '../../../store/store';
import { EmptyList } from '../../../ui/EmptyList';
import { Screen } from '../../../ui/Screen';
import { SelectField } from '../../../ui/SelectField';
import { NewTitle } from '../NewTitle';
import { PriceCard } from '../PlanCard';
import { PlanGrid } from '../PlanGrid';
import { planKinds, shortestFirst, type ListedPlan, type PlanKind } from '../planKinds';
import { usePlans } from '../usePlans';
import { BuyButton } from './BuyButton';
import { Cover } from './Cover';
import { Features, FeaturesOutline } from './Features';

export interface PlanAt {
  id?: string; // of the club
  membershipId?: string; // the plan that is chosen at first
}

// Opened without a club, it offers all those that sell passes.
export function PackageDetails({ id, membershipId }: PlanAt) {
  const clubs = useServiceQuery(getPackageFacilityList, [], { when: !id });
  const [chosen, choose] = useState<string>();
  const clubId = id ?? chosen ?? clubs.data?.[0]?._id;
  const passes = usePlans('pass', clubId);
  // Until there is a club, its passes fare as the list of clubs does.
  const plans = clubId ? passes : { ...clubs, data: clubs.data && [] };
  const { hourlyPassSubTitl } = useStore(state => state.UserInfo.socialConfig);
  return (
    <BuyPlan
      kind="pass"
      clubId={clubId}
      plans={plans}
      first={membershipId}
      height={350}
      headline={
        plans.data?.length === 0 ? 'No Packages Available' : hourlyPassSubTitl || 'Pay Less, Play more !'
      }
      choice={
        !id && (
          <SelectField
            label="Club"
            isLabelHidden
            placeholder="Select Facility"
            choices={
              clubs.data?.map(({ _id, facilityName = '' }) => ({ title: facilityName, value: _id })) ?? []
            }
            value={clubId}
            disabled={!clubId}
            onChange={choose}
          />
        )
      }
    />
  );
}

export function BuyMembership({ kind, id, membershipId }: PlanAt & { kind: PlanKind }) {
  const plans = usePlans(kind, id);
  const { height } = useWindowDimensions();
  return (
    <BuyPlan
      kind={kind}
      clubId={id}
      plans={{ ...plans, data: plans.data && shortestFirst(plans.data) }}
      first={membershipId}
      height={height / 2}
      headline="Buy for more savings and more benefits!"
      empty={<EmptyList message={planKinds[kind].none} />}
    />
  );
}

interface Props {
  kind: PlanKind;
  clubId?: string;
  plans: Loading<ListedPlan[]>;
  first?: string;
  height: number; // of the picture
  headline: string;
  choice?: ReactNode; // of a club
  empty?: ReactNode;
}

function BuyPlan({ kind, clubId = '', plans, first, empty, ...cover }: Props) {
  const { plural } = planKinds[kind];
  const [picked, pick] = useState({ clubId, id: first });
  const id = picked.clubId === clubId ? picked.id : first;
  const plan = id ? plans.data?.find(({ _id }) => _id === id) : plans.data?.[0];
  return (
    <Screen
      overPicture
      header={<NewTitle words={plural} />}
      onBack={goBack}
      foot={
        (plans.isLoading || Boolean(plans.data?.length)) && (
          <BuyButton kind={kind} clubId={clubId} plan={plan} />
        )
      }
    >
      <Cover club={plan?.facility_id} {...cover} />
      <Loaded
        of={plans}
        name={`The ${plural.toLowerCase()}`}
        empty={empty}
        outline={
          <>
            <FeaturesOutline />
            <PlanGrid size="price" />
          </>
        }
      >
        {list => (
          <>
            <Features kind={kind} plans={list} chosen={plan} />
            <PlanGrid
              size="price"
              plans={list}
              card={one => (
                <PriceCard
                  kind={kind}
                  plan={one}
                  isChosen={one === plan}
                  onPress={() => pick({ clubId, id: one._id })}
                />
              )}
            />
          </>
        )}
      </Loaded>
    </Screen>
  );
}
