/*
 * Fills the sandbox's store with its demo world and keeps that world up to date between starts.
 * renewWorld compares the stored marker with the present seeds and day: other seeds lead to a full
 * rebuild through buildWorld, a new day only moves what is dated, and the same day changes
 * nothing. Both paths write the marker inside the transaction that does the work, so the two
 * cannot drift apart.
 */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { indiaDay, minutes, now } from '../clock.ts';
import { clubs } from '../clubs.ts';
import { beginLogs } from '../logs.ts';
import { flyers } from '../services/homeContent.ts';
import { collection, emptyStore, seededId, transaction } from '../store.ts';
import { tournaments } from '../tournaments.ts';
import { seedBookings, seedComingBooking, seedCoupons } from './bookings.ts';
import { seedChats } from './chats.ts';
import { clubId, seedClubs } from './clubs.ts';
import { seedCoins } from './coins.ts';
import { seedDraws } from './draws.ts';
import { seedEventCoupons, seedEvents, seedRegistrations } from './events.ts';
import { seedPosts, seedStories } from './feed.ts';
import { seedMatches } from './matches.ts';
import { moveTournament } from './moveTournament.ts';
import { seedNotifications } from './notifications.ts';
import { personId, seedFavourites, seedPeople } from './people.ts';
import { seedPlans } from './plans.ts';
import { seedTournamentHomes } from './tournamentHomes.ts';
import { seedTournaments } from './tournaments.ts';
import { seedCategoriesToEdit, seedTournamentsToEdit } from './tournamentSetup.ts';

/**
 * Holds one record, 'world': the day and edition last seeded, and the ids of the tournaments
 * seeded then.
 */
const seeded = collection<{ _id: string; day: string; edition: string; tournaments: string[] }>('seeded');

// The seeds as they are written now: a data file from before a change starts anew.
const here = import.meta.dirname;
/**
 * Covers the text of the files in this folder alone, so a change to a module outside it does not
 * cause a rebuild. A subfolder here would make readFileSync throw.
 */
const edition = createHash('sha256')
  .update(
    readdirSync(here)
      .map(name => readFileSync(join(here, name), 'utf8'))
      .join(),
  )
  .digest('hex');

/**
 * The order matters: people and clubs come before what refers to them, and tournaments before
 * their paid entries. The list of tournament ids is read after the last of them is seeded, and the
 * marker is written after emptyStore, which would wipe it.
 */
export function buildWorld() {
  transaction(() => {
    emptyStore();
    seedPeople();
    seedCoins(now());
    seedChats(now());
    seedDates(now());
    seedTournaments(now());
    seedTournamentHomes(now());
    seedDraws(now());
    seedTournamentsToEdit(now());
    seedFavourites();
    seedFlyers();
    seedCoupons();
    seedPlans(now());
    seedBookings(now());
    seedEventCoupons();
    seedRegistrations();
    seedCategoriesToEdit();
    seedPosts(now());
    seedNotifications(now());
    const ids = tournaments.list().map(({ _id }) => _id);
    seeded.put({ _id: 'world', day: indiaDay(now()), edition, tournaments: ids });
    beginLogs();
  });
}

// What people have changed since the last start stays; what has a date follows today's.
export function renewWorld() {
  const last = seeded.get('world');
  // Also taken when there is no marker yet, as in an empty store. A rebuild discards what people
  // have changed.
  if (last?.edition !== edition) return buildWorld();
  const day = indiaDay(now());
  // Both days are midnights, so the result is a whole number: from the 10th to the 13th gives 3. A
  // clock set back gives a negative number, which moves the tournaments back.
  const passed = (Date.parse(day) - Date.parse(last.day)) / (24 * 60 * minutes);
  if (passed === 0) return;
  transaction(() => {
    seedDates(now());
    // Tournaments are moved instead of seeded again, which keeps their entries and results. Those
    // that people made later are not in the list and keep their dates.
    for (const id of last.tournaments) moveTournament(id, passed);
    seeded.put({ ...last, day });
  });
}

/**
 * Shared by the rebuild and the daily renewal, so what it seeds has to bear being seeded again
 * over a store in use.
 */
function seedDates(now: Date) {
  seedClubs(now);
  seedComingBooking(now);
  seedMatches(now);
  seedEvents(now);
  seedStories(now);
}

// For one player only: nobody else finds a flyer in the way.
function seedFlyers() {
  // Reads the club from the store, so seedDates must have run before.
  flyers.put({
    _id: seededId('flyer for the lakeside club'),
    flyer_for: 'facility',
    type: 'image',
    image: 'media:/pictures/banner.svg',
    prop: clubs.get(clubId('Hebbal Lakeside Padel')),
    audience: [personId(2)],
    seenBy: [],
  });
}
