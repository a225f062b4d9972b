// Whom an organiser finds, invites, puts into a category and takes out again.
import { z } from 'zod';

import { joinChat, leaveChat } from '../categoryChats.ts';
import { refuseIfDrawn } from '../draws/records.ts';
import { categoryWith, ownTeam, ownTournament } from '../draws/rights.ts';
import { refund } from '../ledger.ts';
import { operation, refuse } from '../operation.ts';
import { allPlayers, users, userWith } from '../people.ts';
import { tellAdded, tellTakenOut } from '../tournamentNotices.ts';
import {
  entriesOf,
  isSingle,
  named,
  playsIn,
  teams,
  teamsIn,
  tournaments,
  tournamentWith,
  type KeptCategory,
  type KeptTeam,
} from '../tournaments.ts';
import { pageOfPlayers, paging } from './events.ts';
import { notify } from './notifications.ts';
import { distanceOf } from './players.ts';

// Pairs are made in the order of the ids.
function teamsOf(ids: string[], category: KeptCategory) {
  // Nothing is written in this function, so its caller can rely on a refusal leaving no half-added
  // group behind. The caller's order of ids decides who plays with whom.
  if (new Set(ids).size < ids.length) refuse(400, 'A player can be added only once.');
  for (const id of ids) {
    if (!users.get(id)) refuse(404, 'There is no such player.');
    if (playsIn(category._id, id)) refuse(409, `${named(id).fullName} is already in this category.`);
  }
  const size = isSingle(category) ? 1 : 2;
  // With a size of 1 the remainder is 0, so only pairs can fail here.
  if (ids.length % size > 0) refuse(400, 'Please select an even number of players.');

  // Room is counted in teams, not players. With a maximum of 8 and 6 entries there is room for 2,
  // so four players fit as two pairs and six do not. A category without a maximum has endless
  // room.
  const room = Number(category.max_registration ?? Infinity) - entriesOf(category).length;
  if (ids.length / size > room) {
    refuse(409, room > 0 ? `This category has room for only ${room} more.` : 'This category is full.');
  }
  // [a, b, c, d] becomes [[a, b], [c, d]] for pairs and four teams of one for singles.
  return Array.from({ length: ids.length / size }, (_, at) => ids.slice(at * size, (at + 1) * size));
}

// Its place is free again, and what it has paid goes back.
export function takeOut(team: KeptTeam) {
  // This comes first, because after the draw nothing of what follows may happen.
  refuseIfDrawn(team.category_id);
  // The team is marked and not deleted, so its record with players and price remains.
  teams.change(team._id, { state: 'dropped' });
  leaveChat(categoryWith({ _id: team.category_id }), team.players_ids);
  // A team put in by the organiser has no payment, and there is nothing to give back.
  if (team.payment_id) refund(team.payment_id, team.price.payable);
  team.players_ids.forEach(id => tellTakenOut(id, tournamentWith(team.tournament_id)));
}

