import { useState } from 'react';

import { getMatchesByDetailsById, type Match, type SetScore } from '../../../services/matches';
import { updateMatchScore, sendUpdateMatchScoreNotification } from '../../../services/matchPlay';
import { useAction } from '../../../shell/act';
import { saveWhole } from '../../../shell/saveWhole';
import { errorToast, successToast } from '../../../shell/toast';
import { scoreOf } from '../matchView';
import { matchKey } from '../useMatch';
import {
  checkPlayers,
  hasHalfSet,
  playedSets,
  scoreWords,
  sheetToSave,
  validateScore,
  type Side,
} from './scoreSheet';

const blank = (side: string) => (side === '-' ? '' : side);

// What is typed stays until it is saved, whatever is loaded meanwhile.
export function useScoreSheet(match: Match, userId: string) {
  const [entered, setEntered] = useState<SetScore[]>();
  const [seen, setSeen] = useState(match); // when entering began

  const store = (match_score: SetScore[]) =>
    saveWhole(getMatchesByDetailsById, [match._id], {
      seen,
      conflict(newest, seen) {
        const score = scoreWords(newest);
        if (['-', scoreWords(seen), scoreWords({ match_score })].includes(score)) return undefined;
        return { description: `The score ${score} has been entered meanwhile. Replace it?`, yes: 'Replace' };
      },
      edit: newest => ({ ...newest, match_score }),
      write: () => updateMatchScore(match._id, match_score),
    });

  const saving = useAction(store, {
    changes: [matchKey(match._id)],
    done() {
      void sendUpdateMatchScoreNotification({ bookingId: match._id, userId });
      setEntered(undefined);
      successToast('Match Score updated successfully');
    },
  });

  return {
    entered,
    isSaving: saving.isRunning,
    begin() {
      if (!checkPlayers(match)) {
        return errorToast("A seat stayed free, so this match can't get a score.");
      }
      setSeen(match);
      setEntered(scoreOf(match).map(set => ({ score1: blank(set.score1), score2: blank(set.score2) })));
    },
    type(at: number, side: Side, typed: string) {
      const games = validateScore(typed, match.court?.game);
      setEntered(sets => sets?.map((set, index) => (index === at ? { ...set, [side]: games } : set)));
    },
    addSet: () => setEntered(sets => sets && [...sets, { score1: '', score2: '' }]),
    save() {
      const sets = sheetToSave(entered ?? []);
      if (hasHalfSet(sets)) errorToast('Please enter valid score');
      else if (playedSets(sets).length === 0) setEntered(undefined);
      else saving.run(sets);
    },
  };
}
