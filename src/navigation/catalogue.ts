import SplashScreen from '../features/accounts/signIn/SplashScreen';
import HomeScreen from '../features/home/HomeScreen';
import { isDevelopment } from '../platform/recorder';
import { atStart, door, type LazyScreen } from './lazyScreen';
import type { Routes, SignedOutRoutes } from './routes';

type Catalogue<Names> = { [Name in keyof Names]: LazyScreen<Names[Name]> };

// Each names the tab that its screens lie in after a reload.
const accounts = door('Profile', () => import('../features/accounts/screens'));
const bookings = door('Home', () => import('../features/bookings/screens'));
const chat = door('Chat', () => import('../features/chat/screens'));
const clubs = door('Home', () => import('../features/clubs/screens'));
const coaches = door('Home', () => import('../features/coaches/screens'));
const coins = door('Home', () => import('../features/coins/screens'));
const events = door('Events', () => import('../features/events/screens'));
const feed = door('Feed', () => import('../features/feed/screens'));
const gallery = door('Home', () => import('../ui/gallery/Gallery'));
const location = door('Home', () => import('../features/location/ChangeLocation'));
const matches = door('Home', () => import('../features/matches/screens'));
const notifications = door('Home', () => import('../features/notifications/Notifications'));
const offers = door('Home', () => import('../features/offers/OfferDetails'));
const pages = door('Home', () => import('../features/pages/screens'));
const payments = door('Home', () => import('../features/payments/screens'));
const plans = door('Home', () => import('../features/plans/screens'));
const profiles = door('Profile', () => import('../features/profiles/screens'));
const signedOut = door('Home', () => import('../features/accounts/signedOutScreens'));
const tournaments = door('Events', () => import('../features/tournaments/screens'));
const tutorials = door('Home', () => import('../features/tutorials/screens'));

// What belongs to one tournament leads back to its home.
const inTournament = door('Events', () => import('../features/tournaments/screens'), 'KnockOutHome');

