// What the services are told of the form.
import type { PopupVenue, Tournament } from '../../../services/events';
import type { TournamentPayload } from '../../../services/tournaments';
import { changesTo, isSame } from '../../../shell/form';
import { valuesOf, type TournamentFormValues } from './formValues';

type Entries = Partial<TournamentFormValues>;

const allDay = { court_start_time: '00:01', court_end_time: '23:59' };
const noPrize = { rank: '', cash: '', quillo_coins: '', others: '' };

const popupVenueOf = ({ popup_venue, full_address, location, court_count }: TournamentFormValues) => ({
  name: popup_venue,
  address: full_address,
  location: location ? { lat: location.latitude, lon: location.longitude } : {},
  venue_court_count: Number(court_count),
});

const timesOf = ({ start_date, start_time, end_date, end_time }: TournamentFormValues) => ({
  start_date,
  start_time,
  end_date,
  end_time,
});

export const payloadOf = (
  values: TournamentFormValues,
  categoryIds: string[],
  userId: string,
): TournamentPayload => ({
  sport_name: values.sort_name,
  tournament_name: values.tournament_name,
  venue_type: values.venue_type,
  venue_id: values.venue_type === 'popup' ? '' : values.venue_id,
  popup_venue_details: values.venue_type === 'popup' ? { ...popupVenueOf(values), ...allDay } : {},
  ...timesOf(values),
  venue_book_status: values.venue_booked_status,
  last_day_for_registration: values.last_day_for_registration,
  tournament_mode: values.tournament_mode,
  tag: values.tag,
  tournament_formate: values.tournament_format,
  tournament_organization_by_app: true,
  tournament_slots_selection_auto: true,
  tournament_category_ids: categoryIds,
  tournament_banner_img: values.tournament_banner_img,
  tournament_thumbnail_img: '',
  tournament_description: values.tournament_description,
  user_id: userId,
  tournament_referee_ids: values.refree ? [values.refree._id] : [],
  tournament_reward: [{ ...noPrize, cash: values.cash }],
  contact_details: { name: values.contact_name, email: values.contact_email, phone: values.contact_number },
  slot_time_in_min: values.slot_duration ?? '',
});

// The fields in which the entries differ from the stored tournament. Start and end go together, and venue, contact and
// prizes whole, so they are built from the stored ones.
export function editOf(stored: Tournament, entries: Entries): Partial<TournamentPayload> {
  const before = valuesOf(stored);
  const after = { ...before, ...entries };
  const edit = changesTo(payloadOf(before, [], ''), payloadOf(after, [], ''));
  const [first = noPrize, ...others] = stored.tournament_reward ?? [];
  const venue: PopupVenue = {
    ...popupVenueOf(after),
    ...allDay,
    ...stored.popup_venue_details,
    ...changesTo(popupVenueOf(before), popupVenueOf(after)),
  };
  return {
    ...edit,
    ...(!isSame(timesOf(before), timesOf(after)) && timesOf(after)),
    ...(edit.popup_venue_details && { popup_venue_details: venue }),
    ...(edit.tournament_reward && { tournament_reward: [{ ...first, cash: after.cash }, ...others] }),
  };
}
