/*
 * Holds an owner's edits as differences from the match and saves them together. Settings and seat
 * swaps gather in one state, which each render lays over the current match for the fields and the
 * seats to show. On saving, the same differences go over the match that saveWhole hands in, and
 * changeOf turns the result into the request.
 */
import { useState } from 'react';

import { getMatchesByDetailsById, type Match } from '../../../services/matches';
import { updateMatchDetails, updateMatchRatingEmailNotifications } from '../../../services/matchPlay';
import { useAction } from '../../../shell/act';
import { saveWhole } from '../../../shell/saveWhole';
import { errorToast, successToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { FormSection } from '../../../ui/FormSection';
import { Sheet } from '../../../ui/layers/Sheet';
import { MatchSettings } from '../MatchSettings';
import { matchKey } from '../useMatch';
import { changeOf, rangeOf, seatsAfter, type Move } from './matchChange';
import { SwapPlayers } from './SwapPlayers';

interface Props {
  match: Match;
  isOpen: boolean;
  onClose: () => void;
}

// What the owner has changed since the sheet opened; all else is as the match has it.
interface Changes extends Partial<Pick<Match, 'match_mode' | 'match_type2' | 'min_rating' | 'max_rating'>> {
  moves?: Move[];
  isChecked?: boolean;
}

export function EditSheet({ match, isOpen, onClose }: Props) {
  const [changes, setChanges] = useState<Changes>({});
  const [wasOpen, setWasOpen] = useState(isOpen);
  // Setting state during render makes React render again before the children show, so a reopened
  // sheet starts without old edits. Unless wasOpen is updated too, the condition would stay true
  // and loop.
  if (wasOpen !== isOpen) {
    setWasOpen(isOpen);
    if (isOpen) setChanges({});
  }
  // Merges at the top level: a new moves list replaces the old one whole, so swap has to pass the
  // earlier moves along.
  const change = (more: Changes) => setChanges(before => ({ ...before, ...more }));

  const { moves = [], isChecked, ...settings } = changes;
  const edited = { ...match, ...settings };
  const { match_mode, match_type, match_type2 } = edited;
  const seats = seatsAfter(match, moves);

  const store = () =>
    saveWhole(getMatchesByDetailsById, [match._id], {
      // Fields that the owner left alone keep the value in newest, even if it differs from the one
      // on screen.
      edit: newest => ({ ...newest, ...settings }),
      write: wanted => updateMatchDetails(match._id, changeOf(wanted, moves)),
    });

  const saving = useAction(store, {
    changes: [matchKey(match._id)],
    done() {
      const data = { updatedBy: match.user_id, matchId: match._id };
      void updateMatchRatingEmailNotifications({ notificationFor: 'MATCH_RATING_UPDATED', data });
      onClose();
      successToast('Match details updated successfully');
    },
    failed: () => errorToast('Something went wrong, while updating match details'),
  });

  // Without a mode or a second type nothing is sent; MatchSettings is told that the check has
  // happened.
  const save = () => (match_mode && match_type2 ? saving.run() : change({ isChecked: true }));

  // A move is named by its player, so it has to start from a taken seat. With seat 0 free and P in
  // seat 2, swap(0, 2) stores P moving to 0. Two free seats store nothing.
  function swap(one: number, other: number) {
    const [from, to] = seats[one] ? [one, other] : [other, one];
    const player = seats[from]?.user_id._id;
    if (player) change({ moves: [...moves, { player, to }] });
  }

  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      title="Player Details"
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" onPress={onClose} />
          <Button title="Save" busy={saving.isRunning} onPress={save} />
        </Buttons>
      }
    >
      <MatchSettings
        settings={{ match_mode, match_type, match_type2 }}
        onChange={change}
        level={rangeOf(edited)}
        onLevel={([min_rating, max_rating]) => change({ min_rating, max_rating })}
        isChecked={isChecked}
      />
      <FormSection title="Swap Players">
        <SwapPlayers match={match} seats={seats} onSwap={swap} />
      </FormSection>
    </Sheet>
  );
}