export const tournamentTeamOperations = [
  // By name or by a whole number. With a place, the nearest first.
  operation({
    call: 'GET main tournament-v2/player-list',
    query: paging.extend({
      keyword: z.string().default(''),
      gender: z.string().optional(),
      lat: z.coerce.number().optional(),
      lon: z.coerce.number().optional(),
    }),
    // Without a place, or for a player whose distance is unknown, 20_000 stands in. If all have
    // the same distance the sort changes nothing, because it is stable, and the order of
    // allPlayers remains.
    answer({ query: { keyword, gender, lat, lon, ...page } }) {
      const players = allPlayers()
        .filter(player => !gender || player.gender === gender)
        .map(player => ({ ...player, distance: distanceOf(player._id, lat, lon) ?? 20_000 }))
        .sort((one, other) => one.distance - other.distance);
      // Spaces and signs go and the last ten digits stay, so a number of twelve digits with its
      // country code loses the first two.
      const number = keyword.replace(/\D/g, '').slice(-10);
      const called = players.filter(({ mobileno }) => String(mobileno) === number);
      // Those found by number are passed on with an empty keyword, as searching them by the typed
      // digits again could lose them. If no number matches in full, the keyword is searched for as
      // usual.
      return called.length > 0 ? pageOfPlayers(called, '', page) : pageOfPlayers(players, keyword, page);
    },
  }),
  operation({
    call: 'GET main tournament-v2/get-registration-of-player',
    query: z.object({ categoryId: z.string(), tournamentId: z.string() }),
    // The list has one item per team, and the team's id is repeated on each of its players as
    // registeration_id. That spelling is part of the answer.
    answer: ({ query }) => ({
      registrationOfPlayer: teamsIn(
        categoryWith({ _id: query.categoryId, tournament_id: query.tournamentId })._id,
      ).map(team => ({
        seeding: team.seeding ?? null,
        players_details: team.players_ids.map(named).map(({ _id, fullName, profile_url }) => ({
          _id,
          full_name: fullName,
          profile_url,
          registeration_id: team._id,
        })),
      })),
    }),
  }),
  operation({
    call: 'POST main tournament-v2/add-player-to-tournament-notification',
    status: 201,
    body: z.object({
      tournament_id: z.string(),
      category_id: z.string(),
      registration_type: z.enum(['team', 'individual']),
      user_ids: z.array(z.string()).min(1, 'Please select a player.'),
    }),
    // All that can refuse runs before the first team is added: ownership, the draw, the type of
    // registration, and then the checks in teamsOf, which is evaluated once before the loop body.
    answer({ user, body: { tournament_id, category_id, registration_type, user_ids } }) {
      const tournament = ownTournament(user, tournament_id);
      const category = categoryWith({ _id: category_id, tournament_id });
      refuseIfDrawn(category_id);
      // Two yes-or-no answers are compared, so the refusal covers both mistakes: individuals for a
      // category of pairs, and teams for one played alone.
      if (isSingle(category) !== (registration_type === 'individual')) {
        refuse(
          400,
          isSingle(category) ? 'This category is played alone.' : 'This category is played in pairs.',
        );
      }
      // The organiser's additions cost nothing, and no payment_id is set, so takeOut will not try
      // to refund them.
      const price = { fee: 0, discount: 0, payable: 0 };
      // The first player of each team becomes its user_id, which for a pair is the one who comes
      // first in user_ids.
      for (const players_ids of teamsOf(user_ids, category)) {
        teams.add({
          tournament_id,
          category_id,
          players_ids,
          user_id: players_ids[0]!,
          state: 'entered',
          price,
        });
      }
      joinChat(category, user_ids);
      user_ids.forEach(id => tellAdded(id, tournament));
      return { added: user_ids.length };
    },
  }),
  operation({
    call: 'DELETE main tournament-v2/delete-user-tournament-registration/:team',
    // ownTeam settles the right to do this, and takeOut settles whether it is still possible.
    answer({ user, params }) {
      const team = ownTeam(user, params.team);
      takeOut(team);
      return { id: team._id };
    },
  }),
  // The request names no tournament, so neither can the notice.
  operation({
    call: 'POST main tournament-v2/invite-players-to-tournament',
    status: 201,
    body: z.object({ mobileNumbers: z.array(z.string().regex(/^\d+$/, 'This is no phone number.')).min(1) }),
    // Having one tournament, whichever it is, makes the user an organiser here.
    answer({ user, body }) {
      if (!tournaments.find({ user_id: user._id }))
        refuse(403, 'Only organizers can invite players.', 'FORBIDDEN');
      // A number typed twice is invited once. The match is on the text, so two spellings of one
      // number count as two.
      const numbers = [...new Set(body.mobileNumbers)];
      // Numbers that belong to no player are skipped without an error. They still count in
      // invited, so the answer does not tell which numbers are known.
      for (const { _id } of numbers.flatMap(number => userWith(number) ?? [])) {
        notify(_id, {
          type: 'In App',
          title: 'Tournament invitation',
          description: `${named(user._id).fullName} invites you to play in a tournament.`,
          from: user._id,
        });
      }
      return { invited: numbers.length };
    },
  }),
];
