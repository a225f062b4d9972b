/*
 * Pins the edges of what a tournament's card tells: the sums at which the badge changes, when
 * prizes are held back and how the place is worded.
 */
import type { Tournament, TournamentReward } from '../../services/events';
import { badgeOf, prizesOf, tournamentPlace } from './tournamentView';

// 400000 and 100000 add up to the lowest sum for grey, and words count as 0.
test.each([
  [['1000001'], 'top'],
  [['1000000'], 'grey'],
  [['400000', '100000'], 'grey'],
  [['499999'], 'pink'],
  [['100000'], 'blue'],
  [['99999', 'a racket'], 'green'],
  [['a racket'], 'red'],
])('prizes of %j earn the %s badge', (prizes, badge) => expect(badgeOf(prizes)).toBe(badge));

test('a pool in which one place has no cash is not told', () => {
  const told = (...all: string[]) => prizesOf(all.map(cash => ({ cash }) as TournamentReward));
  expect([told('3000', '2000'), told('3000', '0'), told('', '1')]).toEqual([['3000', '2000'], [], []]);
});

// The venue comes once as an object and once as a list.
test.each([
  [
    { venue_type: 'popup', popup_venue_details: { name: 'school' }, venue_details: { address: '1 Road' } },
    'School · 1 Road',
  ],
  [
    { venue_type: 'facility', popup_venue_details: {}, venue_details: [{ name: 'Ace', city: 'Pune' }] },
    'Ace · Pune',
  ],
])('%j is played at %s', (tournament, place) =>
  expect(tournamentPlace(tournament as Tournament)).toBe(place),
);
