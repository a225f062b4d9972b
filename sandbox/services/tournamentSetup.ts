/*
 * Creates tournaments and changes them later, with one path for both. The two calls differ in
 * where the earlier record comes from: creation hands save a blank one, an update the stored one.
 * save lays the request over that record, checks the result, and then ties the categories, stores
 * the tournament and brings the referees up to date. This order matters, because the referees are
 * put into the chats of the categories tied just before.
 */
import { createHash } from 'node:crypto';

import { z } from 'zod';

import type { User } from '../../src/services/accounts.ts';
import type { FrontEndConfig } from '../../src/services/configuration.ts';
import type { TournamentFormat } from '../../src/services/events.ts';
import { indiaDay, indiaInstant, indiaTime, minutes } from '../clock.ts';
import { joinChat, leaveChat } from '../categoryChats.ts';
import { clubWith } from '../clubs.ts';
import { without } from '../conversations.ts';
import { ownCategory, ownTournament } from '../draws/rights.ts';
import { operation, refuse } from '../operation.ts';
import { users } from '../people.ts';
import { tellReferees } from '../tournamentNotices.ts';
import { categories, entriesOf, tournaments, tournamentShown, type KeptTournament } from '../tournaments.ts';
import { sports } from '../world/sports.ts';
import { day, retire, time } from './categories.ts';
import { frontEnd } from './configuration.ts';

/**
 * Any text with at least one character that is not white space; the text is not trimmed.
 */
const words = z.string().regex(/\S/);

const popupVenue = z.object({
  name: words.max(60),
  address: words.max(150),
  location: z.object({ lat: z.number().optional(), lon: z.number().optional() }),
  venue_court_count: z.number().int().min(1),
  court_start_time: time,
  court_end_time: time,
});

/**
 * The whole form, required on creation and partial on an update. The venue details are either
 * complete or exactly {}. The strict empty object matters: a loose one would accept a half-filled
 * venue and strip it down to {}. A prize's cash is a string of digits and may be empty.
 */
const setup = z.object({
  sport_name: z.enum(sports),
  tournament_name: words.max(50),
  tournament_description: words,
  venue_type: z.enum(['popup', 'facility']),
  venue_id: z.string(),
  popup_venue_details: popupVenue.or(z.strictObject({})),
  start_date: day,
  start_time: time,
  end_date: day,
  end_time: time,
  last_day_for_registration: day,
  venue_book_status: z.boolean(),
  tournament_mode: z.enum(['public', 'private']),
  tag: z.enum(['Social', 'Competitive']),
  tournament_formate: z.enum(['knockout', 'round robin', 'league', 'NRT', 'group+ko']),
  tournament_organization_by_app: z.boolean(),
  tournament_slots_selection_auto: z.boolean(),
  tournament_category_ids: z.array(z.string()).min(1),
  tournament_banner_img: z.string(),
  tournament_thumbnail_img: z.string(),
  tournament_referee_ids: z.array(z.string()).min(1),
  tournament_reward: z.array(
    z.object({
      rank: z.string().default(''),
      cash: z.string().regex(/^\d*$/),
      quillo_coins: z.string().default(''),
      others: z.string().default(''),
    }),
  ),
  contact_details: z.object({ name: words, email: words, phone: words }),
  slot_time_in_min: z.coerce.number().int().min(15),
});

/**
 * Everything is optional here, so the checks below must cope with a field that was not sent.
 */
type Setup = Partial<z.infer<typeof setup>>;

const config: FrontEndConfig = frontEnd;
/**
 * These are the short forms used in the configuration's keys. NRT has none, because isOffered
 * deals with it separately.
 */
const switches = { 'round robin': 'RR', knockout: 'KO', 'group+ko': 'GKO', league: 'LEAGUE' } as const;

/**
 * Spaces in the listed numbers are ignored, so '123 45' matches 12345. Without a list nobody is on
 * it.
 */
const isOnList = ({ mobileno }: User, numbers: string[] = []) =>
  numbers.some(number => number.replaceAll(' ', '') === String(mobileno));

/**
 * NRT needs both its switch and a place on the list. For the other formats one of the two entries
 * is enough. The switches are strings, so they are compared with the word 'false'.
 */
function isOffered(format: TournamentFormat, user: User) {
  if (format === 'NRT') {
    return (
      config.create_event_format_NRT_option_disabled === 'false' &&
      isOnList(user, config.whitelistedNumbersNRT)
    );
  }
  // For 'round robin' this is create_event_format_RR. as const keeps the exact text in the type,
  // so the keys built from it are checked against the configuration.
  const name = `create_event_format_${switches[format]}` as const;
  return (
    config[`${name}_option_disabled`] === 'false' || Boolean(config[`${name}_enabled_to_whitelisted_users`])
  );
}

/**
 * It looks at what was sent and not at the stored tournament, so raising no venue, prize or
 * referee passes. A missing court count becomes NaN, which is not greater than any limit.
 */
function checkLimits({ popup_venue_details: venue, tournament_reward, tournament_referee_ids }: Setup) {
  const { max_court_count, max_reward } = frontEnd;
  if (Number(venue?.venue_court_count) > max_court_count)
    refuse(400, `A venue can have ${max_court_count} courts at most.`);
  if (tournament_reward?.some(({ cash }) => Number(cash) > max_reward))
    refuse(400, `A prize can be ${max_reward} at most.`);
  if (tournament_referee_ids?.some(id => !users.get(id))) refuse(404, 'There is no such referee.');
}

/**
 * An unchanged format returns at once, so a tournament can still be edited after its format has
 * been closed to new ones.
 */
