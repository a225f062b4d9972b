/*
 * Serves the settings that the app's front end asks for, and a list of testers' numbers. Both are
 * fixed values: nothing here reads the request or stores anything, so each caller gets the same
 * answer. The front end's settings are one object, checked against the type that the app itself
 * declares, with the flags of the home screen derived from a list of section names. Both calls are
 * made in the name of the service rather than of a user.
 */
import type { FrontEndConfig } from '../../src/services/configuration.ts';
import { operation } from '../operation.ts';

/**
 * Each name becomes a visible entry of homeFlags in this order. To hide a section, its flag has to
 * say so: a name taken out here leaves no flag at all.
 */
const sections = [
  'Banners',
  'QuickOptions',
  'Highlights',
  'MyMatches', // only in the home of the other tabs
  'PrivateMatches',
  'PublicMatches',
  'Events',
  'FavouriteClubs',
  'Coaches',
  'CoachingPrograms',
  'Offers',
  'Howto',
  'Tutorials',
];

/**
 * Switches come in two kinds, and the difference matters: some are booleans, others the text
 * 'false'. A non-empty text counts as true in JavaScript, so whoever reads such a switch has to
 * compare it with the text. Because of satisfies, a missing or mistyped setting fails the type
 * check, while the object keeps its own narrower type for whoever imports it.
 */
export const frontEnd = {
  // A tab comes with its first screens.
  bottomTabShow: { home: true, events: true, feed: true, chat: true, profile: true },

  how_to_section_on_homepage_disabled: 'false',
  homeFlags: sections.map(name => ({ name, visible: true })),
  homeBookCourtMsg: 'If you already know your teammate or opponent.',
  homeCreateMatchMsg: 'If you want to find a player who matches your level.',

  event_social_share_message: 'Meet players and have fun on court: join the social',
  event_corporate_share_message: 'Bring your colleagues on court: join the corporate event',
  event_destination_share_message: 'Play where others go on holiday: join the destination event',
  event_competition_share_message: 'Show what you can do: join the competition',
  event_coaching_share_message: 'Learn from the best: join the coaching event',

  create_event_button_disabled: 'false',
  whitelistedNumbersforUGT: ['9000000003'],
  create_event_format_RR_option_disabled: 'false',
  create_event_format_KO_option_disabled: 'false',
  create_event_format_GKO_option_disabled: 'false',
  create_event_format_LEAGUE_option_disabled: 'false',
  create_event_format_NRT_option_disabled: 'false',
  whitelistedNumbersNRT: ['9000000003'],
  max_court_count: 8,
  max_entry_fee: 50000,
  max_registration: 200,
  max_reward: 10000000,
  locationErrorMessage: 'This feature is not available. You can manually type the location in the field.',
  popupVenueMsg: 'A place that is no club on Quillo, such as a school ground or a hall.',
  tooltipMessageEvent: {
    t_name: 'Players find the tournament under this name.',
    contactName: 'Players call this person when they have a question.',
    slot_duration: 'How long one match may take, with the change of players.',
    venueBooked: 'Tell whether the courts are already reserved for you.',
    tournamentFormat: 'How the winner is found. It can not be changed once players have registered.',
    schedule_category: 'Each category has a schedule of its own.',
    schedule_listofPlayer: 'Everyone who has registered and paid.',
    schedule_court_timing: 'Matches are planned between these times only.',
    schedule_slot_duration: 'How long one match may take, with the change of players.',
    schedule_court_count: 'How many matches can be played at once.',
    schecule_add_seeding: 'Seeded players meet late in the draw.',
    pointspermact: 'What a won match earns in the table. A draw earns half of it.',
    schedule_enddate: 'The last day on which a match can be planned.',
    schedule_format: 'Whether partners stay together or change in every match.',
    schedule_frequency: 'How often the league plays.',
    pointsFormate: 'What a victory in each round is worth.',
    schedule_numberofgroup: 'Teams are spread evenly over the groups.',
    shcedule_teams_per_group: 'Everyone in a group plays everyone else.',
    shchedule_qualifying_teams_per_group: 'These go on to the knockout matches.',
  },

  paymentSummaryVisibleUGT: false,
  hide_registration: {},
  hide_fillrate_v3: {},
  showEndDateFeasibility: true,

  player_analytics_disabled: 'false',
  coach_analytics_disabled: 'false',
  hourlyPassSubTitl: 'Pay Less, Play more !',
  hide_distance_in_users_list: false,
  quillocoinsRewardReferral: 50,
  split_payment_inapp_info_message: 'Each player pays an equal share of the court. You pay yours now.',
} satisfies FrontEndConfig;

/**
 * The front end's settings are handed out as the shared object itself, not a copy, so a change
 * made to it while running would show in each later answer.
 */
export const configurationOperations = [
  operation({ call: 'GET social config/fe', by: 'service', answer: () => frontEnd }),
  // Testers, who see what is not open to all yet.
  operation({
    call: 'GET social config/be',
    by: 'service',
    // This list stands apart from the whitelists in frontEnd, so a tester who is to have both has
    // to be entered in each.
    answer: () => ({ whitelistedNumbers: ['9000000003'] }),
  }),
];
