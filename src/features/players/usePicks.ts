import { useState } from 'react';

import { tell } from '../../shell/ask';

export interface Picks<Row> {
  players: Row[]; // in the order in which they were picked; a search that hides one keeps the pick
  has: (player: Row) => boolean;
  toggle: (player: Row) => void;
  clear: () => void;
}

// Where only one can be picked, the next takes the place of the last.
export function usePicks<Row extends { _id: string }>(most: number): Picks<Row> {
  const [players, setPlayers] = useState<Row[]>([]);
  const has = ({ _id }: Row) => players.some(player => player._id === _id);

  function toggle(player: Row) {
    if (has(player)) setPlayers(players.filter(({ _id }) => _id !== player._id));
    else if (most === 1) setPlayers([player]);
    else if (players.length < most) setPlayers([...players, player]);
    else tell(`You can only select a maximum of ${most} players.`, 'Maximum Players Exceeded');
  }

  return { players, has, toggle, clear: () => setPlayers([]) };
}