function checkFormat(before: KeptTournament, format: TournamentFormat, user: User) {
  if (format === before.tournament_formate) return;
  if (!isOffered(format, user)) refuse(403, 'This format is not open to you.', 'FORBIDDEN');
  if (categories.list({ tournament_id: before._id }).flatMap(entriesOf).length > 0) {
    refuse(409, 'The format can not be changed once players have registered.');
  }
}

// A date that comes alone keeps its time, and a time its date.
function moved(instant: string, date?: string, at?: string) {
  // Creation sends both the day and the time, so the stored instant is not read then.
  if (!date && !at) return instant;
  // An event on 10 May at 18:00 that gets only the date 12 May moves to 12 May at 18:00, Indian
  // time.
  return indiaInstant(date ?? indiaDay(new Date(instant)), at ?? indiaTime(new Date(instant))).toISOString();
}

/**
 * ids is the complete list wanted, not an addition. Categories left out of it are retired and set
 * free, and they are put under the user's id so that they still have an owner without a
 * tournament.
 */
function tie(tournament_id: string, ids: string[], user: User) {
  for (const left of categories.list({ tournament_id }).filter(({ _id }) => !ids.includes(_id))) {
    retire(left);
    categories.change(left._id, { tournament_id: '', user_id: user._id });
  }
  // map runs to its end before the loop starts, so a category that is not the user's refuses
  // before any of the wanted ones is tied.
  for (const wanted of ids.map(id => ownCategory(user, id))) {
    // A category may be free or already tied here, so sending the same list again is fine.
    if (![tournament_id, ''].includes(wanted.tournament_id))
      refuse(409, 'This category belongs to another tournament.');
    categories.change(wanted._id, { tournament_id });
  }
}

function save(before: KeptTournament, asked: Setup, user: User) {
  const {
    start_time,
    end_time,
    last_day_for_registration: lastDay,
    tournament_category_ids,
    ...fields
  } = asked;
  const start_date = moved(before.start_date, fields.start_date, start_time);
  const lastMinute = new Date(Date.parse(start_date) - minutes);
  // The last day is kept as an instant, with the time of day just before the start. If the start
  // moves and no last day is sent, the day stays and its time follows the new start.
  const closes = moved(before.last_day_for_registration ?? start_date, lastDay, indiaTime(lastMinute));
  // The order of the spreads counts: fields holds bare days, and the full instants below must
  // overwrite them. They are ISO strings in UTC, so comparing them as text compares the times.
  const after: KeptTournament = {
    ...before,
    ...fields,
    ...(fields.tag && { tournament_tag: fields.tag === 'Social' ? 'Social' : 'Competitions' }),
    // What starts at 00:00 closes on the day before.
    last_day_for_registration: closes < start_date ? closes : lastMinute.toISOString(),
    start_date,
    end_date: moved(before.end_date, fields.end_date, end_time),
  };
  checkLimits(asked);
  if (fields.tournament_formate) checkFormat(before, fields.tournament_formate, user);
  // The merged record is tested, so a change of the venue type alone is still held against the
  // stored venue.
  if (after.venue_type === 'facility') clubWith(after.venue_id ?? '');
  else if (!after.popup_venue_details?.name) refuse(400, 'A tournament needs a venue.');
  if (after.end_date <= after.start_date) refuse(400, 'A tournament must end after it starts.');
  // The day of the start itself is allowed.
  if (lastDay && lastDay > indiaDay(new Date(after.start_date))) {
    refuse(400, 'The last day for registration can not be after the start.');
  }
  // The writing begins here, after the checks above. An update without a category list leaves the
  // ties alone.
  if (tournament_category_ids) tie(after._id, tournament_category_ids, user);
  tournaments.put(after);
  changeReferees(after, before.tournament_referee_ids);
  return tournamentShown(after);
}

function changeReferees(tournament: KeptTournament, before: string[] = []) {
  const { _id: tournament_id, tournament_referee_ids: after = [] } = tournament;
  // From [a, b] to [b, c], c is coming and a is going, while b is left untouched. On creation the
  // earlier list is empty and all are coming.
  const [coming, going] = [without(after, before), without(before, after)];
  for (const category of categories.list({ tournament_id })) {
    if (coming.length > 0) joinChat(category, coming);
    if (going.length > 0) leaveChat(category, going);
  }
  // The notices get both full lists and not the differences.
  tellReferees(tournament, [before, after]);
}

export const tournamentSetupOperations = [
  operation({
    call: 'POST main tournament-v2/create',
    status: 201,
    body: setup,
    // The user's id is part of the hash, so two organisers who send the same form get two
    // tournaments.
    answer({ user, body, now }) {
      // Its id comes from the request, so the same one again finds the tournament made first.
      const _id = createHash('sha256')
        .update(JSON.stringify([user._id, body]))
        .digest('hex')
        .slice(0, 24);
      const made = tournaments.get(_id);
      // It answers before the checks below, so repeating a request still works once creation is
      // closed or the start date has passed.
      if (made) return tournamentShown(made);
      if (
        config.create_event_button_disabled !== 'false' &&
        !isOnList(user, config.whitelistedNumbersforUGT)
      ) {
        refuse(403, 'You can not create tournaments.', 'FORBIDDEN');
      }
      if (body.start_date < indiaDay(now)) refuse(400, 'The start date has passed.');
      // The blank record has no format, so checkFormat tests the chosen one as a new choice.
      return save({ _id, user_id: user._id, tournament_name: '', start_date: '', end_date: '' }, body, user);
    },
  }),
  operation({
    call: 'PATCH main tournament-v2/update-tournament/:tournament',
    body: setup.partial(),
    answer: ({ user, params, body }) => save(ownTournament(user, params.tournament), body, user),
  }),
];
