// What an organiser does to the teams that have entered: their seats, their seeds, a message.
import { z } from 'zod';

import { joinChat, leaveChat } from '../categoryChats.ts';
import { isDrawn } from '../draws/records.ts';
import { categoryWith, ownTeam, ownTournament } from '../draws/rights.ts';
import { megabyte, UploadedFile } from '../media.ts';
import { operation, refuse } from '../operation.ts';
import { users } from '../people.ts';
import { nextMatchOf, tellAdded, tellOfTournament, tellTakenOut } from '../tournamentNotices.ts';
import { isSingle, named, playsIn, teams, tournamentWith } from '../tournaments.ts';
import { takeOut } from './tournamentTeams.ts';

// It is no longer the team that was bought: the same choice again would be a new entry.
const seat = (teamId: string, players_ids: string[]) =>
  teams.change(teamId, { players_ids, choice: undefined });

/**
 * The content decides, not the file name or the declared type. Five bytes are read, so a file
 * shorter than that cannot match, and the rest of the file is not looked at.
 */
const pdf = z.custom<UploadedFile>(
  file => file instanceof UploadedFile && new TextDecoder().decode(file.bytes.subarray(0, 5)) === '%PDF-',
  'Please choose a PDF.',
);

export const tournamentPlayerOperations = [
  // The seat stays paid for.
  operation({
    call: 'DELETE main tournament-v2/delete-player-from-team',
    query: z.object({ registration_id: z.string(), user_id: z.string() }),
    // Leaving one of two players in place keeps the registration, whereas taking out the last one
    // ends it.
    answer({ user, query }) {
      const team = ownTeam(user, query.registration_id);
      if (!team.players_ids.includes(query.user_id)) refuse(404, 'This player is not in the team.');
      const others = team.players_ids.filter(id => id !== query.user_id);
      // From [a, b], removing a leaves [b] and the team stays. Removing b after that leaves [],
      // and takeOut does the rest, including the chat, the notice and any refund.
      if (others.length === 0) takeOut(team);
      else {
        // This branch does by hand what takeOut does for a whole team: the player leaves the chat
        // and is told.
        seat(team._id, others);
        leaveChat(categoryWith({ _id: team.category_id }), [query.user_id]);
        tellTakenOut(query.user_id, tournamentWith(team.tournament_id));
      }
      return { id: team._id };
    },
  }),
  operation({
    call: 'PATCH main tournament-v2/update-registration-team',
    body: z.object({ id: z.string(), player_id: z.string() }),
    // All the refusals come before seat, so a refused request leaves the team unchanged.
    answer({ user, body: { id, player_id } }) {
      const { category_id, tournament_id, players_ids } = ownTeam(user, id);
      const category = categoryWith({ _id: category_id });
      if (!users.get(player_id)) refuse(404, 'There is no such player.');
      // This also catches a player who already sits in this very team, because playsIn looks at
      // the whole category.
      if (playsIn(category_id, player_id))
        refuse(409, `${named(player_id).fullName} is already in this category.`);
      // Only a pair with one free seat can be filled. In singles a team of one is already full.
      if (players_ids.length > 1 || isSingle(category)) refuse(409, 'This team is complete.');
      seat(id, [...players_ids, player_id]);
      joinChat(category, [player_id]);
      // Someone who joins a team may already have a match ahead, so the next one goes along with
      // the notice.
      tellAdded(player_id, tournamentWith(tournament_id), { matches: nextMatchOf(category_id, id) });
      return { id };
    },
  }),
  // A seed that is left out stays as it is, null takes it away.
  operation({
    call: 'PATCH main tournament-v2/add-seeding',
    body: z.array(z.object({ _id: z.string(), seeding: z.number().int().min(0).nullish() })),
    // The answer counts the rows sent, not the seeds changed: a list with seeds 1, null and one
    // left out gives 3, though two teams were written. A seed of 0 is accepted.
    answer({ user, body }) {
      for (const { _id, seeding } of body) {
        if (isDrawn(ownTeam(user, _id).category_id)) refuse(409, 'Seeds can not be changed after the draw.');
        if (seeding !== undefined) teams.change(_id, { seeding });
      }
      return { seeded: body.length };
    },
  }),
  // E-mails go nowhere here, and the file would travel with them.
  operation({
    call: 'POST main matches/notify-players-matches',
    status: 201,
    largest: 20 * megabyte,
    body: z.object({
      attachments: pdf.optional(),
      title: z.string().min(1),
      description: z.string().min(1),
      category_id: z.string(),
      type: z.enum(['PN', 'EMAIL', 'ALL']).default('PN'),
      'registration_ids[]': z.union([z.string(), z.array(z.string())]).default([]),
    }),
    // A form with one team sends a plain string and one with several sends a list. Wrapping and
    // flattening gives a list in both cases, and the Set keeps a team named twice from being told
    // twice.
    answer({ user, body: { title, description, category_id, type, 'registration_ids[]': ids } }) {
      const tournament = ownTournament(user, categoryWith({ _id: category_id }).tournament_id);
      // The search asks for the category and the state as well, so a dropped team or one from
      // elsewhere refuses the whole request before anybody is told.
      const players = [...new Set([ids].flat())].flatMap(
        _id =>
          teams.find({ _id, category_id, state: 'entered' })?.players_ids ??
          refuse(404, 'There is no such team in this category.'),
      );
      // This is where a request without any registration ids ends, since they default to an empty
      // list.
      if (players.length === 0) refuse(400, 'Please select at least one team.');
      // PN and ALL both lead to notices. The answer counts players and not teams, so two full
      // pairs give 4.
      if (type !== 'EMAIL') players.forEach(id => tellOfTournament(id, tournament, { title, description }));
      return {
        message: `Notification sent to ${players.length} ${players.length > 1 ? 'players' : 'player'}`,
      };
    },
  }),
];
