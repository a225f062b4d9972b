import { useState } from 'react';

import type { Match } from '../../../services/matches';
import {
  updateMatchDetails,
  type MatchChange,
  updateMatchRatingEmailNotifications,
} from '../../../services/matchPlay';
import { useAction } from '../../../shell/act';
import { errorToast, successToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { FormSection } from '../../../ui/FormSection';
import { Sheet } from '../../../ui/layers/Sheet';
import type { Range } from '../../../ui/RangeSlider';
import { MatchSettings, type Settings } from '../MatchSettings';
import { placeMatchSeats } from '../matchView';
import { reloadMatch } from '../useMatch';
import { SwapPlayers } from './SwapPlayers';

interface Props {
  match: Match;
  isOpen: boolean;
  onClose: () => void;
}

// What the owner has changed since the sheet opened; all else is as the match has it.
interface Changes extends Partial<Settings> {
  level?: Range;
  order?: number[]; // for each seat, the one from which its player comes
  isChecked?: boolean;
}

const asSeated = [0, 1, 2, 3, 4, 5, 6, 7];

export function EditSheet({ match, isOpen, onClose }: Props) {
  const [changes, setChanges] = useState<Changes>({});
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (wasOpen !== isOpen) {
    setWasOpen(isOpen);
    if (isOpen) setChanges({});
  }
  const change = (more: Changes) => setChanges(before => ({ ...before, ...more }));

  const { match_mode, match_type, match_type2 } = { ...match, ...changes };
  const level = changes.level ?? [match.min_rating ?? 1, match.max_rating ?? 3];
  const order = changes.order ?? asSeated;
  const seats = order.map(from => placeMatchSeats(match)[from]);

  const saving = useAction((wanted: MatchChange) => updateMatchDetails(match._id, wanted), {
    async done() {
      const data = { updatedBy: match.user_id, matchId: match._id };
      void updateMatchRatingEmailNotifications({ notificationFor: 'MATCH_RATING_UPDATED', data });
      onClose();
      successToast('Match details updated successfully');
      await reloadMatch(match._id);
    },
    failed: () => errorToast('Something went wrong, while updating match details'),
  });

  function save() {
    if (!match_mode || !match_type2) return change({ isChecked: true });
    saving.run({
      match_mode,
      match_type,
      match_type2,
      min_rating: level[0],
      max_rating: level[1],
      players_data: seats.map((seat, index) => (seat || order[index] !== index ? { ...seat, index } : {})),
      players_change: changes.order !== undefined,
    });
  }

  const swap = (one: number, other: number) =>
    change({ order: order.map((from, at) => order[at === one ? other : at === other ? one : at] ?? from) });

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
        level={level}
        onLevel={range => change({ level: range })}
        isChecked={changes.isChecked}
      />
      <FormSection title="Swap Players">
        <SwapPlayers match={match} seats={seats} onSwap={swap} />
      </FormSection>
    </Sheet>
  );
}
