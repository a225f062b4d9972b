import type { Match } from '../../services/matches';
import { countersOf, resultsOf } from './player/figures';
import { tabsOf, tabWith } from './player/tabs';
import { clubIn, matchesIn, playerIn, type ClubFacts, type PlayerFacts } from './sport';
import { bioText } from './words';

test.each([
  ['<p>Left&nbsp;side &amp; <b>lobs</b></p>', 'Left side & lobs'],
  ['I <3 padel', 'I <3 padel'],
  ['Not Yet Updated', ''],
  ['null', ''],
  [7, ''],
])('the bio %j reads %j', (bio, text) => expect(bioText(bio)).toBe(text));

const padel = { sport_type: 'padel', rating: 4 };
const pickleball = { sport_type: 'pickleball', rating: 2 };
const player = {
  rating: [padel, pickleball],
  gamematches: { pickleball: 5 },
  match_results: { win: 3 },
  last_ten_daya: { padel_matches: 1, pickleball_matches: '2', pickleball_matches_win: 1 },
  fav_clubs: [padel, pickleball, { sport_type: 'all' }],
  people_play_with: [
    { _id: 'both', skill_level_new: [pickleball, padel] },
    { _id: 'other', skill_level_new: [pickleball] },
    { _id: 'none' },
  ],
} as unknown as PlayerFacts;

test('a sport narrows ratings, clubs, co-players and the matches played, but no wins', () => {
  const narrowed = playerIn('padel', player);
  expect(narrowed).toMatchObject({
    rating: [padel],
    fav_clubs: [padel, { sport_type: 'all' }],
    people_play_with: [{ _id: 'both', skill_level_new: [padel] }],
  });
  expect(resultsOf(narrowed)).toMatchObject([
    { played: 0, won: 3 },
    { played: 3, won: 1 },
  ]);
  expect(resultsOf(playerIn('', player))[0]?.played).toBe(5);
});

test('a sport narrows the courts, coaches and programmes of a club, however it is written there', () => {
  const club = {
    courts: [{ game: 'Padel' }, { game: 'pickleball' }, {}],
    coach: [{ sport_type: ['Pickleball', 'PADEL'] }, { sport_type: ['Pickleball'] }, {}],
    coaching_programs: [{ sport_type: 'Pickleball' }],
  } as ClubFacts;
  const { courts, coach, coaching_programs } = clubIn('padel', club);
  expect([courts, coach, coaching_programs]).toEqual([[club.courts?.[0]], [club.coach?.[0]], []]);
});

test.each([
  ['', true, ['open', 'private', 'untold']],
  ['', false, ['open']],
  ['padel', true, ['private']],
  ['padel', false, []],
])('with the sport %j, own: %s, the matches are %j', (sport, isUser, ids) => {
  const matches = [
    { _id: 'open', match_mode: 'public', court: { game: 'pickleball' } },
    { _id: 'private', match_mode: 'private', court: { game: 'padel' } },
    { _id: 'untold' },
  ] as Match[];
  expect(matchesIn(sport, matches, { isUser }).map(({ _id }) => _id)).toEqual(ids);
});

test.each([
  [undefined, '0 Matches, 0 Followers,  Following'],
  [{ profile_views: 0, ranking: 41 }, '0 Matches, 0 Followers,  Following, 41 Zelfa Rank'],
  [{ gamematches: { padel: 3 }, profile_views: 9 }, '3 Matches, 0 Followers,  Following, 9 Views'],
])('the counters of %j', (metadata, text) => {
  const counters = countersOf('a', { id: 'a', metadata });
  expect(counters.map(({ count = '', label }) => `${count} ${label}`).join(', ')).toBe(text);
});

test.each([
  ['3', { isOwn: true, hasPosts: false }, 'My Bookings'],
  [3, { isOwn: false, hasPosts: true }, 'Details'],
  [2, { isOwn: true, hasPosts: false }, 'Details'],
])('the tab %j of a profile with %j is %s', (number, view, title) =>
  expect(tabWith(number, tabsOf(view))).toBe(title),
);
