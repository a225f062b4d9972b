/*
 * Lets a player enter the score of a played match and another player accept or reject it. Entering
 * stores the score and asks the other players; the first answer closes all the open questions and
 * is told to whoever entered the score. Acceptance fixes the score and the winner, while a
 * rejection leaves the match open for a new score. Between the calls the state lies in the match
 * and in the notifications.
 */
import { z } from 'zod';

import type { SetScore } from '../../src/services/matches.ts';
import { bookingWith } from '../courtBookings.ts';
import { isOver, matches, matchWith, type KeptMatch } from '../matches.ts';
import { asked, scoreApproval, tell } from '../matchNotices.ts';
import { operation, refuse } from '../operation.ts';
import { changeNotice, notifications } from './notifications.ts';

/**
 * One or two digits, or a dash for a side without a score. The value stays text.
 */
const side = z.string().regex(/^(\d\d?|-)$/, 'Please enter valid score');
/**
 * At least one set must have numbers on both sides; an empty list fails as well.
 */
const sets = z
  .array(z.object({ score1: side, score2: side }))
  .refine(
    score => score.some(({ score1, score2 }) => score1 !== '-' && score2 !== '-'),
    'Please enter valid score',
  );

/**
 * Only seats 0 to 3 count as players; those with a higher index can neither enter nor approve a
 * score.
 */
const playersOf = ({ seats }: KeptMatch) => seats.filter(({ index }) => index < 4).map(seat => seat.user_id);

const questionsAbout = (match: KeptMatch) =>
  playersOf(match).flatMap(player => asked(player, match._id, scoreApproval));

function winnerOf(score: SetScore[] = []) {
  // Sets are counted, not points: 6-4, 3-6, 7-5 gives 1 - 1 + 1 = 1, so Team 1 wins. A dash makes
  // NaN, which counts as 0.
  const lead = score.reduce((sum, set) => sum + (Math.sign(Number(set.score1) - Number(set.score2)) || 0), 0);
  // A tie in sets, or no score at all, has no winner.
  return lead === 0 ? undefined : lead > 0 ? 'Team 1' : 'Team 2';
}

export const matchScoreOperations = [
  // What was asked about an earlier score is not asked any more.
  operation({
    call: 'PATCH main bookings/update-match-score/:match',
    body: sets,
    answer({ user, params, body }) {
      const match = matchWith(params.match);
      if (!playersOf(match).includes(user._id))
        refuse(403, 'Only players of the match can enter its score.', 'FORBIDDEN');
      if (bookingWith(match._id).status !== 'Paid' || !isOver(match))
        refuse(409, 'This match has not been played.');
      if (match.match_score_approved) refuse(409, 'The score has been approved already.');
      // scoreBy is kept because the later answer is sent to that player.
      matches.change(match._id, { match_score: body, scoreBy: user._id });
      // Old questions go before new ones are sent; the other way round, the new ones would be
      // removed too.
      questionsAbout(match).forEach(({ _id }) => notifications.remove({ _id }));
      for (const other of playersOf(match).filter(player => player !== user._id)) {
        tell(other, match._id, {
          content_for: scoreApproval,
          title: 'Is this score right?',
          description: `${user.firstname} entered the score of your match.`,
          from: user._id,
          pushedAs: 'INAPP_NOTIFICATION',
        });
      }
    },
  }),
  // The others have heard of it with the score.
  operation({ call: 'POST main bookings/send-score-updated-notification', answer: () => undefined }),
  operation({
    call: 'POST main bookings/accept-or-reject-score',
    body: z.object({ bookingId: z.string(), approved: z.boolean() }),
    answer({ user, body: { bookingId, approved } }) {
      const match = matchWith(bookingId);
      // An open question is what entitles a user to answer. Without one nothing changes: a player
      // of the match still gets a success, anybody else does not.
      if (!asked(user._id, bookingId, scoreApproval).length) {
        const isDone = playersOf(match).includes(user._id);
        return {
          success: isDone,
          message: isDone ? 'You have answered.' : 'Only players of the match can approve its score.',
        };
      }
      const outcome = approved ? 'accepted' : 'rejected';
      // One answer settles it for all.
      for (const { _id, user_id } of questionsAbout(match)) {
        const title = `${user_id === user._id ? 'You' : user.firstname} ${outcome} the score`;
        // With another content_for the notice is no open question any more, so a second answer
        // ends at the check above.
        changeNotice(_id, { content_for: 'matchmaking_score_accept_or_reject', title });
      }
      // A rejected score stays in the match, but without approval it can be replaced.
      if (approved)
        matches.change(bookingId, { match_score_approved: true, winnerTeam: winnerOf(match.match_score) });
      // Whoever entered the score was asked nothing, so they get a message of their own.
      tell(match.scoreBy ?? '', bookingId, {
        content_for: approved ? 'matchmaking_score_accept_or_reject' : 'matchmakingscoreupdate',
        title: `${user.firstname} ${outcome} the score`,
        description: approved ? 'The result counts for your level.' : 'Please look at it once more.',
        from: user._id,
      });
      return { success: true, message: `The score is ${outcome}.` };
    },
  }),
];
