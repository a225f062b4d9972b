import { helpchat } from '../services/chat';
import { useUser } from '../store/store';
import { useIsHere } from '../ui/layers/navigation';
import { useAction } from './act';
import { navigateToScreen } from './navigate';

// Opens the player's support chat.
export function useHelp() {
  const userId = useUser()?._id ?? '';
  const isHere = useIsHere();
  const { run } = useAction(() => helpchat(userId), {
    done: chat => isHere() && navigateToScreen('help', { id: chat._id, data: chat }),
  });
  return run;
}
