import type { Tournament, TournamentFormat } from '../../../services/events';
import type { TournamentPayload } from '../../../services/tournaments';
import { newTournament, valuesOf, type TournamentFormValues } from './formValues';
import { editOf, payloadOf } from './requests';

const terrace = {
  name: 'St. Mark’s Terrace',
  address: '4th Cross',
  location: { lat: 12.93, lon: 77.62 },
  venue_court_count: 2,
  court_start_time: '07:30',
  court_end_time: '19:30',
};
const contact = { name: 'Vikram', email: 'vikram@quillo.example', phone: '9000000003' };
const [first, second] = [
  { rank: '1', cash: '5000', quillo_coins: '100', others: 'A medal' },
  { rank: '2', cash: '2000', quillo_coins: '', others: '' },
];

const venues: Record<string, Partial<Tournament>> = {
  popup: { venue_type: 'popup', popup_venue_details: terrace, venue_details: terrace },
  club: {
    venue_type: 'facility',
    venue_id: 'club',
    popup_venue_details: {},
    venue_details: [{ name: 'Baseline' }],
  },
};

const stored = (more: Partial<Tournament>): Tournament => ({
  _id: 'cup',
  V3: true,
  tournament_name: 'Monsoon Cup',
  sport_name: 'Pickleball',
  start_date: '2030-06-07T19:00:00.000Z', // the 8th in India
  end_date: '2030-06-09T11:30:00.000Z',
  last_day_for_registration: '2030-06-05T18:29:00.000Z',
  slot_time_in_min: '30',
  venue_book_status: true,
  tournament_thumbnail_img: 'small.jpg',
  tournament_reward: [first, second],
  contact_details: contact,
  ...more,
});

const times = { start_date: '2030-06-08', start_time: '00:30', end_date: '2030-06-09', end_time: '17:00' };

type Edit = [Partial<TournamentFormValues>, Partial<TournamentPayload>];

const anywhere: Edit[] = [
  [{ sort_name: 'padel' }, { sport_name: 'padel' }],
  [{ tournament_name: 'Winter Cup' }, { tournament_name: 'Winter Cup' }],
  [{ start_date: '2030-06-07' }, { ...times, start_date: '2030-06-07' }],
  [{ start_time: '08:00' }, { ...times, start_time: '08:00' }],
  [{ end_date: '2030-06-10' }, { ...times, end_date: '2030-06-10' }],
  [{ end_time: '21:00' }, { ...times, end_time: '21:00' }],
  [{ last_day_for_registration: '2030-06-06' }, { last_day_for_registration: '2030-06-06' }],
  [{ slot_duration: 45 }, { slot_time_in_min: 45 }],
  [{ venue_booked_status: false }, { venue_book_status: false }],
  [{ tag: 'Social' }, { tag: 'Social' }],
  [{ tournament_mode: 'public' }, { tournament_mode: 'public' }],
  [{ tournament_banner_img: 'new.jpg' }, { tournament_banner_img: 'new.jpg' }],
  [{ tournament_description: 'With lunch' }, { tournament_description: 'With lunch' }],
  [{ refree: { _id: 'priya', fullName: 'Priya Nair' } }, { tournament_referee_ids: ['priya'] }],
  [{ contact_name: 'Priya' }, { contact_details: { ...contact, name: 'Priya' } }],
  [{ contact_number: '98450' }, { contact_details: { ...contact, phone: '98450' } }],
  [{ contact_email: 'p@q.in' }, { contact_details: { ...contact, email: 'p@q.in' } }],
  [{ cash: '7000' }, { tournament_reward: [{ ...first, cash: '7000' }, second] }],
  [{ tournament_geo_location: 'typed, not picked' }, {}],
  [{ start_date: '2030-06-08', start_time: '00:30' }, {}],
];

const ofVenue: Record<string, Edit[]> = {
  popup: [
    [{ popup_venue: 'Roof' }, { popup_venue_details: { ...terrace, name: 'Roof' } }],
    [{ full_address: '5th Cross' }, { popup_venue_details: { ...terrace, address: '5th Cross' } }],
    [{ court_count: '3' }, { popup_venue_details: { ...terrace, venue_court_count: 3 } }],
    [
      { location: { latitude: 19, longitude: 72 } },
      { popup_venue_details: { ...terrace, location: { lat: 19, lon: 72 } } },
    ],
  ],
  club: [[{ venue_id: 'other' }, { venue_id: 'other' }]],
};

const formats: TournamentFormat[] = ['knockout', 'round robin', 'league', 'NRT', 'group+ko'];

test.each(formats.flatMap(format => Object.keys(venues).map(venue => [format, venue] as const)))(
  'an edit of a %s at a %s sends what was edited, and nothing else',
  (tournament_formate, venue) => {
    const tournament = stored({ tournament_formate, ...venues[venue] });
    const other = formats.find(format => format !== tournament_formate);
    const edits: Edit[] = [
      [{}, {}],
      [valuesOf(tournament), {}],
      [{ tournament_format: other }, { tournament_formate: other }],
      ...anywhere,
      ...ofVenue[venue]!,
    ];
    for (const [entries, sent] of edits) expect(editOf(tournament, entries)).toStrictEqual(sent);
  },
);

test('a new venue without a position is open all day, and its empty prize is sent', () => {
  const values = { ...newTournament, popup_venue: 'Roof', full_address: '5th Cross', court_count: '02' };
  const { popup_venue_details, tournament_reward } = payloadOf(values, ['open'], 'me');
  expect(popup_venue_details).toStrictEqual({
    name: 'Roof',
    address: '5th Cross',
    location: {},
    venue_court_count: 2,
    court_start_time: '00:01',
    court_end_time: '23:59',
  });
  expect(tournament_reward).toEqual([{ rank: '', cash: '', quillo_coins: '', others: '' }]);
});
