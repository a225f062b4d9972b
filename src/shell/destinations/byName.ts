import type { Routes } from '../../navigation/routes';
import { firstOfTab, type ScreenDestination, type ScreenName, type Tab } from './destination';

type WithoutParams = { [Name in ScreenName]: undefined extends Routes[Name] ? Name : never }[ScreenName];

// Pushes, tiles and sections may name any screen that needs no parameters, but none that is a step of something else:
// it would tell of what never happened. A new screen without parameters has to say here which it is.
export const mayBeNamed: Record<WithoutParams, boolean> & Partial<Record<ScreenName, boolean>> = {
  home: true,
  Notifications: true,
  ChangeLocation: true,
  TrainingTutorials: true,
  HowToTutorials: true,
  TrainingDetail: false,

  Play: true,
  CourtSlotBooking: false,
  SelectSlots: false,

  MyBookings: true,
  BookingSummary: false,
  PaymentFailed: false,

  Accounts: true,
  facilitySignup: false,
  AccountPanel: true,
  editProfile: true,
  GSTDetails: true,
  invites: true,
  TabIntro: true,

  Faqs: true,
  terms: true,
  policy: true,
  contactUs: true,
  contact: true,

  Matches: true,
  ViewMyMatches: true,
  CreateMatches: true,

  AllEvent: true,
  myEvents: true,
  EventPay: false,
  TournamentForm: true,
  TournamentSummary: false,

  ChatList: true,
  ChatFindPlayers: true,

  feed: true,
  coachform: true,
  FindCoach: true,
  OurCoachingPrograms: true,

  packagesDetail: true,
  quillocoins: true,
  referral: true,
};

// A tab's name opens its first screen.
export function byName(name: string): ScreenDestination | undefined {
  if (Object.hasOwn(firstOfTab, name)) return { tab: name as Tab, screen: firstOfTab[name as Tab] };
  const screen = name as ScreenName;
  return mayBeNamed[screen] === true ? { screen } : undefined;
}
