import type { Registration, Tournament } from '../../src/services/events.ts';
import { daysLater, indiaDay, indiaInstant } from '../clock.ts';
import { clubs } from '../clubs.ts';
import { events, registrations } from '../events.ts';
import { personOf } from '../people.ts';
import { seededId } from '../store.ts';
import { clubId } from './clubs.ts';
import { personId } from './people.ts';

interface SeededEvent extends Pick<Tournament, 'tournament_name' | 'tournament_tag' | 'price'> {
  club: string;
  sports: string[];
  inDays: number;
  days?: number;
  times: [from: string, to: string];
  picture?: string;
}

const seededEvents: SeededEvent[] = [
  {
    tournament_name: 'Monsoon Doubles',
    tournament_tag: 'Competitions',
    club: 'Baseline Padel Club',
    sports: ['Padel'],
    inDays: 6,
    days: 2,
    times: ['08:00', '18:00'],
    price: 800,
    picture: 'club-blue',
  },
  {
    tournament_name: 'Pickle and Pancakes',
    tournament_tag: 'Social',
    club: 'Night Owl Pickleball',
    sports: ['Pickleball'],
    inDays: 9,
    times: ['09:00', '12:00'],
    price: 300,
  },
  {
    tournament_name: 'Tech Park Cup',
    tournament_tag: 'Corporate',
    club: 'Whitefield Racket Park',
    sports: ['Padel', 'Pickleball'],
    inDays: 15,
    days: 3,
    times: ['17:00', '22:00'],
    price: 1200,
    picture: 'club-clay',
  },
];

export const eventId = (name: string) => seededId(`event ${name}`);

export const invitationIds = { partner: seededId('partner wanted'), pair: seededId('pair wanted') };

export function seedEvents(now: Date) {
  for (const { club: name, sports, inDays, days = 1, times, picture, ...own } of seededEvents) {
    const club = clubs.get(clubId(name));
    const day = (after: number) => indiaDay(daysLater(now, inDays + after));
    events.put({
      _id: eventId(own.tournament_name),
      ...own,
      tournament_description: 'Bring a friend, or find one there. Balls and drinks are on the house.',
      tournament_type: JSON.stringify(sports.map(sport => ({ value: sport.toLowerCase(), label: sport }))),
      tournament_level: JSON.stringify([{ label: 'Open to all' }]),
      tournament_category_ids: [],
      start_date: day(0),
      end_date: day(days - 1),
      last_day_for_registration: indiaInstant(day(-2), '18:00').toISOString(),
      start_time: times[0],
      end_time: times[1],
      venue: club && {
        name: club.name,
        location_city: club.city,
        address: club.address,
        image: club.image,
        ratings: club.ratings,
        poc: club.manager_name,
        phone_no: club.mobileno?.[0],
        location: club.location,
      },
      ...(picture && { card_image_url: `media:/pictures/${picture}.svg` }),
      image_url: `media:/pictures/${picture ?? 'banner'}.svg`,
      total: own.price,
      organizer: { name: 'Quillo Events' },
      registered_players: 6,
      total_number_of_registration: 32,
    });
  }
}

// The first player is wanted twice: as a partner, and to pair up with someone who entered alone.
export function seedRegistrations() {
  const entry = (event: string, host: number): Registration & { user: Registration['host'] } => ({
    _id: '',
    tournament_id: eventId(event),
    tournament: events.get(eventId(event)),
    venue: events.get(eventId(event))?.venue,
    user_id: personId(host),
    host_id: personId(host),
    user: personOf(personId(host)),
    partner_user_id: personId(1),
    partner: personOf(personId(1)),
    payment_status: 'Completed',
    coupon: false,
    team: true,
  });
  registrations.put({
    ...entry('Monsoon Doubles', 2),
    _id: invitationIds.partner,
    partner_status: 'Invited',
  });
  registrations.put({
    ...entry('Tech Park Cup', 4),
    _id: invitationIds.pair,
    pair: true,
    partner_status: 'Pair Invited',
  });
}
