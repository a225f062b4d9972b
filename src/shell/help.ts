import { helpchat } from '../services/chat';
import { useUser } from '../store/store';
import { useIsHere } from '../ui/layers/navigation';
import { useAction } from './act';
import { opens } from './opens';

// Opens the player's support chat.
export function useHelp() {
  const userId = useUser()?._id ?? '';
  const isHere = useIsHere();
  const { run } = useAction(() => helpchat(userId), {
    done: data => isHere() && opens('help', { data })?.(),
  });
  return opens('help') && run;
}
