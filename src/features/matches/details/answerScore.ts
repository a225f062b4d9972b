/*
 * Sends the user's answer to a score through saveWhole, which gets the match as the user saw it
 * for comparison.
 */
import { getMatchesByDetailsById, type Match } from '../../../services/matches';
import { acceptOrRejectScore } from '../../../services/matchPlay';
import { saveWhole } from '../../../shell/saveWhole';
import { scoreWords } from './scoreSheet';

// The service takes an answer for the score that it has now.
export const answerScore = (
  bookingId: string,
  userId: string,
  answer: 'Accepted' | 'Rejected',
  seen?: Match,
) =>
  saveWhole(getMatchesByDetailsById, [bookingId], {
    seen,
    // Only the score's wording counts. If '11-4' was seen and '11-4, 8-11' is there now, a new
    // question results; other changes to the match raise none.
    conflict(newest, seen) {
      const score = scoreWords(newest);
      if (score === scoreWords(seen)) return undefined;
      return { description: `The score is now ${score}.`, yes: answer === 'Accepted' ? 'Accept' : 'Reject' };
    },
    write: () => acceptOrRejectScore({ bookingId, userId, approved: answer === 'Accepted' }),
  });
