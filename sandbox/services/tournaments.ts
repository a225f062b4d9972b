import { z } from 'zod';

import { closedByDraw, isDrawn } from '../draws/records.ts';
import { priceAfter } from '../entryPrices.ts';
import { entrySale, orderFor, partnerHasEntered, stands } from '../entrySale.ts';
import { byStart, hasEnded, isPastLastDay } from '../events.ts';
import { operation, refuse } from '../operation.ts';
import { users } from '../people.ts';
import {
  categories,
  categoriesShown,
  feeOf,
  isEligible,
  isSingle,
  playsIn,
  teams,
  tournaments,
  tournamentShown,
  tournamentWith,
  type KeptTeam,
} from '../tournaments.ts';

const sale = entrySale<KeptTeam>({
  purpose: 'tournament',
  rows: teams,
  isClosed: ({ tournament_id }) => isPastLastDay(tournamentWith(tournament_id)),
  obstacle({ category_id, user_id, players_ids }) {
    // A payment that comes late may find the category removed or changed.
    const category = categories.get(category_id);
    if (!category || isSingle(category) !== (players_ids.length === 1)) return 'There is no such category.';
    if (isDrawn(category_id)) return closedByDraw;
    if (playsIn(category_id, user_id)) return 'You have already registered in this category.';
    if (players_ids.some(id => playsIn(category_id, id))) return partnerHasEntered;
    const others = teams
      .list({ category_id })
      .filter(team => team.state === 'entered' || (stands(team) && team.user_id !== user_id));
    if (others.length >= (category.max_registration ?? Infinity)) return 'This category is full.';
  },
});

export const tournamentOperations = [
  operation({
    call: 'GET main tournament-v2/:tournament',
    answer({ user, params }) {
      const tournament = tournamentWith(params.tournament);
      const others = tournaments
        .list({ tournament_mode: 'public' })
        .filter(other => other._id !== tournament._id && !hasEnded(other));
      return {
        tournament_details: [
          { ...tournamentShown(tournament), category_details: categoriesShown(tournament, user) },
        ],
        isOrgainser: tournament.user_id === user._id,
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
        const category =
          categories.find({ _id: category_id, tournament_id }) ?? refuse(404, 'There is no such category.');
        const isAlone = isSingle(category);
        if (players_ids[0] !== user._id) refuse(403, 'You can only register yourself.', 'FORBIDDEN');
        if (players_ids[1] === user._id) refuse(400, 'You can not be your own partner.');
        if (players_ids.length !== (isAlone ? 1 : 2)) {
          refuse(400, isAlone ? 'This category is played alone.' : 'This category needs a partner.');
        }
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
    answer: ({ user, params, body }) => sale.record(user, params.team, body) ?? { id: params.team },
  }),
];
