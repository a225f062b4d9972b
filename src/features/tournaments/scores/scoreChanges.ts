import {
  editDraw,
  eyeList,
  getCroatiaMatchCard,
  getDraw,
  getLeaderBoard,
  getPoints,
  getPointsCroatia,
  getUpdateScore,
  matchesComplettionStatus,
  matchList,
  mymatches,
} from '../../../services/tournamentMatches';
import { askAgain, keyOf } from '../../../shell/keys';

export const matchLists = [keyOf(matchList), keyOf(getUpdateScore), keyOf(mymatches)];

// The answers that a score makes old, and so does the end of a round. Only those on the screen load again at once.
export const scoreChanges = [
  ...matchLists,
  keyOf(eyeList),
  keyOf(getCroatiaMatchCard),
  keyOf(getDraw),
  keyOf(editDraw),
  keyOf(getPoints),
  keyOf(getPointsCroatia),
  keyOf(getLeaderBoard),
  keyOf(matchesComplettionStatus),
];

export const askAfterScore = () => Promise.all(scoreChanges.map(askAgain));
