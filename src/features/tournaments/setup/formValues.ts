import { clubTime, DATE_FORMAT } from '../../../rules/clubTime';
import { positionOf } from '../../../rules/position';
import { venueOf } from '../../../rules/venueOf';
import type { NamedPerson, Tournament, TournamentFormat } from '../../../services/events';
import type { Position } from '../../../store/records';

// A tournament as its form holds it: numbers are the digits in their fields, dates and times are India's.
export interface TournamentFormValues {
  sort_name: string; // the sport
  tournament_name: string;
  venue_type: 'popup' | 'facility';
  venue_id: string;
  popup_venue: string;
  full_address: string;
  tournament_geo_location: string; // what stands in the search for places
  location: Position | null;
  court_count: string;
  start_date: string; // 'YYYY-MM-DD'
  start_time: string; // 'HH:mm'
  end_date: string;
  end_time: string;
  slot_duration: number | null; // minutes
  venue_booked_status: boolean;
  last_day_for_registration: string;
  tag: string;
  tournament_mode: 'public' | 'private';
  tournament_format: TournamentFormat;
  tournament_banner_img: string;
  tournament_description: string;
  refree: NamedPerson | null;
  contact_name: string;
  contact_number: string;
  contact_email: string;
  cash: string; // the first prize, in rupees
}

export const newTournament: TournamentFormValues = {
  sort_name: 'padel',
  tournament_name: '',
  venue_type: 'popup',
  venue_id: '',
  popup_venue: '',
  full_address: '',
  tournament_geo_location: '',
  location: null,
  court_count: '',
  start_date: '',
  start_time: '',
  end_date: '',
  end_time: '',
  slot_duration: null,
  venue_booked_status: true,
  last_day_for_registration: '',
  tag: 'Social',
  tournament_mode: 'public',
  tournament_format: 'knockout',
  tournament_banner_img: '',
  tournament_description: '',
  refree: null,
  contact_name: '',
  contact_number: '',
  contact_email: '',
  cash: '',
};

export function valuesOf(tournament: Tournament): TournamentFormValues {
  const { popup_venue_details, courts_assigned, contact_details, start_date, end_date } = tournament;
  const venue = { ...venueOf(tournament), ...popup_venue_details };
  return {
    sort_name: tournament.sport_name?.toLowerCase() ?? 'padel',
    tournament_name: tournament.tournament_name ?? '',
    venue_type: tournament.venue_type === 'facility' ? 'facility' : 'popup',
    venue_id: tournament.venue_id || (venue._id ?? ''),
    popup_venue: venue.name ?? '',
    full_address: venue.address ?? '',
    tournament_geo_location: '',
    location: positionOf(venue) ?? null,
    court_count: String(courts_assigned?.length || (venue.venue_court_count ?? '')),
    start_date: clubTime(start_date, DATE_FORMAT),
    start_time: clubTime(start_date, 'HH:mm'),
    end_date: clubTime(end_date, DATE_FORMAT),
    end_time: clubTime(end_date, 'HH:mm'),
    slot_duration: Number(tournament.slot_time_in_min) || 15,
    venue_booked_status: tournament.venue_book_status ?? false,
    last_day_for_registration: clubTime(tournament.last_day_for_registration, DATE_FORMAT),
    tag: tournament.tag ?? 'Competitive',
    tournament_mode: tournament.tournament_mode ?? 'private',
    tournament_format: tournament.tournament_formate ?? 'round robin',
    tournament_banner_img: tournament.tournament_banner_img ?? '',
    tournament_description: tournament.tournament_description ?? '',
    refree: tournament.referee_details?._id ? tournament.referee_details : null,
    contact_name: contact_details?.name ?? '',
    contact_number: String(contact_details?.phone ?? ''),
    contact_email: contact_details?.email ?? '',
    cash: String(tournament.tournament_reward?.[0]?.cash ?? ''),
  };
}

export const shortDay = (date: string) => clubTime(date, 'ddd, DD MMM');
