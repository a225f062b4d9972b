// What the operator switches and words without a new version of the app. Any key may be missing.

import { asConfigured } from '../rules/configuration';
import type { TournamentFormat } from './events';
import { operation } from './operation';

export interface FrontEndConfig {
  bottomTabShow?: Partial<Record<Tab, unknown>>;

  how_to_section_on_homepage_disabled?: Switch;
  homeFlags?: HomeFlag[];
  homeBookCourtMsg?: string;
  homeCreateMatchMsg?: string;

  event_social_share_message?: string;
  event_corporate_share_message?: string;
  event_destination_share_message?: string;
  event_competition_share_message?: string;
  event_coaching_share_message?: string;

  create_event_button_disabled?: Switch;
  whitelistedNumbersforUGT?: string[];
  create_event_format_RR_option_disabled?: Switch;
  create_event_format_RR_enabled_to_whitelisted_users?: unknown;
  create_event_format_KO_option_disabled?: Switch;
  create_event_format_KO_enabled_to_whitelisted_users?: unknown;
  create_event_format_GKO_option_disabled?: Switch;
  create_event_format_GKO_enabled_to_whitelisted_users?: unknown;
  create_event_format_LEAGUE_option_disabled?: Switch;
  create_event_format_LEAGUE_enabled_to_whitelisted_users?: unknown;
  create_event_format_NRT_option_disabled?: Switch;
  whitelistedNumbersNRT?: string[];
  max_court_count?: number;
  max_entry_fee?: number;
  max_registration?: number;
  max_reward?: number;
  locationErrorMessage?: string;
  paymentSummaryVisibleUGT?: unknown;
  popupVenueMsg?: string;
  tooltipMessageEvent?: Partial<Record<Tooltip, string>>;

  hide_registration?: Partial<Record<TournamentFormat, unknown>>;
  hide_fillrate_v3?: Partial<Record<TournamentFormat, unknown>>;
  showEndDateFeasibility?: unknown;

  player_analytics_disabled?: Switch;
  coach_analytics_disabled?: Switch;
  hourlyPassSubTitl?: string;
  hide_distance_in_users_list?: unknown;
  quillocoinsRewardReferral?: number;
  split_payment_inapp_info_message?: string;
}

export type Tab = 'home' | 'events' | 'feed' | 'chat' | 'profile';

// These come as the texts 'true' and 'false'.
type Switch = unknown;

export interface HomeFlag {
  name: string;
  visible: unknown;
}

export type Tooltip =
  | 't_name'
  | 'contactName'
  | 'slot_duration'
  | 'venueBooked'
  | 'tournamentFormat'
  | 'schedule_category'
  | 'schedule_listofPlayer'
  | 'schedule_court_timing'
  | 'schedule_slot_duration'
  | 'schedule_court_count'
  | 'schecule_add_seeding'
  | 'pointspermact'
  | 'schedule_enddate'
  | 'schedule_format'
  | 'schedule_frequency'
  | 'pointsFormate'
  | 'schedule_numberofgroup'
  | 'shcedule_teams_per_group'
  | 'shchedule_qualifying_teams_per_group'
  | 'fixture_notif_title'
  | 'fixture_notif_description'
  | 'standings_notif_title'
  | 'standings_notif_description';

export const getCOnfigData = operation({
  call: 'GET social',
  request: () => '/config/fe',
  answer: (body: { data?: unknown }) => asConfigured(body.data),
  bearer: 'service',
  tellsHealth: false,
});
