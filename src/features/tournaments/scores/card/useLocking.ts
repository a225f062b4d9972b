import { useEffect } from 'react';

import { appVersion, os } from '../../../../platform/device';
import type { ApiResult } from '../../../../services/apiResult';
import type { SetScore } from '../../../../services/matches';
import {
  eyeList,
  getUpdateScore,
  updateScoreCard,
  type TournamentMatch,
} from '../../../../services/tournamentMatches';
import { keyOf } from '../../../../shell/keys';
import { lookBriefly } from '../../../../shell/lookBriefly';
import { errorToast } from '../../../../shell/toast';
import { answers } from '../../../../store/answers';
import { mayBeSaved } from '../report/reportRound';
import { isCroatia, isLocked, isSameScore } from '../scoreSheet';
import { teamsOf, whoPlays } from '../teams';
import { useScoreEntry } from '../useScoreEntry';

// The entry of a score that is final once it is saved.
export function useLocking(tournamentId: string, match: TournamentMatch) {
  const entry = useScoreEntry({
    tournamentId,
    match,
    teams: teamsOf(match),
    question: 'Are you sure you want to lock this score card?',
    send: sets => lock(tournamentId, match, sets),
  });

  // Locked on another phone, or here without an answer. A croatia match is never final.
  const { isBegun, sheet, drop } = entry;
  const isOver = isLocked(match) && !isCroatia(match);
  const isOther = !isSameScore(sheet, match.match_score);
  useEffect(() => {
    if (!isOver || !isBegun) return;
    if (isOther) errorToast('Another score has been locked for this match.');
    drop();
  }, [isOver, isBegun, isOther, drop]);

  return entry;
}

async function lock(tournamentId: string, shown: TournamentMatch, sets: SetScore[]) {
  if (await hasOtherTeams(shown)) return otherTeams;
  const { _id, category_id } = shown;
  const locked = { match_status: 'Completed', match_score: sets } as const;
  const sent = await updateScoreCard(_id, {
    tournament_id: tournamentId,
    category_id,
    ...locked,
    appVersion,
    os,
    source: 'Mobile',
  });
  const answer = !sent.ok && mayBeSaved(sent) ? ((await lockedWith(_id, sets)) ?? sent) : sent;
  // What is locked shows, also when the list can't be loaded again.
  if (answer.ok) {
    answers.setQueriesData<TournamentMatch[]>({ queryKey: keyOf(getUpdateScore, tournamentId) }, matches =>
      matches?.map(match => (match._id === _id ? { ...match, ...locked } : match)),
    );
  }
  return answer;
}

const otherTeams = {
  ok: false,
  status: 409,
  code: 'OTHER_TEAMS',
  message: 'The teams of this match have changed. Please check the score.',
} as const;

// A card may be an hour old, and a score names no teams: it would be locked for whoever plays that match by now.
async function hasOtherTeams(shown: TournamentMatch) {
  const match = await lookBriefly(eyeList(shown._id));
  const playing = match && whoPlays(teamsOf(match));
  return Boolean(playing) && playing !== whoPlays(teamsOf(shown));
}

// One look is enough: the same score may be sent again, and nobody waits beside a court for a connection.
async function lockedWith(matchId: string, sets: SetScore[]): Promise<ApiResult<unknown> | undefined> {
  const match = await eyeList(matchId);
  return match.ok && isLocked(match.data) && isSameScore(match.data.match_score, sets) ? match : undefined;
}
