/*
 * Loads the teams registered in a category and removes one of them once the user has agreed. A
 * removal names the team lists and the tournament as changed, because both tell of the teams.
 */
import { deleteRegistration, getRegistrationPlayer, type Team } from '../../services/tournaments';
import { useAction } from '../../shell/act';
import { confirm } from '../../shell/ask';
import { keyOf } from '../../shell/keys';
import { useServiceQuery } from '../../shell/load';
import { successToast } from '../../shell/toast';
import { teamName } from './TeamBadge';
import { tournamentKey } from './useTournament';

/**
 * The service takes the category first, the hook the tournament.
 */
export const useTeams = (tournamentId: string, categoryId: string) =>
  useServiceQuery(getRegistrationPlayer, [categoryId, tournamentId]);

// What has changed when a team has come or gone.
export const teamKeys = (tournamentId: string) => [keyOf(getRegistrationPlayer), tournamentKey(tournamentId)];

/**
 * Stands in for the whole argument, so a caller with words of its own gives the title too.
 */
const plainly = { title: 'Remove', words: 'Are you sure, you want to Remove?' };

// Asks first. The services free the team's place and pay back what it has paid.
export function useRemoveTeam(tournamentId: string, { title, words } = plainly) {
  const { run, isRunning } = useAction(deleteRegistration, {
    changes: teamKeys(tournamentId),
    done: () => successToast('Team Removed'),
  });

  async function remove(team: Team) {
    const isSure = await confirm({
      title,
      description: `${words}\n\n${teamName(team)}`,
      yes: 'Remove',
      look: 'danger',
    });
    // After a no, nothing is sent and nothing is told.
    if (isSure) await run(team.registration_id);
  }

  return { remove, isRemoving: isRunning };
}