// Every screen of the signed-in app. Each tab's stack holds them all, so that every press reaches its screen.
export const catalogue: Catalogue<Routes> = {
  home: atStart(HomeScreen),
  Notifications: notifications(screens => screens.default),
  ChangeLocation: location(screens => screens.default),
  OfferDetails: offers(screens => screens.default),
  TrainingTutorials: tutorials(screens => screens.TrainingTutorials),
  TrainingDetail: tutorials(screens => screens.TrainingDetail),
  HowToTutorials: tutorials(screens => screens.HowToTutorials),

  Play: clubs(screens => screens.BookCourt),
  FacilityDetails: clubs(screens => screens.FacilityDetails),
  CourtSlotBooking: clubs(screens => screens.CourtSlotBooking),
  SelectSlots: clubs(screens => screens.SelectSlots),

  BookingSummary: bookings(screens => screens.BookingSummary),
  BookingConfirmation: bookings(screens => screens.BookingConfirmation),
  BookingDetails: bookings(screens => screens.BookingDetails),
  ExtendSlots: bookings(screens => screens.ExtendSlots),
  Rescheduleslots: bookings(screens => screens.RescheduleSlots),
  MyBookings: bookings(screens => screens.MyBookings),
  addbookingplayer: bookings(screens => screens.AddPlayerForm),
  PaymentFailed: payments(screens => screens.PaymentFailed),

  Matches: matches(screens => screens.Matches),
  ViewMyMatches: matches(screens => screens.ViewMyMatches),
  MatchDetails: matches(screens => screens.MatchDetails),
  CreateMatches: matches(screens => screens.CreateMatches),
  CreateMatchSummary: matches(screens => screens.CreateMatchSummary),
  UserMatchJoinSummary: matches(screens => screens.UserMatchJoinSummary),

  AllEvent: events(screens => screens.Events),
  myEvents: events(screens => screens.MyEvents),
  EventDetails: events(screens => screens.EventDetails),
  EventBooking: events(screens => screens.EventCheckout),
  EventCheckout: events(screens => screens.EventCheckout),
  DetailSummary: { ...events(screens => screens.DetailSummary), over: 'KnockOutHome' },
  EventConfirmation: events(screens => screens.EventConfirmation),
  EventConfirmationPackage: events(screens => screens.EventConfirmation),
  InvitePartner: events(screens => screens.InvitePartner),
  InvitePlayer: events(screens => screens.InvitePlayer),
  InviteConfirmation: events(screens => screens.InviteConfirmation),
  InviteConfirmatiPlayer: events(screens => screens.InviteConfirmationPlayer),
  EventPay: payments(screens => screens.EventPayment),

  TournamentForm: tournaments(screens => screens.CreateTournament),
  TournamentSummary: tournaments(screens => screens.TournamentSummary),
  editUgt: inTournament(screens => screens.EditTournamentDetail),
  KnockOutHome: tournaments(screens => screens.TournamentHome),
  groupKnockoutHome: tournaments(screens => screens.TournamentHome),
  AddPlayer: inTournament(screens => screens.AddPlayer),
  TournamentDetail: tournaments(screens => screens.TournamentHome),
  UpdateSlots: inTournament(screens => screens.UpdateSlots),
  registeredUser: inTournament(screens => screens.RegisteredUsers),
  Participant: inTournament(screens => screens.RegisteredUsers),
  notifyusersTournament: inTournament(screens => screens.NotifyUsersTournament),
  seedingTable: inTournament(screens => screens.SeedingScreen),
  EventDraw: tournaments(screens => screens.TournamentHome, { tab: 'Draw' }),
  editpoint: inTournament(screens => screens.EditPoints),
  updatePoints: inTournament(screens => screens.UpdatePoints),

  ChatList: chat(screens => screens.ChatList),
  MessageBox: chat(screens => screens.MessageBox),
  help: chat(screens => screens.Help),
  ChatGroupProfile: chat(screens => screens.ChatGroupProfile),
  ChatUserProfile: chat(screens => screens.ChatUserProfile),
  ChatFindPlayers: chat(screens => screens.FindPlayers),
  ChatCreateGroup: chat(screens => screens.ChatCreateGroup),

  FindCoach: coaches(screens => screens.FindCoach),
  OurCoachingPrograms: coaches(screens => screens.OurCoachingPrograms),
  CoachDetails: coaches(screens => screens.CoachDetails),
  CoachProgrameDetails: coaches(screens => screens.CoachProgrameDetails),
  coachform: coaches(screens => screens.CoachApplyForm),

  packageList: plans(screens => screens.PackageList),
  MembershipList: plans(screens => screens.MembershipList),
  IndivisualMembershipList: plans(screens => screens.IndivisualMembershipList),
  packagesDetail: plans(screens => screens.PackageDetails),
  MembershipDetails: plans(screens => screens.MembershipDetails),
  IndivisualMembershipDetails: plans(screens => screens.IndivisualMembershipDetails),
  packageconfirmation: plans(screens => screens.PackageConfirmation),
  MembershipConfirmation: plans(screens => screens.MembershipConfirmation),
  IndivisualMembershipConfirmation: plans(screens => screens.IndivisualMembershipConfirmation),
  myPackages: plans(screens => screens.MyPackages),
  MyMembership: plans(screens => screens.MyMemberships),
  quillocoins: coins(screens => screens.QuilloCoins),
  referral: coins(screens => screens.Referral),

  Accounts: profiles(screens => screens.Accounts),
  profile1: profiles(screens => screens.Profile),
  facilityProfile: profiles(screens => screens.FacilityProfile),
  facilitySignup: profiles(screens => screens.OwnClub),
  follower: profiles(screens => screens.Followers),

  AccountPanel: { ...accounts(screens => screens.AccountPanel), animation: 'slide_from_left' },
  editProfile: accounts(screens => screens.EditProfile),
  GSTDetails: accounts(screens => screens.GSTDetails),
  invites: accounts(screens => screens.Invites),
  TabIntro: signedOut(screens => screens.TabIntro),

  feed: feed(screens => screens.Feed),
  postdetail: feed(screens => screens.PostDetail),

  Faqs: pages(screens => screens.Faqs),
  terms: pages(screens => screens.Tnc),
  policy: pages(screens => screens.CancellationPolicy),
  contactUs: pages(screens => screens.Contact),
  contact: pages(screens => screens.Contact),
  howtoRead: pages(screens => screens.WebView),

  ...(isDevelopment && { Gallery: gallery(screens => screens.default) }),
};

export const signedOutCatalogue: Catalogue<SignedOutRoutes> = {
  SplashScreen: atStart(SplashScreen),
  LoginScreen: signedOut(screens => screens.LoginScreen),
  OTPScreen: signedOut(screens => screens.OTPScreen, {
    phoneNumber: '',
    country: 'India',
    country_code: '+91',
  }),
  LoginOTP: signedOut(screens => screens.LoginOTP),
  SignUpScreen: signedOut(screens => screens.SignUpScreen),
  GSTSignUpScreen: signedOut(screens => screens.GSTSignUpScreen),
  ForgotPassword: signedOut(screens => screens.ForgotPassword),
  ForgotPasswordOTP: signedOut(screens => screens.ForgotPasswordOTP),
  ResetPassword: signedOut(screens => screens.ResetPassword),
  CreatePassword: signedOut(screens => screens.CreatePassword),
  ConfirmPayment: payments(screens => screens.PaymentConfirmation),
  TabIntro: signedOut(screens => screens.TabIntro),
  PlayerDetails: signedOut(screens => screens.PlayerDetails),
  WebView: pages(screens => screens.WebView),
};
