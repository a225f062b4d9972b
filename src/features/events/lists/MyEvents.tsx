import { LoadedList } from '../../../shell/LoadedList';
import { goBack } from '../../../shell/navigate';
import { EmptyList } from '../../../ui/EmptyList';
import { Screen } from '../../../ui/Screen';
import { useEventRows } from './useEventRows';

export default function MyEvents() {
  const entries = useEventRows('');
  return (
    <Screen title="My Events" onBack={goBack} scroll={false}>
      <LoadedList {...entries} empty={<EmptyList message="No Events Available" />} />
    </Screen>
  );
}
