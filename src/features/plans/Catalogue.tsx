import { useState } from 'react';
import { View } from 'react-native';

import { sports } from '../../rules/sports';
import { Loaded } from '../../shell/Loaded';
import { goBack } from '../../shell/navigate';
import { ChipChoice } from '../../ui/ChipChoice';
import { EmptyList } from '../../ui/EmptyList';
import { Screen } from '../../ui/Screen';
import { NewTitle } from './NewTitle';
import { PlanCard } from './PlanCard';
import { PlanGrid } from './PlanGrid';
import { forSport, planKinds, type PlanKind } from './planKinds';
import { usePlans } from './usePlans';

const choices = [{ title: 'All', value: 'all' }, ...sports];

// All that a club sells of one kind.
export function Catalogue({ kind, id }: { kind: PlanKind; id: string }) {
  const { title, plural, none, hasOffers: hasSports } = planKinds[kind];
  const [sport, setSport] = useState('all');
  const plans = usePlans(kind, id);
  const shown = plans.data && hasSports ? forSport(plans.data, sport) : plans.data;
  return (
    <Screen header={<NewTitle words={title} />} onBack={goBack} onRefresh={plans.refresh}>
      {hasSports ? (
        <ChipChoice isLabelHidden label="Sport" choices={choices} value={sport} onChange={setSport} />
      ) : (
        <View />
      )}
      <Loaded
        of={{ ...plans, data: shown }}
        name={`The ${plural.toLowerCase()}`}
        outline={<PlanGrid size="catalogue" />}
        empty={<EmptyList message={none} />}
      >
        {list => (
          <PlanGrid
            size="catalogue"
            plans={list}
            card={plan => <PlanCard size="catalogue" clubId={id} kind={kind} plan={plan} />}
          />
        )}
      </Loaded>
    </Screen>
  );
}
