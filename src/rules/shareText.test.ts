import type { Match, MatchSeat } from '../services/matches';
import { shareMatchScoreCard, shareText } from './shareText';

const site = 'https://quillo.example';

const seat = (index: number, firstname: string) => ({ index, user_id: { firstname } }) as MatchSeat;

const match = {
  _id: 'm1',
  booking_date: '2025-10-11',
  start_time: '18:30',
  end_time: '00:00',
  facility: { name: 'Smash Arena' },
  court: { name: 'Court 2' },
  match_type: 'doubles',
  min_rating: 2,
  max_rating: 3.5,
  split_amount: 18750,
  booking_players: [seat(2, 'Dev'), seat(-1, 'Out'), seat(0, 'Asha')],
} as Match;

const coach = { _id: 'c 1', name: 'Ravi', image: 'ravi.png', mobileno: 9000000005, sport_type: [], city: [] };
const event = {
  _id: 'e1',
  tournament_name: 'Monsoon Cup',
  tournament_tag: 'Social',
  start_date: '2024-10-12T13:00:00.000Z',
  end_date: '',
};
const tournament = { ...event, V3: true } as const;
const texts = { event_social_share_message: 'Come and play' };

describe('shareText', () => {
  it('invites to a match with its time, place and players', () =>
    expect(shareText('match', match, { site })).toEqual({
      url: 'https://quillo.example/mm/m1',
      message:
        '*Please join the match 🎾* \n\n 🗓 Sat: Oct 11th, 2025 \n ⏰ 06:30 PM - 12:00 AM \n 📍 Smash Arena \n ⛳ Court 2 \n' +
        ' 🏅 Level: 2.0 - 3.5 \n 💰 Pay for your split: ₹187.5\n\n🎾 Asha \n🎾 Dev \n🎾   \n🎾   \n \n Using the link:',
    }));

  it('says nothing of a share when the owner pays the court', () =>
    expect(shareText('match', { ...match, split_amount: 0 }, { site }).message).toContain('3.5 \n\n🎾 Asha'));

  it.each([
    [
      'the operator’s words for a club event',
      shareText(
        'event',
        { ...event, venue: { name: 'Smash Arena', location_city: 'Pune' } },
        { site, texts },
      ),
      'Come and play happening in Pune at Smash Arena using the below link \nLink:',
    ],
    [
      'our own without them',
      shareText('event', { ...event, venue: { name: 'Smash Arena', location_city: 'Pune' } }, { site }),
      'Join the Monsoon Cup event happening in Pune at Smash Arena using the below link \nLink:',
    ],
    [
      'the operator’s for a tournament',
      shareText('tournament', tournament, { site, texts }),
      'Come and play \nLink:',
    ],
    [
      'our own for any other tag',
      shareText(
        'tournament',
        { ...tournament, tournament_tag: 'Competitive', popup_venue_details: { address: 'MG Road' } },
        { site, texts },
      ),
      'Join the Monsoon Cup tournament happening in MG Road starts from Sat, 12 Oct ,18:30 PM using the below link \nLink:',
    ],
    [
      'where and when a tournament is, whatever the operator says of its tag',
      shareText(
        'tournamentInFull',
        { ...tournament, popup_venue_details: { address: 'MG Road' } },
        { site, texts },
      ),
      'Join the Monsoon Cup tournament happening in MG Road starts from Sat, 12 Oct ,18:30 PM using the below link \nLink:',
    ],
    [
      'a programme at no club',
      shareText(
        'program',
        { _id: 'p1', title: 'Basics', sport_type: 'Padel', coach, start: '', end: '', sessions: [] },
        { site },
      ),
      'Check out the padel coaching program Basics. Register for the course taken by Mr. Ravi \nLink:',
    ],
    [
      'a programme that names no sport',
      shareText('program', { _id: 'p1', title: 'Basics' }, { site }),
      'Check out the coaching program Basics. Register for the course \nLink:',
    ],
  ])('%s', (_, { message }, expected) => expect(message).toBe(expected));

  it.each([
    ['club.png', 'club.png'],
    ['undefined', undefined],
    ['', undefined],
  ])('a club whose picture is %j is shared with %j', (image, picture) =>
    expect(shareText('club', { _id: 'c1', name: 'Smash Arena', image }, { site }).picture).toBe(picture),
  );

  it('encodes ids', () =>
    expect(shareText('coach', coach, { site }).url).toBe('https://quillo.example/ch/c%201'));
});

describe('shareMatchScoreCard', () => {
  const match_score = [
    { score1: '6', score2: '4' },
    { score1: '7', score2: '' },
  ];
  const played: Match = { ...match, match_score, winnerTeam: 'Team 1' };

  it.each([
    [
      'doubles',
      [seat(3, 'Dev'), seat(0, 'Asha'), seat(1, 'Ben'), seat(2, 'Cara')],
      'Asha & Ben 🏆 6,7 \nCara & Dev  4,- ',
    ],
    ['singles', [seat(2, 'Cara'), seat(0, 'Asha')], 'Asha 🏆 6,7 \nCara  4,- '],
  ] as const)('%s', (match_type, players, card) =>
    expect(shareMatchScoreCard({ ...played, match_type, booking_players: [...players] })).toBe(card),
  );
});

test.each([
  ['app', ''],
  ['club', ' players with rating 2.50 - 4.00 can join the match'],
])(
  "a match in an event's list, made by the %s, names its players in their seats' order",
  (source, levels) => {
    const seat = (index: number, firstname: string) => ({ index, user_id: { firstname } });
    const atEvent = {
      _id: 'm1',
      source,
      booking_date: '2030-06-02',
      start_time: '18:30',
      min_rating: 2.5,
      max_rating: 4,
      facility: { name: 'Ace' },
      booking_players: [seat(2, 'Cy'), seat(-1, 'Gone'), seat(0, 'Al'), seat(1, 'Bo')],
    };
    expect(shareText('eventMatch', atEvent as never, { site: 'https://q' }).message).toBe(
      `Join a match to play with Al, Bo and Cy on 02/06/2030 - 06:30 pm at your favourite facility Ace${levels} using the below link \nLink:`,
    );
  },
);

test('a venue is shared with its place on a map', () => {
  expect(shareText('venue', { name: 'Cup', url: 'https://maps/1,2' }, { site: 'https://q' }).url).toBe(
    'https://maps/1,2',
  );
});
