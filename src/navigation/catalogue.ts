import type { Tab } from '../shell/destinations';
import { addScreens } from '../shell/opens';
import { lazyScreen, type LazyScreen } from './lazyScreen';
import type { Routes, SignedOutRoutes } from './routes';

type Catalogue<Names> = { [Name in keyof Names]: LazyScreen<Names[Name]> };

const clubs = () => import('../features/clubs/screens');

// Every screen of the signed-in app. Each tab's stack holds them all, so that every press reaches its screen.
export const catalogue: Catalogue<Routes> = {
  home: lazyScreen(() => import('../features/home/HomeScreen')),
  Accounts: lazyScreen(() => import('../features/accounts/Accounts')),
  AccountPanel: {
    ...lazyScreen(() => import('../features/accounts/AccountPanel')),
    animation: 'slide_from_left',
  },
  editProfile: lazyScreen(() => import('../features/accounts/EditProfile')),
  GSTDetails: lazyScreen(() => import('../features/accounts/GSTDetails')),
  TabIntro: lazyScreen(() => import('../features/accounts/TabIntro')),
  invites: lazyScreen(() => import('../features/accounts/Invites')),
  Faqs: lazyScreen(() => import('../features/pages/Faqs')),
  terms: lazyScreen(() => import('../features/pages/Tnc')),
  policy: lazyScreen(() => import('../features/pages/CancellationPolicy')),
  contactUs: lazyScreen(() => import('../features/pages/Contact')),
  contact: lazyScreen(() => import('../features/pages/Contact')),
  howtoRead: lazyScreen(() => import('../features/pages/WebView')),
  ChangeLocation: lazyScreen(() => import('../features/location/ChangeLocation')),
  Notifications: lazyScreen(() => import('../features/notifications/Notifications')),
  OfferDetails: lazyScreen(() => import('../features/offers/OfferDetails')),
  TrainingTutorials: lazyScreen(() => import('../features/tutorials/TrainingTutorials')),
  HowToTutorials: lazyScreen(() => import('../features/tutorials/HowToTutorials')),
  TrainingDetail: lazyScreen(() => import('../features/tutorials/TrainingDetail')),
  Gallery: lazyScreen(() => import('../ui/gallery/Gallery')),
  Play: lazyScreen(async () => ({ default: (await clubs()).BookCourt })),
  FacilityDetails: lazyScreen(async () => ({ default: (await clubs()).FacilityDetails })),
  CourtSlotBooking: lazyScreen(async () => ({ default: (await clubs()).CourtSlotBooking })),
  ExtendSlots: lazyScreen(async () => ({ default: (await clubs()).ExtendSlots })),
  Rescheduleslots: lazyScreen(async () => ({ default: (await clubs()).RescheduleSlots })),
  SelectSlots: lazyScreen(async () => ({ default: (await clubs()).SelectSlots })),
  BookingSummary: lazyScreen(() => import('../features/bookings/BookingSummary')),
  BookingConfirmation: lazyScreen(() => import('../features/bookings/BookingConfirmation')),
  BookingDetails: lazyScreen(() => import('../features/bookings/BookingDetails')),
  MyBookings: lazyScreen(() => import('../features/bookings/MyBookings')),
  addbookingplayer: lazyScreen(() => import('../features/bookings/players/AddPlayerForm')),
  PaymentFailed: lazyScreen(() => import('../features/payments/PaymentFailed')),
};

addScreens(Object.keys(catalogue));

const numberScreen = (name: 'LoginScreen' | 'ForgotPassword') =>
  lazyScreen<undefined>(async () => ({
    default: (await import('../features/accounts/numberScreens'))[name],
  }));

export const signedOutCatalogue: Catalogue<SignedOutRoutes> = {
  SplashScreen: lazyScreen(() => import('../features/accounts/SplashScreen')),
  LoginScreen: numberScreen('LoginScreen'),
  OTPScreen: lazyScreen(() => import('../features/accounts/OTPScreen'), {
    phoneNumber: '',
    country: 'India',
    country_code: '+91',
  }),
  LoginOTP: lazyScreen(() => import('../features/accounts/LoginOTP')),
  SignUpScreen: lazyScreen(() => import('../features/accounts/SignUpScreen')),
  GSTSignUpScreen: lazyScreen(() => import('../features/accounts/GSTSignUpScreen')),
  ForgotPassword: numberScreen('ForgotPassword'),
  ForgotPasswordOTP: lazyScreen(() => import('../features/accounts/ForgotPasswordOTP')),
  ResetPassword: lazyScreen(() => import('../features/accounts/ResetPassword')),
  CreatePassword: lazyScreen(() => import('../features/accounts/CreatePassword')),
  ConfirmPayment: lazyScreen(() => import('../features/accounts/PaymentConfirmation')),
  TabIntro: lazyScreen(() => import('../features/accounts/TabIntro')),
  PlayerDetails: lazyScreen(() => import('../features/accounts/PlayerDetails')),
  WebView: lazyScreen(() => import('../features/pages/WebView')),
};

// Where each tab starts.
export const firstOfTab: Partial<Record<Tab, keyof Routes>> = {
  Home: 'home',
  Profile: 'Accounts',
};
