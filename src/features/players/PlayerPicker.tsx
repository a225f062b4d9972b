/*
 * Puts a searchable list of players in a sheet, with a button at its foot that hands over those
 * picked. A press on a row toggles the pick through the owner's picks, and the changed picks come
 * back as props to mark the rows and enable the button. What concerns the search and the list
 * passes through to FoundPlayers.
 */
import type { ReactNode } from 'react';

import type { Player } from '../../services/players';
import { opensProfile } from '../../shell/opens';
import { Button } from '../../ui/Button';
import { Buttons } from '../../ui/Buttons';
import { Sheet } from '../../ui/layers/Sheet';
import { FoundPlayers, type PlayerSource } from './FoundPlayers';
import { PersonRow } from './PersonRow';
import type { Picks } from './usePicks';

interface Props<Row> extends PlayerSource<Row> {
  isOpen: boolean;
  title: string;
  subtitle?: string;
  hasCloseIcon?: boolean;
  /**
   * Its limit decides what a press does: with a limit of 1 the next player replaces the last,
   * otherwise one too many brings a message.
   */
  picks: Picks<Row>;
  noteOf: (player: Row) => ReactNode;
  hasProfiles?: boolean; // a face opens its player's, which closes the sheet
  button: string;
  busy?: boolean;
  /**
   * Gets the picks in the order they were made, including those that a later search hides. The
   * sheet neither closes nor clears them afterwards: that is left to the owner.
   */
  onDone: (players: Row[]) => void;
  onCancel?: () => void; // adds "Cancel" beside the button
  onClose: () => void;
}

// The one sheet in which people are picked. Search and picks belong to its owner: they outlast a closing and a refusal.
export function PlayerPicker<Row extends Player>({
  isOpen,
  title,
  subtitle,
  hasCloseIcon,
  picks,
  noteOf,
  hasProfiles,
  button,
  busy,
  onDone,
  onCancel,
  onClose,
  ...source
}: Props<Row>) {
  // The button is disabled while nobody is picked, so onDone doesn't get an empty list from it.
  // "Cancel" is disabled while busy.
  return (
    <Sheet
      isOpen={isOpen}
      title={title}
      subtitle={subtitle}
      hasCloseIcon={hasCloseIcon}
      height={0.85}
      scroll={false}
      onClose={onClose}
      foot={
        <Buttons>
          {onCancel && <Button title="Cancel" look="outline" disabled={busy} onPress={onCancel} />}
          <Button
            title={button}
            disabled={picks.players.length === 0}
            busy={busy}
            onPress={() => onDone(picks.players)}
          />
        </Buttons>
      }
    >
      <FoundPlayers
        {...source}
        draw={player => (
          <PersonRow
            player={player}
            note={noteOf(player)}
            isPicked={picks.has(player)}
            onPress={() => picks.toggle(player)}
            onFace={hasProfiles ? opensProfile(player._id) : undefined}
          />
        )}
      />
    </Sheet>
  );
}
