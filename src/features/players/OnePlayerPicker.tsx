/*
 * Narrows the shared picker sheet to a single player and builds the tournament's sheet on top of
 * it. The pick is held here and handed to onPick by the sheet's button, while the search and the
 * list come from the caller. The tournament sheet supplies both from a paged search of users.
 */
import type { ComponentProps } from 'react';

import { getAllUsersPaginateList, type Player } from '../../services/players';
import { usePagedQuery } from '../../shell/pages';
import { useSearch } from '../../shell/useSearch';
import { PlayerPicker } from './PlayerPicker';
import { Ratings } from './Ratings';
import { usePicks } from './usePicks';

export interface OnePlayerProps {
  isOpen: boolean;
  busy?: boolean;
  onPick: (player: Player) => void; // the pick stays until the sheet closes
  onClose: () => void;
}

/**
 * The picks, the notes and the handing over are settled below, so a caller can't set them.
 */
type Picker = Omit<ComponentProps<typeof PlayerPicker<Player>>, 'picks' | 'noteOf' | 'onDone'>;

export function OnePlayerPicker({ onPick, ...picker }: Picker & OnePlayerProps) {
  const picks = usePicks<Player>(1);
  // Clears during render, which React allows for a component's own state. The length check ends
  // it: without it a closed sheet would set a new empty array on every render, without end.
  if (!picker.isOpen && picks.players.length > 0) picks.clear();
  return (
    <PlayerPicker
      {...picker}
      hasCloseIcon={!picker.onCancel}
      hasProfiles
      picks={picks}
      noteOf={player => <Ratings player={player} />}
      onDone={([player]) => player && onPick(player)}
    />
  );
}

const idOf = ({ _id }: Player) => _id;

/**
 * The keys are also the only titles that the sheet's type accepts.
 */
const subtitles = {
  'Add Player': 'Challenge your friend and play together!',
  'Add Referee': 'Let the referee record the points.',
  'Update Referee': 'Let the referee record the points.',
};

// One out of all who play, for a place in a tournament: in a team, or as a referee.
export function TournamentPlayerSheet(sheet: OnePlayerProps & { title: keyof typeof subtitles }) {
  const search = useSearch(300);
  // Pages are asked for only while the sheet is open, with the search's words as the keyword.
  const players = usePagedQuery(getAllUsersPaginateList, page => [{ page, keyword: search.words }], {
    idOf,
    when: sheet.isOpen,
  });
  return (
    <OnePlayerPicker
      {...sheet}
      subtitle={subtitles[sheet.title]}
      button="Add"
      of={players}
      search={search}
      onCancel={sheet.onClose}
    />
  );
}
