/*
 * Gathers the operations of all the services imported here into one flat list, so that the code
 * which serves the calls needs a single import. Each module brings its own array, and spreading
 * them puts the operations themselves into the list rather than arrays of them. Importing this
 * also runs the top level of each module, such as the reading of the video in homeContent.ts, so
 * an error thrown there stops the whole list from loading.
 */
import { accountOperations } from './accounts.ts';
import { bookingPlayerOperations } from './bookingPlayers.ts';
import { bookingOperations } from './bookings.ts';
import { categoryOperations } from './categories.ts';
import { chatOperations } from './chat.ts';
import { chatGroupOperations } from './chatGroups.ts';
import { chatMessageOperations } from './chatMessages.ts';
import { clubOperations } from './clubs.ts';
import { coachingOperations } from './coaching.ts';
import { configurationOperations } from './configuration.ts';
import { drawOperations } from './draws.ts';
import { eventEntryOperations } from './eventEntries.ts';
import { eventOperations } from './events.ts';
import { feedOperations } from './feed.ts';
import { followOperations } from './follows.ts';
import { geocodingOperations } from './geocoding.ts';
import { homeContentOperations } from './homeContent.ts';
import { matchOperations } from './matches.ts';
import { matchScoreOperations } from './matchScores.ts';
import { matchSeatOperations } from './matchSeats.ts';
import { notificationOperations } from './notifications.ts';
import { pageOperations } from './pages.ts';
import { paymentOperations } from './payments.ts';
import { planOperations } from './plans.ts';
import { planSaleOperations } from './planSales.ts';
import { playerOperations } from './players.ts';
import { postReactionOperations } from './postReactions.ts';
import { profileOperations } from './profiles.ts';
import { storyOperations } from './stories.ts';
import { tableOperations } from './tables.ts';
import { tournamentMatchOperations } from './tournamentMatches.ts';
import { tournamentPlayerOperations } from './tournamentPlayers.ts';
import { tournamentOperations } from './tournaments.ts';
import { tournamentTeamOperations } from './tournamentTeams.ts';
import { tournamentSetupOperations } from './tournamentSetup.ts';

/**
 * A new service needs both an import above and a spread here; the import alone adds no operation.
 * Order is kept: if the first module had three operations, the second module's first would be the
 * fourth. Nothing here compares the calls, so two modules with the same call would both stay in
 * the list.
 */
export const operations = [
  ...accountOperations,
  ...bookingOperations,
  ...bookingPlayerOperations,
  ...categoryOperations,
  ...chatOperations,
  ...chatGroupOperations,
  ...chatMessageOperations,
  ...clubOperations,
  ...coachingOperations,
  ...configurationOperations,
  ...drawOperations,
  ...eventEntryOperations,
  ...eventOperations,
  ...feedOperations,
  ...followOperations,
  ...geocodingOperations,
  ...homeContentOperations,
  ...matchOperations,
  ...matchScoreOperations,
  ...matchSeatOperations,
  ...notificationOperations,
  ...pageOperations,
  ...paymentOperations,
  ...planOperations,
  ...planSaleOperations,
  ...playerOperations,
  ...postReactionOperations,
  ...profileOperations,
  ...storyOperations,
  ...tableOperations,
  ...tournamentMatchOperations,
  ...tournamentOperations,
  ...tournamentPlayerOperations,
  ...tournamentTeamOperations,
  ...tournamentSetupOperations,
];
