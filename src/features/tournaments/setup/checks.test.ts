/*
 * Checks which message faultsOf gives first for a form, and which formats offerOf offers for a
 * configuration. Each form row changes a few entries of `filled`, which has no fault itself, so
 * the message comes from those entries.
 */
import type { FrontEndConfig } from '../../../services/configuration';
import { faultsOf } from './checks';
import { newTournament, type TournamentFormValues } from './formValues';
import { offerOf } from './offer';

/**
 * The nine digits of the contact number pass, as faultsOf minds only more than ten.
 */
const filled: TournamentFormValues = {
  ...newTournament,
  tournament_name: 'Monsoon Cup',
  popup_venue: 'Roof',
  full_address: '5th Cross',
  court_count: '2',
  start_date: '2030-06-08',
  start_time: '09:00',
  end_date: '2030-06-09',
  end_time: '09:00',
  slot_duration: 30,
  last_day_for_registration: '2030-06-08',
  tournament_description: 'With lunch',
  contact_name: 'Vikram',
  contact_number: '900000003',
  contact_email: 'vikram@quillo.example',
};

test.each<[Partial<TournamentFormValues>, string | undefined]>([
  [{}, undefined],
  [{ tournament_name: '  ' }, 'Tournament name is required'],
  [{ court_count: '0' }, 'Court count is required'],
  [{ court_count: '', contact_email: 'vikram@quillo' }, 'Contact email is required'],
  [{ start_date: '2030-06-07' }, 'The start date has passed'],
  [{ end_date: '2030-06-07' }, 'The end must be after the start'],
  [{ end_date: '2030-06-08' }, 'The end must be after the start'],
  [{ tournament_format: 'NRT' }, 'Tournament format is required'],
  [{ venue_type: 'facility', venue_id: '', popup_venue: '', full_address: '', court_count: '' }, undefined],
])('a form with %j: %s', (entries, told) => {
  // The first day is the start date of `filled`, which still passes; one day earlier doesn't. With
  // both a bad email and no court count, the email is told, as its check comes first.
  expect(faultsOf({ ...filled, ...entries }, ['knockout'], '2030-06-08')[0]?.toast).toBe(told);
});

/**
 * The option says what is disabled, so the text 'false' switches the format on.
 */
const nrt = { create_event_format_NRT_option_disabled: 'false' };
const roundRobin = { create_event_format_RR_option_disabled: 'false' };

test.each<[FrontEndConfig, string[], string | undefined]>([
  [{}, [], 'knockout'],
  [
    { ...roundRobin, create_event_format_KO_option_disabled: 'false' },
    ['Round Robin', 'Knock Out'],
    'knockout',
  ],
  [{ ...roundRobin, create_event_format_KO_option_disabled: 'true' }, ['Round Robin'], 'round robin'],
  [{ create_event_format_LEAGUE_enabled_to_whitelisted_users: 'false' }, ['Leagues'], 'league'],
  [{ ...nrt, whitelistedNumbersNRT: ['90000 00003'] }, ['NRT'], 'NRT'],
  [{ ...nrt, whitelistedNumbersNRT: ['9000000001'] }, [], undefined],
  [{ whitelistedNumbersNRT: ['9000000003'] }, [], undefined],
])('%j offers %j, and an untouched form is a %s', (config, titles, sent) => {
  // The user's number is numeric, the listed ones are texts: '90000 00003' matches in spite of its
  // space.
  const { formats, allowed, firstFormat } = offerOf(config, 9000000003);
  expect(formats.map(({ title }) => title)).toEqual(titles);
  // An empty configuration shows no titles and still allows 'knockout'.
  expect(allowed.find(format => format === firstFormat)).toBe(sent);
});
