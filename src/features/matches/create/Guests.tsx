/*
 * Shows the seats of the new match and lets the creator fill or empty them. A tap on a free seat
 * remembers its number and opens the invite sheet; the guest picked there goes into that seat of
 * the parent's draft.
 */
import { useState } from 'react';

import type { Person } from '../../../services/accounts';
import { useLayer } from '../../../ui/layers/useLayer';
import { clubEvent } from '../../clubs';
import { InviteSheet } from '../seats/InviteSheet';
import { SeatRow } from '../seats/SeatRow';
import { withGuest, type Draft } from './draft';

interface Props {
  draft: Draft;
  creator: Person | undefined;
  onChange: (draft: Draft) => void;
}

// The creator and those who are invited once the match is paid.
export function Guests({ draft, creator, onChange }: Props) {
  const picker = useLayer();
  const [seat, setSeat] = useState(1);
  // Slot 0 of guests is dropped and the creator put in its place, so each index is still the seat
  // number.
  const players = [creator, ...draft.guests.slice(1)];

  function fill(at: number) {
    clubEvent('Player Selection Clicked', draft.club);
    // The sheet returns only a person, so the seat has to be remembered before it opens.
    setSeat(at);
    picker.open();
  }

  return (
    <>
      <SeatRow
        match_type={draft.match_type}
        players={players}
        sport={draft.sport}
        freeSeat={at => ({ label: `Invite a player to seat ${at + 1}`, onPress: () => fill(at) })}
        removal={(_, at) => () => onChange(withGuest(draft, at, undefined))}
      />
      <InviteSheet
        isOpen={picker.isOpen}
        seated={players.flatMap(player => player?._id ?? [])}
        onClose={picker.close}
        onPick={guest => {
          picker.close();
          onChange(withGuest(draft, seat, guest));
        }}
      />
    </>
  );
}
