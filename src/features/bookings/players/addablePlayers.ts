import type { User } from '../../../services/accounts';
import type { AddablePlayer } from '../../../services/bookings';

export const nameOf = ({ firstname, lastname }: AddablePlayer) => `${firstname} ${lastname}`;

// The level comes as JSON in a text.
export function levelOf({ skill_level }: AddablePlayer): string | undefined {
  try {
    return (JSON.parse(skill_level ?? '') as { label?: string }).label || undefined;
  } catch {
    return undefined;
  }
}

// Everybody but the one who asks.
export function searchPlayers(players: AddablePlayer[], text: string, asking: User | null) {
  const wanted = text.toLowerCase();
  return players.filter(
    ({ _id, mobileno, firstname, lastname, email }) =>
      _id !== asking?._id &&
      mobileno !== asking?.mobileno &&
      [firstname, lastname, email].some(words => words?.toLowerCase().includes(wanted)),
  );
}
