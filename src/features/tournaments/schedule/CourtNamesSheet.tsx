import { useState } from 'react';

import { getTournamentCourts, updateCourtName, type TournamentCourt } from '../../../services/tournaments';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { saveWhole } from '../../../shell/saveWhole';
import { errorToast, successToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { Field } from '../../../ui/Field';
import { FieldsWait } from '../../../ui/FieldFrame';
import { Sheet } from '../../../ui/layers/Sheet';
import { sayWhy } from '../sayWhy';

interface Props {
  tournamentId: string;
  courts: TournamentCourt[];
  isOpen: boolean;
  onClose: () => void;
}

// What is typed here is a copy: it goes with the sheet, which stays until the names are stored.
export function CourtNamesSheet({ tournamentId, courts, isOpen, onClose }: Props) {
  const [typed, setTyped] = useState<Record<string, string>>({});
  const named = (courts: TournamentCourt[]) =>
    courts.map(court => ({ ...court, name: typed[court._id] ?? court.name ?? '' }));

  function close() {
    setTyped({});
    onClose();
  }

  const rename = useAction(saveNames, {
    changes: [keyOf(getTournamentCourts, tournamentId)],
    done(message) {
      close();
      successToast(message);
    },
    failed: sayWhy,
  });

  function saveNames() {
    return saveWhole(getTournamentCourts, [tournamentId], {
      edit: named,
      write: newest => updateCourtName(newest.map(({ _id, name }) => ({ _id, name }))),
    });
  }

  function save() {
    if (Object.keys(typed).length === 0) close();
    else if (named(courts).every(({ name }) => name.trim())) rename.run();
    else errorToast('Please make sure all court name is filled');
  }

  return (
    <Sheet
      isOpen={isOpen}
      onClose={close}
      title="Edit Court Names"
      hasCloseIcon
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" disabled={rename.isRunning} onPress={close} />
          <Button title="Save" busy={rename.isRunning} onPress={save} />
        </Buttons>
      }
    >
      <FieldsWait value={rename.isRunning}>
        {courts.map(({ _id, name }) => (
          <Field
            key={_id}
            label={name}
            placeholder={`Enter ${name}`}
            value={typed[_id] ?? name}
            onChange={text => setTyped(before => ({ ...before, [_id]: text }))}
          />
        ))}
      </FieldsWait>
    </Sheet>
  );
}
