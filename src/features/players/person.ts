import { nameOf } from '../../rules/nameOf';
import { squeezed } from '../../rules/squeezed';
import type { Player } from '../../services/players';

// The level comes as JSON in a text.
export function levelOf({ skill_level }: Pick<Player, 'skill_level'>): string | undefined {
  try {
    return (JSON.parse(skill_level ?? '') as { label?: string }).label || undefined;
  } catch {
    return undefined;
  }
}

// For a list that came whole.
export const searchPlayers = <Row extends Player>(players: readonly Row[], text: string) =>
  players.filter(player =>
    [nameOf(player), player.email].some(words => squeezed(words).includes(squeezed(text))),
  );
