/*
 * One setup form is shared by the fields and the leave handling; submitting sends nothing here but
 * moves on to the summary.
 */
import { navigateToScreen } from '../../../shell/navigate';
import { TournamentForm } from './TournamentForm';
import { useLeave } from './useLeave';
import { useSetup } from './useSetup';

export default function CreateTournament() {
  const form = useSetup();
  useLeave(form);
  return (
    <TournamentForm
      title="Create Tournament"
      button="Continue"
      form={form}
      onSubmit={() => navigateToScreen('TournamentSummary')}
    />
  );
}
