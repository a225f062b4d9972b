/*
 * Answers the calls for viewing a tournament, entering one of its categories and confirming the
 * payment for an entry. Entering goes through one sale object: register-player checks the players
 * and sets the price, its answer is an order for the team, and the PATCH call hands the payment's
 * ids back to the same sale. The sale's hooks hold the rules that depend on what others have done
 * meanwhile, such as a full category or a finished draw. The calls share nothing but the stored
 * records.
 */
import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import type { Category } from '../../src/services/tournaments.ts';
import { chatOf, joinChat } from '../categoryChats.ts';
import { closedByDraw, isDrawn } from '../draws/records.ts';
import { categoryWith, organises } from '../draws/rights.ts';
import { priceAfter } from '../entryPrices.ts';
import { entrySale, orderFor, partnerHasEntered, stands } from '../entrySale.ts';
import { byStart, hasEnded, isPastLastDay } from '../events.ts';
import { operation, refuse } from '../operation.ts';
import { users } from '../people.ts';
import { tellAdded } from '../tournamentNotices.ts';
import {
  categories,
  dated,
  feeOf,
  isEligible,
  isSingle,
  playsIn,
  teams,
  teamsIn,
  tournaments,
  tournamentShown,
  tournamentWith,
  type KeptTeam,
  type KeptTournament,
} from '../tournaments.ts';

const sale = entrySale<KeptTeam>({
  purpose: 'tournament',
  rows: teams,
  // Entry ends with the tournament's last day; a draw closes a single category earlier, through
  // the obstacle below.
  isClosed: ({ tournament_id }) => isPastLastDay(tournamentWith(tournament_id)),
  obstacle({ tournament_id, category_id, user_id, players_ids }) {
    // A payment that comes late may find the category removed, changed or in another tournament.
    const category = categories.find({ _id: category_id, tournament_id });
    // The number of players must fit the category: one for a single, otherwise more than one. This
    // also catches a category that changed its kind after the order was made.
    if (!category || isSingle(category) !== (players_ids.length === 1)) return 'There is no such category.';
    if (isDrawn(category_id)) return closedByDraw;
    if (playsIn(category_id, user_id)) return 'You have already registered in this category.';
    if (players_ids.some(id => playsIn(category_id, id))) return partnerHasEntered;
    // Entered teams count whoever registered them, but a team that merely stands counts only if
    // another user registered it. So a user's own unfinished entry does not take the place they
    // are trying to pay for.
    const others = teams
      .list({ category_id })
      .filter(team => team.state === 'entered' || (stands(team) && team.user_id !== user_id));
    // With a limit of 8, seven other teams let this one in and eight refuse it. Without a limit,
    // Infinity means the category is never full.
    if (others.length >= Number(category.max_registration ?? Infinity)) return 'This category is full.';
  },
  // All players join the category's chat, but only the partner is notified, since the user who
  // registered already knows.
  entered({ tournament_id, category_id, user_id, players_ids }) {
    joinChat(categoryWith({ _id: category_id }), players_ids);
    const partners = players_ids.filter(id => id !== user_id);
    partners.forEach(id => tellAdded(id, tournamentWith(tournament_id), { from: user_id }));
  },
});

/**
 * Joins each category with what depends on the viewer and on the teams so far. The stored _id goes
 * out as category_id, and tournament_id is left out.
 */
const categoriesShown = (tournament: KeptTournament, user: User): Category[] =>
  categories.list({ tournament_id: tournament._id }).map(kept => {
    const { _id, tournament_id, ...category } = dated(kept);
    return {
      ...category,
      category_id: _id,
      registration_count: teamsIn(_id).length,
      booking_closed: isPastLastDay(tournament) || isDrawn(_id),
      scheduled: isDrawn(_id),
      chat_id: chatOf(kept)._id,
      is_eligible: isEligible(user, kept),
      can_join: !playsIn(_id, user._id),
    };
  });

export const tournamentOperations = [
  operation({
    call: 'GET main tournament-v2/:tournament',
    answer({ user, params }) {
      const tournament = tournamentWith(params.tournament);
      // Filtering yields a new array, which the sort in place further down may reorder freely.
      const others = tournaments
        .list({ tournament_mode: 'public' })
        .filter(other => other._id !== tournament._id && !hasEnded(other));
      return {
        tournament_details: [
          { ...tournamentShown(tournament), category_details: categoriesShown(tournament, user) },
        ],
        isOrgainser: organises(user, tournament),
        remaining_tournaments: others.sort(byStart).slice(0, 5).map(tournamentShown),
      };
    },
  }),
  operation({
    call: 'POST main tournament-v2/register-player',
    status: 201,
    body: z.object({
      tournament_id: z.string(),
      category_id: z.string(),
      players_ids: z.array(z.string()).min(1).max(2),
      coupon: z.boolean(),
      coupon_name: z.string(),
      total_amount: z.string(),
    }),
    answer({ user, body }) {
      const { tournament_id, category_id, players_ids } = body;
      const team = sale.enter(user, body, () => {
        const category = categoryWith({ _id: category_id, tournament_id });
        const isAlone = isSingle(category);
        // The order of these checks picks the message: a user named twice is told about the
        // partner before the number of players is looked at, while a lone player in a doubles
        // category passes both and is told that a partner is needed.
        if (players_ids[0] !== user._id) refuse(403, 'You can only register yourself.', 'FORBIDDEN');
        if (players_ids[1] === user._id) refuse(400, 'You can not be your own partner.');
        if (players_ids.length !== (isAlone ? 1 : 2)) {
          refuse(400, isAlone ? 'This category is played alone.' : 'This category needs a partner.');
        }
        // Every player must exist and be eligible, not only the one who registers.
        for (const id of players_ids) {
          const player = users.get(id) ?? refuse(404, 'There is no such player.');
          if (!isEligible(player, category))
            refuse(400, `${player.firstname} can not play in this category.`);
        }
        return { category_id, players_ids, price: priceAfter(feeOf(category), user._id, body, 'Booking') };
      });
      return orderFor(team);
    },
  }),
  operation({
    call: 'PATCH main tournament-v2/update-user-registration/:team',
    body: z.object({ payment_id: z.string(), razorpay_order_id: z.string(), razorpay_signature: z.string() }),
    // When the sale has nothing of its own to answer, the team's id is sent back.
    answer: ({ user, params, body }) => sale.record(user, params.team, body) ?? { id: params.team },
  }),
];
