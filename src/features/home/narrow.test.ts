import type { Facility } from '../../services/clubs';
import type { CoachProfile } from '../../services/coaching';
import type { Match } from '../../services/matches';
import { clubsOf, coachesOf, matchesOf } from './narrow';

const clubs = ['PADEL', 'All', 'pickleball', undefined].map(sport_type => ({ sport_type }) as Facility);

test('a chosen sport narrows the sections, and a club for all sports shows that one', () => {
  expect(clubsOf(clubs, 'Padel').map(({ sport_type }) => sport_type)).toEqual(['padel', 'padel']);
  expect(clubsOf(clubs, '')).toEqual(clubs);

  const matches = ['padel', 'Pickleball', undefined].map(game => ({ court: { game } }) as Match);
  expect(matchesOf(matches, 'Pickleball')).toEqual([matches[1]]);
  expect(matchesOf(matches, '')).toEqual(matches);

  const coach = { sport_type: ['Padel', 'Pickleball'] } as CoachProfile;
  expect(coachesOf([coach], 'Pickleball')).toEqual([{ sport_type: ['Pickleball'] }]);
  expect(coachesOf([coach], '')).toEqual([coach]);
});
