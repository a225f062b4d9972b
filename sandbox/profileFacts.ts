// What a profile tells of a player, a coach or a club: all of it is counted from the records when somebody asks.
import type { User } from '../src/services/accounts.ts';
import type { Facility } from '../src/services/clubs.ts';
import type { Match } from '../src/services/matches.ts';
import type { FacilitySocialProfile, SocialProfile } from '../src/services/profiles.ts';
import { daysLater, minutes } from './clock.ts';
import { clubs, clubWith, courts } from './clubs.ts';
import { paidMatches } from './matches.ts';
import { fullName, personOf } from './people.ts';
import { favourites } from './services/clubs.ts';
import { collection } from './store.ts';
import { coaches, programs } from './world/coaching.ts';

const views = collection<{ _id: string; player: string }>('profileViews', 'player');

// Each visitor counts once.
export function countView(player: string, viewer: string) {
  // The id is made of both people, so a second visit overwrites the first instead of adding to the
  // count. A look at one's own profile leaves no record.
  if (player !== viewer) views.put({ _id: `${player} ${viewer}`, player });
}

// The service has its own words for nothing.
export const personFacts = (user: User) => ({
  name: fullName(user),
  photo: user.profile_url ?? 'null',
  bio: user.bio || 'Not Yet Updated',
  roles: user.roles,
  current_city: user.current_city ?? 'null',
  rating: user.skill_level_new,
});

/**
 * Places 0 to 3 are the four on court; anyone with another index takes no part in the figures. A
 * match without players gives an empty list.
 */
const onCourt = ({ booking_players = [] }: Match) =>
  booking_players.filter(({ index }) => index >= 0 && index < 4);

const playersOf = (match: Match) => onCourt(match).map(({ user_id }) => user_id._id);

/**
 * Places 0 and 1 are Team 1, 2 and 3 are Team 2. With "Team 2" as the winner the players at 2 and
 * 3 are returned; without a winner nobody is.
 */
const winnersOf = (match: Match) =>
  onCourt(match)
    .filter(({ index }) => match.winnerTeam === (index < 2 ? 'Team 1' : 'Team 2'))
    .map(({ user_id }) => user_id._id);

// How often each stands there, the most frequent first.
const tally = (ids: string[]) =>
  [...new Set(ids)]
    .map(id => ({ id, times: ids.filter(other => other === id).length }))
    .sort((one, other) => other.times - one.times);

/**
 * A match whose court is not filled in counts for no sport, so the figures by sport can add up to
 * less than the wins in total.
 */
const countIn = (sport: string, matches: Match[]) =>
  matches.filter(({ court }) => court?.game === sport).length;

// A match counts once its score is approved. The rank goes by wins.
export function playerFacts(user: User, now: Date): SocialProfile['metadata'] {
  // Taken for all players, not just this one, because the ranking below needs everybody's wins.
  const approved = paidMatches().played.filter(({ match_score_approved }) => match_score_approved);
  const played = approved.filter(match => playersOf(match).includes(user._id));
  const won = played.filter(match => winnersOf(match).includes(user._id));
  // A match that began exactly ten days ago is no longer recent.
  const isRecent = ({ startTimestamp }: Match) => startTimestamp > daysLater(now, -10).getTime();
  // Those with strictly more wins. If others have 5, 4 and 3 wins and this player has 3, two are
  // ahead and the rank is 3; equal wins share a rank.
  const ahead = tally(approved.flatMap(winnersOf)).filter(({ times }) => times > won.length);
  // The two `&&` stand for "nothing yet": without a match the percentage is 0 instead of 0 divided
  // by 0, and without a win the ranking is 0, not a last place. The coach's part is spread in at
  // the end and adds no fields for somebody who is no coach.
  return {
    ...personFacts(user),
    gamematches: { padel: countIn('padel', played), pickleball: countIn('pickleball', played) },
    match_results: { win: won.length },
    winpercentage: played.length && (won.length / played.length) * 100,
    last_ten_daya: {
      padel_matches: countIn('padel', played.filter(isRecent)),
      pickleball_matches: countIn('pickleball', played.filter(isRecent)),
      padel_matches_win: countIn('padel', won.filter(isRecent)),
      pickleball_matches_win: countIn('pickleball', won.filter(isRecent)),
    },
    profile_views: views.count({ player: user._id }),
    ranking: won.length && ahead.length + 1,
    people_play_with: tally(played.flatMap(playersOf))
      .filter(({ id }) => id !== user._id)
      .slice(0, 10)
      .map(({ id }) => personOf(id)),
    // A club that is gone leaves an empty entry.
    fav_clubs: favourites
      .list({ user_id: user._id })
      .map(({ facility_id }) => clubs.get(facility_id) as Facility),
    ...coachFacts(user, now),
  };
}

const week = 7 * 24 * 60 * minutes;

// A programme meets twice a week.
function coachFacts({ mobileno }: User, now: Date) {
  // A coach's record and a user's account are tied by nothing but the mobile number, so a changed
  // number on one side parts them.
  const coach = coaches().find(coach => coach.mobileno === mobileno);
  if (!coach) return undefined;
  const own = programs(now).filter(program => program.coach?._id === coach._id);
  const sessions = own.flatMap(({ start = '', end = '' }) => {
    // Two for each week between start and end: 28 days give 8. Parts are cut off, so 10 days give
    // 2.857 and thus 2 sessions. A missing date makes the length NaN, which gives an empty list.
    const length = ((Date.parse(end) - Date.parse(start)) / week) * 2;
    // Sessions lie half a week apart, counted from the start: the second comes 3.5 days after the
    // first.
    return Array.from({ length }, (_, at) => Date.parse(start) + (at * week) / 2);
  });
  // A session that begins at this very moment is still upcoming, and the rest is found by
  // subtraction so that both parts add up.
  const past = sessions.filter(time => time < now.getTime()).length;
  return {
    sessions: { past, upcoming: sessions.length - past },
    coaching_facilities: [(coach.venues ?? []).map(({ _id }) => clubWith(_id))],
    programs: own,
  };
}

// Each court with the first slot of its day.
export function clubFacts(clubId: string, now: Date): FacilitySocialProfile['metadata'] {
  const facility = clubWith(clubId);
  const owned = courts.list({ facility_id: clubId });
  const start_time = facility.start ?? '00:00';
  // The date is there only to do sums with a time of day, and the Z keeps the machine's own time
  // zone out. From "06:00" a slot of 30 minutes ends at "06:30"; from "23:45" it ends at "00:15".
  const end = Date.parse(`2000-01-01T${start_time}Z`) + Number(facility.slot_size) * minutes;
  const end_time = new Date(end).toISOString().slice(11, 16);
  return {
    name: facility.name,
    court_count: owned.length,
    courts: owned.map(({ _id, name, type, game, prices }) => {
      // The price is the second value of the court's first price entry, and undefined for a court
      // without prices. Every court gets the club's opening slot.
      return { _id, name, type, game, slot_price: prices[0]?.[1], start_time, end_time };
    }),
    coach: coaches().filter(({ venues }) => venues?.some(({ _id }) => _id === clubId)),
    coaching_programs: programs(now).filter(program => program.facility?._id === clubId),
    facility,
  };
}
