import type { SamplePlayer } from '../features/accounts/profile/PlayerDetails';
import type { PhoneNumber } from '../features/accounts/signIn/phoneNumber';
import type { Confirmation } from '../features/bookings';
import type { ChangeOf } from '../features/bookings/change/held';
import type { EntryTo } from '../features/events/checkout/DetailSummary';
import type { Choices as EventChoices } from '../features/events/lists/eventSearch';
import type { CheckedInvitation } from '../features/events/partners/InviteConfirmation';
import type { Invitation } from '../features/events/partners/InvitePartner';
import type { RegistrationPage } from '../features/events/registration/EventConfirmation';
import type { CreateMatchData } from '../features/matches/create/draft';
import type { OfConversation } from '../features/chat/useConversation';
import type { PlanAt } from '../features/plans/buying/BuyPlan';
import type { PlanBought } from '../features/plans/buying/PlanConfirmation';
import type { Selection } from '../features/slots';
import type { HomeOf } from '../features/tournaments/home/TournamentHome';
import type { EditPointsOf } from '../features/tournaments/standings/editor/EditPoints';
import type { NewAccount } from '../services/accounts';
import type { Booking } from '../services/bookings';
import type { ConversationMember } from '../services/chat';
import type { Facility } from '../services/clubs';
import type { CoachingProgram, CoachProfile } from '../services/coaching';
import type { InvitedPartner } from '../services/events';
import type { Offer, Tutorial } from '../services/homeContent';
import type { Match } from '../services/matches';
import type { Notification } from '../services/notifications';
import type { Player } from '../services/players';
import type { ScreenDestination } from '../shell/destinations/destination';

// What each screen is opened with. The catalogues bind the names to the screens.
export interface Routes {
  home: undefined;
  Accounts: { tab?: number } | undefined;
  // Texts when they come from an address. The booking stands first among the others.
  profile1: { id: string; thirdPersonView?: boolean | string; tab?: number | string; booking?: string };
  facilityProfile: { id: string; thirdPersonView?: boolean }; // of the club's account
  facilitySignup: undefined;
  follower: { id: string; type?: string };
  AccountPanel: undefined;
  editProfile: { tab?: '2' | '3' } | undefined;
  GSTDetails: undefined;
  TabIntro: undefined;
  AllEvent: EventChoices | undefined;
  myEvents: undefined;
  EventDetails: { id: string; noti?: Notification };
  EventBooking: { id: string; invited?: InvitedPartner };
  EventCheckout: Routes['EventBooking'];
  DetailSummary: EntryTo;
  EventConfirmation: RegistrationPage;
  EventConfirmationPackage: RegistrationPage;
  InvitePartner: Invitation;
  InvitePlayer: Invitation;
  InviteConfirmation: CheckedInvitation;
  InviteConfirmatiPlayer: CheckedInvitation;
  EventPay: undefined;
  invites: undefined;
  Faqs: undefined;
  terms: undefined;
  policy: undefined;
  contactUs: undefined;
  contact: undefined;
  howtoRead: { title: string; link: string };
  ChangeLocation: undefined;
  Notifications: { id?: string } | undefined;
  feed: undefined;
  postdetail: { id?: string };
  OfferDetails: { id?: string; data?: Offer };
  TrainingTutorials: undefined;
  HowToTutorials: undefined;
  TrainingDetail: { selectedTutorial?: Tutorial } | undefined;
  Play: undefined;
  FacilityDetails: { id?: string; facility?: Facility };
  CourtSlotBooking: { id?: string; facility?: Facility } | undefined; // the club
  ExtendSlots: ChangeOf<'Extent', 'Match Extent'>;
  Rescheduleslots: ChangeOf<'Reschedule', 'Match Reschedule'>;
  SelectSlots: undefined;
  BookingSummary: { selection: Selection };
  BookingConfirmation: Partial<Confirmation>;
  BookingDetails: { id?: string; booking?: Booking };
  MyBookings: undefined;
  addbookingplayer: { id: string }; // of the booking
  Matches: { id?: number } | undefined; // another one leads back to the first tab
  ViewMyMatches: { id?: string } | undefined; // the player
  MatchDetails: { id: string; matchdetails?: Match; notificationId?: string };
  CreateMatches: { selectedMatchMode?: Match['match_mode']; facilityId?: string } | undefined;
  CreateMatchSummary: { createMatchData: CreateMatchData };
  UserMatchJoinSummary: {
    id: string;
    createMatchData?: Match;
    playerPosition?: number;
    isRedirect?: boolean;
  };
  PaymentFailed: { returnTo?: ScreenDestination; matchId?: string } | undefined;
  ChatList: { id?: number } | undefined; // the inner tab
  MessageBox: OfConversation;
  help: OfConversation;
  ChatGroupProfile: OfConversation;
  ChatUserProfile: { data: ConversationMember };
  ChatFindPlayers: undefined;
  ChatCreateGroup: { players: Player[] };

  FindCoach: { id?: string } | undefined; // the club whose coaches are shown first
  OurCoachingPrograms: Routes['FindCoach'];
  CoachDetails: { id: string; coach?: CoachProfile };
  CoachProgrameDetails: { id: string; program?: CoachingProgram };
  coachform: undefined;

  packageList: { id: string }; // of the club
  MembershipList: { id: string };
  IndivisualMembershipList: { id: string };
  packagesDetail: PlanAt | undefined;
  MembershipDetails: PlanAt & { id: string };
  IndivisualMembershipDetails: PlanAt & { id: string };
  packageconfirmation: PlanBought;
  MembershipConfirmation: PlanBought;
  IndivisualMembershipConfirmation: PlanBought;
  myPackages: { id: string }; // of what was bought
  MyMembership: { id: string };
  quillocoins: undefined;
  referral: { id?: string } | undefined; // every way in shows the user's own code

  TournamentForm: undefined;
  TournamentSummary: undefined;
  editUgt: { id: string };
  KnockOutHome: HomeOf;
  groupKnockoutHome: HomeOf;
  AddPlayer: { id: string; categoryId?: string }; // of the tournament
  TournamentDetail: HomeOf;
  UpdateSlots: { id: string }; // of the tournament
  registeredUser: { id: string };
  Participant: { id: string };
  notifyusersTournament: { id: string };
  seedingTable: { id: string };
  EventDraw: HomeOf;
  editpoint: EditPointsOf;
  updatePoints: { id: string; match_id: string }; // of the tournament, and of its croatia match
}

export interface SignedOutRoutes {
  SplashScreen: undefined;
  LoginScreen: undefined;
  OTPScreen: PhoneNumber;
  LoginOTP: PhoneNumber;
  SignUpScreen: Omit<PhoneNumber, 'country'>;
  GSTSignUpScreen: { form: NewAccount };
  ForgotPassword: undefined;
  ForgotPasswordOTP: PhoneNumber;
  ResetPassword: Omit<PhoneNumber, 'country'> & { OTP: string };
  CreatePassword: undefined;
  ConfirmPayment: undefined;
  TabIntro: undefined;
  PlayerDetails: { player?: SamplePlayer };
  WebView: { title: string; link: string };
}
