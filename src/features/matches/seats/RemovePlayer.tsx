import type { Person } from '../../../services/accounts';
import { useUser } from '../../../store/store';
import { RemoveMark } from '../../../ui/RemoveMark';

interface Props {
  player: Person;
  face: number;
  onPress: () => void;
}

// Nobody takes themselves out.
export const RemovePlayer = ({ player, ...mark }: Props) =>
  useUser()?._id !== player._id && (
    <RemoveMark label={`Remove ${player.firstname ?? 'this player'}`} {...mark} />
  );
