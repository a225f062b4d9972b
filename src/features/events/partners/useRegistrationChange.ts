import { getAllUTRegistration } from '../../../services/events';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { endWith } from '../../../shell/navigate';
import { useIsHere } from '../../../ui/layers/navigation';
import { changeRegistration } from './changeRegistration';

// A change that is taken ends at the player's events.
export function useRegistrationChange() {
  const isHere = useIsHere();
  return useAction(changeRegistration, {
    changes: [keyOf(getAllUTRegistration)],
    done: () => isHere() && endWith('myEvents'),
  });
}
