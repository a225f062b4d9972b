import { useState } from 'react';

import { OUTCOME_UNKNOWN } from '../../../services/apiResult';
import type { Player } from '../../../services/players';
import {
  deletePlayerRegisteration,
  updatePlyerToRegistrationTeam,
  type Team,
} from '../../../services/tournaments';
import { useAction } from '../../../shell/act';
import { confirm } from '../../../shell/ask';
import { errorToast, successToast } from '../../../shell/toast';
import { teamKeys, useRemoveTeam } from '../teams';

export interface TeamChanges {
  removeTeam: (team: Team) => void;
  removePlayer: (team: Team, playerId: string) => void;
  addPlayer: (team: Team) => void;
  isBusy: boolean;
}

// What the organiser can do to the teams of a category.
export function useTeamChanges(tournamentId: string) {
  const [joined, setJoined] = useState<string>(); // the team that a player is being picked for
  const close = () => setJoined(undefined);
  const changes = teamKeys(tournamentId);

  const teamRemoval = useRemoveTeam(tournamentId, {
    title: 'Remove Team',
    words: 'Are you sure, you want to Remove? Selected team will be removed',
  });
  const removal = useAction(deletePlayerRegisteration, {
    changes,
    done: () => successToast('Player Removed'),
  });
  const addition = useAction(updatePlyerToRegistrationTeam, {
    changes,
    done() {
      close();
      successToast('Player Added');
    },
    failed({ code, message }) {
      if (code === OUTCOME_UNKNOWN) close(); // the list behind it tells what became of it
      errorToast(message);
    },
  });

  async function removePlayer({ registration_id, id1, name1, name2 }: Team, playerId: string) {
    const isSure = await confirm({
      title: 'Remove Player',
      description: `Are you sure, you want to Remove? selected player will be removed\n\n${playerId === id1 ? name1 : name2}`,
      yes: 'Remove',
      look: 'danger',
    });
    if (isSure) await removal.run(registration_id, playerId);
  }

  return {
    removeTeam: teamRemoval.remove,
    removePlayer,
    addPlayer: (team: Team) => setJoined(team.registration_id),
    isBusy: teamRemoval.isRemoving || removal.isRunning || addition.isRunning,
    picker: {
      isOpen: joined !== undefined,
      busy: addition.isRunning,
      onPick: (player: Player) => joined && addition.run({ id: joined, player_id: player._id }),
      onClose: close,
    },
  };
}
