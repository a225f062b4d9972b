/*
 * Judges the entries of a tournament form in two ways. `faultsOf` takes the whole form and lists
 * its faults in a fixed order, so that the first can be told and each can be shown under its
 * field. `typingError` takes the text of a single field and gives the line under it. Both share
 * the email pattern, but each has its own wording.
 */
import type { TournamentFormat } from '../../../services/events';
import type { TournamentFormValues } from './formValues';

type FieldName = keyof TournamentFormValues;

export interface Fault {
  field: FieldName;
  error: string; // under the field
  toast: string;
}

const validEmail = /^[\w.%+-]+@[A-Za-z\d.-]+\.[A-Za-z]{2,}$/;

// What keeps the form from being sent. The first one is told.
export function faultsOf(
  values: TournamentFormValues,
  formats: TournamentFormat[],
  firstDay = '',
  storedNumber = '',
): Fault[] {
  const { start_date, start_time, end_date, end_time } = values;
  const isPopup = values.venue_type === 'popup';
  // Blanks count as empty, a '0' doesn't; that is why the court count is checked by Number
  // instead.
  const isEmpty = (field: FieldName) => !String(values[field] ?? '').trim();
  // Gives a list of one fault or none, so the checks can stand in a row and be flattened at the
  // end. The text under the field is the toast's unless another is given.
  const when = (isWrong: boolean, field: FieldName, toast: string, error = toast) =>
    isWrong ? [{ field, toast, error: `*${error}` }] : [];
  const required = (field: FieldName, name: string) => when(isEmpty(field), field, `${name} is required`);
  // Start and end are compared only when all four are there, or a missing time would also be told
  // as a wrong order. As texts, '2030-06-08 09:00' and '2030-06-09 09:00' sort by time; equal ones
  // are a fault.
  const hasWindow = [start_date, start_time, end_date, end_time].every(Boolean);

  return [
    required('tournament_name', 'Tournament name'),
    isPopup ? required('popup_venue', 'Popup venue') : [],
    when(
      isPopup && isEmpty('full_address'),
      'full_address',
      'Full Address is required',
      'Full address is required',
    ),
    required('start_date', 'Start date'),
    when(start_date !== '' && start_date < firstDay, 'start_date', 'The start date has passed'),
    required('start_time', 'Start time'),
    required('end_date', 'End date'),
    required('end_time', 'End time'),
    when(
      hasWindow && `${end_date} ${end_time}` <= `${start_date} ${start_time}`,
      end_date < start_date ? 'end_date' : 'end_time',
      'The end must be after the start',
    ),
    required('slot_duration', 'Slot'),
    required('last_day_for_registration', 'Last date of registration'),
    when(!formats.includes(values.tournament_format), 'tournament_format', 'Tournament format is required'),
    required('tournament_description', 'Description'),
    required('contact_name', 'Contact name'),
    required('contact_number', 'Contact number'),
    when(
      values.contact_number.length > 10 && values.contact_number !== storedNumber,
      'contact_number',
      'Contact number must be maximum 10 digit',
    ),
    when(
      !validEmail.test(values.contact_email),
      'contact_email',
      'Contact email is required',
      'Enter valid email',
    ),
    when(isPopup && !Number(values.court_count), 'court_count', 'Court count is required'),
  ].flat();
}

/**
 * `cash` has no message but needs its key, since TypedName is made from these keys.
 */
const emptied = {
  tournament_name: '*Tournament name is required',
  popup_venue: '*Popup venue is required',
  full_address: '*Full Adress is required',
  court_count: '*Court count is required',
  tournament_description: '*Tournament description is required',
  contact_name: '*Contact name is required',
  contact_number: '*Contact number is required',
  contact_email: '*Valid email is required',
  cash: undefined,
};

export type TypedName = keyof typeof emptied;

// What a field says while it is typed in. A short number is told, and passes.
export function typingError(field: TypedName, text: string) {
  // A malformed email gets the same message as an empty one.
  if (!text || (field === 'contact_email' && !validEmail.test(text))) return emptied[field];
  if (field !== 'contact_number' || text.length === 10) return undefined;
  // Nine characters give 'minimum', eleven 'maximum'.
  return `*Contact number must be ${text.length < 10 ? 'minimum' : 'maximum'} 10 digit`;
}
