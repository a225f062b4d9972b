/*
 * Lets the owner or an organiser edit a stored tournament and shows everybody else the way to the
 * list of events. The editor starts its setup form from the stored tournament and shares it
 * between the leave handling and the fields. A successful update forgets the entries first and
 * then leaves, and so does a press with nothing to send.
 */
import type { Tournament } from '../../../services/events';
import { getCategory } from '../../../services/tournaments';
import { useAction } from '../../../shell/act';
import { Elsewhere } from '../../../shell/Elsewhere';
import { keyOf } from '../../../shell/keys';
import { backTo } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { TournamentPage } from '../TournamentPage';
import { tournamentKey, useIsOwner, type OfTournament } from '../useTournament';
import { editOf } from './requests';
import { saveEdits } from './saveEdits';
import { TournamentForm } from './TournamentForm';
import { useLeave } from './useLeave';
import { useSetup } from './useSetup';

const toAllEvents = () => backTo('AllEvent');

export default function EditTournamentDetail({ id }: { id: string }) {
  return <TournamentPage id={id} title="Edit Tournament" Page={ForOrganiser} />;
}

/**
 * Decided before the editor mounts, so no setup form is begun for someone who may not edit.
 */
function ForOrganiser({ tournament, isOrganiser }: OfTournament) {
  const isOwner = useIsOwner(tournament);
  return isOwner || isOrganiser ? <Editor tournament={tournament} /> : <Elsewhere go={toAllEvents} />;
}

function Editor({ tournament }: { tournament: Tournament }) {
  const form = useSetup(tournament);
  const leave = useLeave(form);

  const update = useAction(() => saveEdits(tournament._id, form.changes, form.values.addedIds), {
    changes: [tournamentKey(tournament._id), keyOf(getCategory)],
    done() {
      form.forget();
      successToast('Tournament Updated');
      leave();
    },
  });

  // Edits may be left over that are stored by now, as after a lost answer.
  function dropEdits() {
    form.forget();
    leave();
  }

  // A category added here counts as an edit even if no field differs. Changes from which editOf
  // makes an empty request do not count, and the press then goes to dropEdits.
  const isEdited =
    form.values.addedIds.length > 0 || Object.keys(editOf(tournament, form.changes)).length > 0;
  return (
    <TournamentForm
      title="Edit Tournament"
      button="Update"
      form={form}
      isSaving={update.isRunning}
      onUntouched={isEdited ? undefined : dropEdits}
      onSubmit={update.run}
    />
  );
}
