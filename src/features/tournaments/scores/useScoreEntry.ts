/*
 * Keeps a half-typed match score in a draft and carries it through check, question and request.
 * The hook has no state of its own: opening, typing, adding a set and closing write to the draft,
 * and the sheet on screen is read back from it. Figures that were not typed come from the match's
 * saved score. Saving asks first, then runs a lasting action whose last step clears the draft
 * before the caller hears of it.
 */
import { useSyncExternalStore } from 'react';

import type { ApiResult } from '../../../services/apiResult';
import type { SetScore } from '../../../services/matches';
import type { TournamentMatch } from '../../../services/tournamentMatches';
import { confirm } from '../../../shell/ask';
import { errorToast } from '../../../shell/toast';
import { draft } from '../../../store/drafts';
import { useUser } from '../../../store/store';
import { useLastingAction } from '../useLastingAction';
import { withRoundReport } from './report/reportRound';
import { scoreChanges } from './scoreChanges';
import { gamesIn, isFilled, newSheet, validateScore } from './scoreSheet';
import { whoPlays, type Teams } from './teams';

interface Options {
  tournamentId: string;
  match: Pick<TournamentMatch, '_id' | 'category_id' | 'round' | 'sport_name' | 'match_score'>;
  teams: Teams;
  question: string;
  send: (sets: SetScore[], begunOver?: SetScore[]) => Promise<ApiResult<unknown>>; // nothing was typed without the latter
  onSaved?: () => void;
}

interface Typed {
  isOpen: boolean;
  sheet: SetScore[];
  begunFor: string; // who played when the first figure was typed: the organiser can exchange teams
  begunOver: SetScore[]; // and which score was saved
}

const aSet: SetScore = { score1: '', score2: '' };
const anyScore: Typed = { isOpen: false, sheet: [aSet], begunFor: '', begunOver: [aSet] };

// Entering a match's score: the sheet, its check, the question, the request and the round's report. What is typed lies on
// the device under the match, so it outlives the card, the list and the app itself.
export function useScoreEntry({ tournamentId, match, teams, question, send, onSaved }: Options) {
  const userId = useUser()?._id ?? '';
  const name = `score ${match._id}`;
  const typed = draft(name, anyScore);
  // Any of these fields can be missing, as after put({}), so each gets its fallback here or just
  // below.
  const {
    isOpen = false,
    sheet: entered,
    begunFor,
    ...begun
  } = useSyncExternalStore(typed.subscribe, typed.now);
  // The first change writes this into the draft and later ones carry it along, so a match that
  // loads anew meanwhile does not move the score the typing began from.
  const begunOver = begun.begunOver ?? match.match_score ?? [];
  const saved = newSheet(match.match_score);
  const sheet = entered ?? saved;
  const playing = whoPlays(teams);
  const note =
    begunFor && begunFor !== playing
      ? `This score was begun for ${begunFor}. The match is now ${playing}.`
      : undefined;

  // The sheet is read from the draft at the moment of the call, not from the last render, so two
  // quick changes build on each other. Names and saved score keep what the first change put there.
  const change = (changed: (sheet: SetScore[]) => SetScore[]) =>
    typed.put({
      isOpen: true,
      sheet: changed(typed.now().sheet ?? saved),
      begunFor: begunFor ?? playing,
      begunOver,
    });

  const report = { tournament_id: tournamentId, category_id: match.category_id, round: match.round };
  // With no typed sheet the second argument is undefined, which tells send that the saved score
  // goes out untouched.
  const sendAndReport = () =>
    withRoundReport({ userId, matchId: match._id, report }, () => send(sheet, entered && begunOver));
  const saving = useLastingAction(name, sendAndReport, {
    changes: scoreChanges,
    done() {
      typed.put({});
      onSaved?.();
    },
  });

  // isBegun stays true for a closed sheet that still holds typed figures, where isOpen alone would
  // be false.
  return {
    isOpen,
    isBegun: isOpen || entered !== undefined,
    sheet,
    isSaving: saving.isRunning,
    open: () => typed.put({ ...typed.now(), isOpen: true }),
    // Typed figures survive closing; a sheet that was merely opened leaves an empty draft.
    close: () => typed.put(entered ? { sheet: entered, begunFor, begunOver } : {}),
    drop: () => typed.put({}),
    // Counts sets from 0: type(1, 'score2', …) replaces one side of the second set. An index past
    // the end changes no figure.
    type(at: number, side: keyof SetScore, text: string) {
      const games = validateScore(text, match.sport_name);
      change(sets => sets.map((set, index) => (index === at ? { ...set, [side]: games } : set)));
    },
    // A new set starts at 0:0 rather than empty, and none is added while a save is running.
    addSet() {
      if (!saving.isRunning) change(sets => [...sets, { score1: '0', score2: '0' }]);
    },
    async save() {
      if (!isFilled(sheet)) errorToast('All score fieldd should filled');
      else if (
        await confirm({ description: `${question}\n\n${playing}\n${gamesIn(sheet)}`, note, yes: 'OK' })
      )
        await saving.run();
    },
  };
}
