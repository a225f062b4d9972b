import { goBack } from '../../../shell/navigate';
import { EmptyList } from '../../../ui/EmptyList';
import { Screen } from '../../../ui/Screen';

export const noCourts = <EmptyList message="No Courts Available" />;

// After a reload in the browser nobody has said where to pick times.
export const NoCourts = () => (
  <Screen title="Slots Selection" onBack={goBack}>
    {noCourts}
  </Screen>
);
