import { nameOf } from '../../rules/nameOf';
import type { Player } from '../../services/players';

// The level comes as JSON in a text.
export function levelOf({ skill_level }: Pick<Player, 'skill_level'>): string | undefined {
  try {
    return (JSON.parse(skill_level ?? '') as { label?: string }).label || undefined;
  } catch {
    return undefined;
  }
}

const squeezed = (text?: string | null) => (text ?? '').replace(/\s/g, '').toLowerCase();

// For a list that came whole. A name is found however its blanks are typed.
export const searchPlayers = <Row extends Player>(players: readonly Row[], text: string) =>
  players.filter(player =>
    [nameOf(player), player.email].some(words => squeezed(words).includes(squeezed(text))),
  );
