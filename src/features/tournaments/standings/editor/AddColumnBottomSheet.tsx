/*
 * Asks for a new column's name and its starting points and hands them to onAdd as one entry. Both
 * texts are state of this component, while its owner decides whether the sheet is open. A refused
 * entry shows a toast and leaves the sheet open to be corrected; an accepted one is added and then
 * the sheet closes.
 */
import { useState } from 'react';

import type { RoundPoints } from '../../../../services/tournamentMatches';
import { errorToast } from '../../../../shell/toast';
import { Button } from '../../../../ui/Button';
import { Buttons } from '../../../../ui/Buttons';
import { signedNumbers } from '../../../../ui/CellField';
import { Field } from '../../../../ui/Field';
import { Sheet } from '../../../../ui/layers/Sheet';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  onAdd: (column: RoundPoints) => void;
}

// It opens again with the texts of its last use.
export function AddColumnBottomSheet({ isOpen, onClose, onAdd }: Props) {
  const [round, setRound] = useState('');
  const [point, setPoint] = useState('0');

  function add() {
    if (!isOpen) return; // pressed again while it sinks
    if (round === '') return errorToast('Round name is empty');
    // Text such as "-" or "1-2" gives NaN and is refused. An emptied field passes, as Number('')
    // is 0, and a fraction such as 2.5 passes too.
    if (!Number.isFinite(Number(point))) return errorToast('Point is not a number');
    // The points go out as a number, though the field holds text, because they are later added to
    // as a figure.
    onAdd({ round, points: Number(point) });
    onClose();
  }

  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      title="Add Column"
      hasCloseIcon
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" onPress={onClose} />
          <Button title="Add" onPress={add} />
        </Buttons>
      }
    >
      <Field label="Round Name" value={round} onChange={setRound} maxLength={15} />
      <Field
        label="Point"
        value={point}
        onChange={setPoint}
        maxLength={6}
        keyboardType={signedNumbers}
        selectTextOnFocus
      />
    </Sheet>
  );
}
