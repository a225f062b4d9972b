// How a player gets to each screen. Tests that hold for all screens go through these tables, and the types ask for a
// row for every screen of the catalogues.
import { expect, type Locator, type Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import type { Routes, SignedOutRoutes } from '../src/navigation/routes';
import { fillTournament } from './tournamentForm';

/**
 * A string has to be the button's whole name, in the same case, because `visit` asks for it with
 * `exact`; an expression may match any part of the name, so most here are anchored. A radio, a
 * tab, a checkbox or a text box needs a function.
 */
type Step = string | RegExp | ((page: Page) => Promise<unknown>); // a button's name, or anything else

/**
 * A row starts in one of two ways: at an address made of its name or `route` and its `id`, or,
 * with `from`, where another row ends. With `from`, `visit` reads neither `id` nor `route`, so
 * setting them there changes nothing.
 */
export interface Visit {
  /**
   * A string matches any part of a text, whatever its case. The bad days look for the same text
   * again, to tell whether the content has outlived a failed answer.
   */
  shows: string | RegExp; // once it has loaded; best something that came from the services
  /**
   * Put behind the slash just as it is, so it may carry a query too, as the row of `updatePoints`
   * does with its `match_id`.
   */
  id?: string; // in its address
  /**
   * Needed by the rows of `tabs`, whose names are descriptions and no addresses.
   */
  route?: keyof Routes; // in its address, if that is not the row's name
  /**
   * Rows may be chained to any depth, but the chain has to end in a row without `from`: `visit`
   * and `playerOf` both follow it by calling themselves, and a circle would never end.
   */
  from?: keyof Routes | keyof SignedOutRoutes; // where the steps begin, if not at its own address
  /**
   * Also taken without `from`, once the address has been opened: `TournamentDetail` presses a tab
   * that way.
   */
  steps?: Step[];
  /**
   * Unless told, it is taken from the row that `from` names. The whole chain is walked by one
   * player, so a number given here also has to suit the screens on the way.
   */
  player?: string; // 9000000001 unless told
}

const baseline = seededId('club Baseline Padel Club');
const jayanagar = seededId('club Jayanagar Sports House');
/**
 * Named because `updatePoints` needs it twice: as the id in the address, and inside the words from
 * which the category's id, and from that the match's id, are worked out.
 */
const league = seededId('tournament Harvest League');
/**
 * Matches names that begin like "Mon 05 Jan", with two digits for the day. Counting starts at 0,
 * so this is the second such radio, which is tomorrow as long as the list begins with today.
 */
const tomorrow: Step = page =>
  page
    .getByRole('radio', { name: /^\w+ \d\d \w+/ })
    .nth(1)
    .click();
/**
 * Gives back a step and types nothing yet. The name may be just a part of the box's label, and
 * where several boxes fit, the last in the page is taken. What was in the box is replaced, not
 * added to.
 */
const typing =
  (name: string, text: string): Step =>
  page =>
    page.getByRole('textbox', { name }).last().fill(text);
const event = (name: string) => seededId(`event ${name}`);
/**
 * Both boxes are filled before the press. Two rows share this list, one from `EventBooking` and
 * one that starts at its own address; `visit` only reads it.
 */
const partner = [typing('Full Name', 'Zoya Khan'), typing('Phone Number', '9845012345'), 'Continue'];
/**
 * The radio is looked for after the button /^Category/ has been pressed, so in `EventCheckout`
 * this step has to stay behind that one.
 */
const category: Step = page => page.getByRole('radio', { name: 'Open Doubles' }).click();
/**
 * Asks for no name, so the page must hold exactly one checkbox: Playwright refuses to click when a
 * locator fits several.
 */
const solo: Step = page => page.getByRole('checkbox').click();
/**
 * Serves both signing up and resetting a password, since each goes on from a screen with a box for
 * a code.
 */
const code = [typing('Code', '123456'), 'Continue'];

/**
 * A key is also the name in the address, so it has to keep the spelling and case of the route.
 * Long ways are built from short ones: `EventConfirmationPackage` starts from `EventCheckout`,
 * which starts from `EventDetails`, the only one opened by address. Each row in between has to
 * show its own text before the next steps begin, so a broken screen also fails the rows that pass
 * through it.
 */
export const screens: Record<keyof Routes, Visit> = {
  home: { shows: 'Top Clubs' },
  Notifications: { shows: 'Join match request' },
  ChangeLocation: { shows: 'Enter Your' },
  OfferDetails: { id: seededId('offer early birds'), shows: 'Early Birds' },
  TrainingTutorials: { shows: 'The third shot drop' },
  TrainingDetail: { from: 'TrainingTutorials', steps: [/The third shot drop/], shows: 'Training' },
  HowToTutorials: { shows: 'Book a court in a minute' },

  Play: { shows: 'The Glass Court' },
  FacilityDetails: { id: baseline, shows: 'Amenities' },
  CourtSlotBooking: { from: 'FacilityDetails', steps: ['Book Court', tomorrow], shows: '18:00' },
  SelectSlots: { shows: 'Select Slots' },

  BookingSummary: {
    from: 'CourtSlotBooking',
    steps: [/^18:00/, /^Court 1/, 'Book Court'],
    shows: '₹1180.00',
  },
  BookingConfirmation: { from: 'BookingSummary', steps: ['Confirm Booking', 'Pay'], shows: 'Yay!' },
  PaymentFailed: { shows: 'Payment Failed' },
  MyBookings: { shows: 'Baseline Padel Club' },
  BookingDetails: { from: 'MyBookings', steps: [/07:00pm - 08:00pm/], shows: 'Ananya Iyer' },
  addbookingplayer: { from: 'BookingDetails', steps: ['Add Players Manually'], shows: 'Add More' },
  ExtendSlots: { from: 'BookingDetails', steps: ['Extend Slots'], shows: '20:00' },
  Rescheduleslots: { from: 'BookingDetails', steps: ['Reschedule'], shows: '20:00' },

  Matches: { shows: 'Whitefield Racket Park' },
  ViewMyMatches: { id: seededId('person 3'), shows: 'Whitefield Racket Park' },
  MatchDetails: { id: seededId('match his own'), shows: 'Kavya' },
  UserMatchJoinSummary: { id: seededId('match invitation'), shows: 'Amount for 1 player' },
  CreateMatches: { from: 'FacilityDetails', steps: ['Create Match', tomorrow], shows: '18:00' },
  CreateMatchSummary: { from: 'CreateMatches', steps: [/^18:00/, /^Court 1/, 'Continue'], shows: '₹1180.00' },

  AllEvent: { shows: 'Garden City Knockout' },
  myEvents: { shows: 'Sunday Ladder' },
  EventDetails: { id: event('Bengaluru Padel Open'), shows: 'Warm-up' },
  EventBooking: { id: event('Pickle and Pancakes'), shows: '₹354.00' },
  EventCheckout: { from: 'EventDetails', steps: ['Register Now', /^Category/, category], shows: '₹1416.00' },
  DetailSummary: { id: seededId('tournament Garden City Knockout'), shows: '₹1180.00' },
  EventConfirmation: { from: 'myEvents', steps: ['Sunday Ladder'], shows: '₹1180.00' },
  EventConfirmationPackage: {
    from: 'EventCheckout',
    steps: [solo, 'I Agree', 'Confirm and Pay', 'Pay'],
    shows: 'Booking Confirmed.',
  },
  InvitePartner: { from: 'EventBooking', steps: ['Invite Partner'], shows: 'your partner details' },
  InviteConfirmation: { from: 'InvitePartner', steps: partner, shows: 'will be notified' },
  InvitePlayer: { id: event('Pickle and Pancakes'), shows: 'your partner details' },
  InviteConfirmatiPlayer: { from: 'InvitePlayer', steps: partner, shows: 'will be notified' },
  EventPay: { shows: 'Confirm Booking and Pay' },

  TournamentForm: { player: '9000000003', shows: 'Mixed Doubles' },
  TournamentSummary: { from: 'TournamentForm', steps: [fillTournament, 'Continue'], shows: '₹1180' },
  editUgt: {
    player: '9000000003',
    id: seededId('tournament Jayanagar Pickleball Cup'),
    shows: 'Open Doubles',
  },
  KnockOutHome: { id: seededId('tournament Garden City Knockout'), shows: 'Garden City Knockout' },
  groupKnockoutHome: {
    id: seededId('tournament South Zone Championship'),
    player: '9000000003',
    shows: 'Groups+KO',
  },
  AddPlayer: { from: 'groupKnockoutHome', steps: ['Add Player'], shows: 'Rohan Mehta' },
  UpdateSlots: { id: seededId('tournament Harvest Round Robin'), shows: 'Available', player: '9000000003' },
  TournamentDetail: {
    id: seededId('tournament Harvest Knockout'),
    player: '9000000003',
    steps: [page => page.getByRole('tab', { name: 'Update Score' }).click()],
    shows: 'Match Count: 3',
  },
  editpoint: { id: seededId('tournament Harvest NRT'), shows: '50 Pts', player: '9000000003' },
  updatePoints: {
    id: `${league}?match_id=${seededId(`match 1 of ${seededId(`Open Doubles of ${league}`)}`)}`,
    player: '9000000003',
    shows: 'Arjun',
  },
  registeredUser: {
    id: seededId('tournament Terrace Pickleball Weekend'),
    player: '9000000003',
    shows: 'Aditya Kulkarni', // the second of a pair
  },
  Participant: { id: seededId('tournament Lakeview Knockout'), shows: 'Rohan' },
  notifyusersTournament: {
    id: seededId('tournament Lakeview Knockout'),
    player: '9000000003',
    shows: 'Rohan',
  },
  seedingTable: { id: seededId('tournament Lakeview Knockout'), player: '9000000003', shows: 'Rohan' },
  EventDraw: { id: seededId('tournament Harvest Knockout'), shows: 'BYE' },

  ChatList: { shows: 'Friday Night Padel' },
  MessageBox: { id: seededId('chat Friday Night Padel'), shows: 'Me too, with snacks.' },
  help: { from: 'home', steps: ['Help'], shows: 'Quillo Support' },
  ChatGroupProfile: { id: seededId('chat Friday Night Padel'), shows: 'Vikram Shetty' },
  ChatUserProfile: {
    from: 'ChatList',
    steps: [/^Office League/, /tap here for group info/, /^Vikram Shetty/],
    shows: 'Player Info',
  },
  ChatFindPlayers: { shows: 'Kavya Reddy' },
  ChatCreateGroup: {
    from: 'ChatFindPlayers',
    steps: [/^Kavya Reddy/, /^Priya Nair/, 'Create a group'],
    shows: 'Selected Players List',
  },

  FindCoach: { shows: 'Kitchen Tactics' },
  OurCoachingPrograms: { shows: 'Kitchen Tactics' },
  CoachDetails: { id: seededId('coach Arjun Rao'), shows: 'Leela Thomas' },
  CoachProgrameDetails: { id: seededId('program Padel in Four Weeks'), shows: '₹4000' },
  coachform: { shows: 'Attach File' },

  packageList: { id: seededId('club Whitefield Racket Park'), shows: 'Any Game' },
  MembershipList: { id: baseline, shows: 'One Season' },
  IndivisualMembershipList: { id: jayanagar, shows: 'Early Birds' },
  packagesDetail: { shows: '₹6500/-' },
  MembershipDetails: { id: baseline, shows: '₹6900/-' },
  IndivisualMembershipDetails: { id: jayanagar, shows: '₹4500/-' },
  packageconfirmation: { from: 'packagesDetail', steps: ['Buy Hourly Pass', 'Pay'], shows: 'Yay!' },
  MembershipConfirmation: { from: 'MembershipDetails', steps: ['Buy Membership', 'Pay'], shows: 'Yay!' },
  IndivisualMembershipConfirmation: {
    from: 'IndivisualMembershipDetails',
    steps: ['Buy Membership', 'Pay'],
    shows: 'Yay!',
  },
  myPackages: { id: seededId('a used-up pass'), shows: 'Total: 10 hrs' },
  MyMembership: { id: seededId('a club membership'), shows: 'Session Details' },
  quillocoins: { shows: 'Referral Reward' },
  referral: { shows: 'ROH001' },

  Accounts: { shows: 'Hours left' },
  profile1: { id: seededId('person 2'), shows: 'Favourite Clubs' },
  facilityProfile: { id: seededId('club account'), shows: 'Amenities' },
  facilitySignup: { player: '9000000099', shows: 'Amenities' },
  follower: { id: seededId('person 1'), shows: 'Priya Nair' },

  AccountPanel: { shows: 'Logout' },
  editProfile: { shows: 'Rohan' },
  GSTDetails: { shows: 'GST Details' },
  invites: { shows: 'Invites' },
  TabIntro: { shows: 'Top Clubs' }, // whoever has seen the tour is led home

  feed: { shows: 'Match point saved twice' },
  postdetail: { id: seededId('post match point'), shows: 'Match point saved twice' },

  Faqs: { shows: 'FAQ' },
  terms: { shows: 'Terms' },
  policy: { shows: 'Policy' },
  contactUs: { shows: 'Contact Us' },
  contact: { shows: 'Contact Us' },
  howtoRead: { from: 'HowToTutorials', steps: [/Questions that players ask/], shows: 'Questions that' },
};

/**
 * The tab is pressed first, then whatever is in `then`, and `shows` is looked for last, although
 * it stands before `then` here. With 'Harvest League', 'Fixtures', 'Team1', 'Edit fixtures' the
 * page opens at that league's id, presses Fixtures, then Edit fixtures, and waits for Team1. The
 * name is exact, so a tab that merely contains it is not pressed.
 */
const tabOf = (tournament: string, name: string, shows: string, ...then: Step[]): Visit => ({
  route: 'KnockOutHome',
  id: seededId(`tournament ${tournament}`),
  player: '9000000003',
  steps: [page => page.getByRole('tab', { name, exact: true }).click(), ...then],
  shows,
});

// Tabs that are screens in all but their address.
export const tabs = {
  'the schedule of a round robin': tabOf('Lakeview Round Robin', 'Draw', 'Points Per Match'),
  'the schedule of a league': tabOf('Lakeview League', 'Draw', 'Frequency'),
  'the schedule of groups': tabOf('Lakeview Groups', 'Draw', 'Number of Groups'),
  'the schedule of rounds': tabOf('Lakeview NRT', 'Draw', 'R3-150'),
  'the fixtures of a group': tabOf('Harvest Groups', 'Fixtures', 'Group B'),
  'the fixtures while edited': tabOf('Harvest League', 'Fixtures', 'Team1', 'Edit fixtures'),
  'the matches of a round robin': tabOf('Harvest Round Robin', 'Matches', 'Match Count: 6'),
  'the scores of a croatia league': tabOf('Harvest League', 'Update Score', 'Match Count: 6'),
  'the scores of a group': tabOf('Harvest Groups', 'Update Score', 'Match Count: 3'),
  'the standings of a league': tabOf('Harvest League', 'Standings', 'Matches Won'),
  'the standings of a group': tabOf('Harvest Groups', 'Standings', 'Matches Won'),
  'the leaderboard of a group': tabOf('Harvest Groups', 'LeaderBoard', '4 Pts'),
  'the leaderboard of rounds': tabOf('Harvest NRT', 'LeaderBoard', '50 Pts'),
} satisfies Record<string, Visit>;

/**
 * These are visited without signing in. Where `shows` is /\w/, any visible letter or digit will
 * do, so such a row proves only that the page is not blank. `TabIntro` has a row in both tables,
 * because a signed-in player sees something else there.
 */
export const signedOutScreens: Record<keyof SignedOutRoutes, Visit> = {
  SplashScreen: { shows: 'Discover players' },
  LoginScreen: { from: 'SplashScreen', steps: ['Skip'], shows: 'Login' },
  OTPScreen: { shows: 'Continue' },
  LoginOTP: {
    from: 'LoginScreen',
    steps: [typing('Phone number', '9845012345'), 'Continue'],
    shows: 'Enter Code',
  },
  SignUpScreen: { from: 'LoginOTP', steps: code, shows: 'First Name' },
  GSTSignUpScreen: { shows: 'GST Details' },
  ForgotPassword: { shows: 'Forgot Password' },
  ForgotPasswordOTP: {
    from: 'ForgotPassword',
    steps: [typing('Phone number', '9000000001'), 'Continue'],
    shows: 'via SMS',
  },
  ResetPassword: { from: 'ForgotPasswordOTP', steps: code, shows: 'Reset Password' },
  CreatePassword: { shows: 'Create Your' },
  ConfirmPayment: { shows: /\w/ },
  TabIntro: { shows: /\w/ },
  PlayerDetails: { shows: /\w/ },
  WebView: { shows: 'There is no page to show' },
};

// What opens over a screen, and the buttons that open it.
export const layers: Record<
  string,
  { on: keyof Routes | keyof SignedOutRoutes | keyof typeof tabs; opens: (string | RegExp)[] }
> = {
  sports: { on: 'home', opens: ['Sport filter'] },
  sharing: { on: 'home', opens: [/^Share /] },
  'the filter of clubs': { on: 'Play', opens: ['Filter'] },
  'the filter of matches': { on: 'Matches', opens: ['Filter'] },
  'the clubs for a match': { on: 'CreateMatches', opens: [/^Facility:/] },
  "a match's settings": { on: 'MatchDetails', opens: [/Edit$/] },
  'players for a match': { on: 'MatchDetails', opens: ['Add extra player 2'] },
  'adding a column': { on: 'editpoint', opens: ['Edit leaderboard', 'Add column'] },
  'the filter of events': { on: 'AllEvent', opens: ['Filter'] },
  "a match's referee": { on: 'TournamentDetail', opens: [/^\+ Match Referee/] },
  'picking a partner': { on: 'EventBooking', opens: ['+ Add Player'] },
  "a tournament's options": { on: 'groupKnockoutHome', opens: ['Tournament options'] },
  'the last day to register': { on: 'groupKnockoutHome', opens: ['Edit last date'] },
  contacts: { on: 'groupKnockoutHome', opens: ['Invite Player'] },
  'a slot length': { on: 'TournamentForm', opens: [/^Slot Duration\*:/] },
  'a time': { on: 'TournamentForm', opens: [/^Tournament Start Time/] },
  "a category's ratings": { on: 'TournamentForm', opens: ['Add More Category', /^Rating/] },
  "the courts' names": { on: 'the schedule of a league', opens: ['Edit court names'] },
  'moving a match': { on: 'the fixtures while edited', opens: [/^Update slot /, '15:00'] },
  'a seed explained': { on: 'seedingTable', opens: ['About Q. Status'] },
  'removing a player': { on: 'registeredUser', opens: [/^Remove player/] },
  'a payment': { on: 'BookingSummary', opens: ['Confirm Booking'] },
  'adding players': { on: 'BookingDetails', opens: ['+ Add Player'] },
  'cancelling a booking': { on: 'BookingDetails', opens: [/^Cancel/] },
  'an invoice': { on: 'MyBookings', opens: [/06:00pm - 07:30pm/, 'Invoice'] },
  'the filter of coaches': { on: 'FindCoach', opens: ['Filter'] },
  'the filter of programmes': { on: 'OurCoachingPrograms', opens: ['Filter'] },
  "a coach's languages": { on: 'coachform', opens: [/^Languages:/] },
  'the clubs that sell passes': { on: 'packagesDetail', opens: [/^Club: /] },
  'the history of a pass': { on: 'myPackages', opens: ['View History'] },
  'a photo, under its sheet': { on: 'editProfile', opens: ['Your photo'] },
  'a date': { on: 'editProfile', opens: [/^Age/] },
  'the menu of a profile': { on: 'Accounts', opens: ['More'] },
  'skill levels': { on: 'AccountPanel', opens: ['Change Padel level'] },
  'deleting an account': { on: 'AccountPanel', opens: ['Delete Account'] },
  countries: { on: 'LoginScreen', opens: [/^Country/] },
  comments: { on: 'postdetail', opens: [/^Comment on/] },
  likes: { on: 'postdetail', opens: [/^5 likes/] },
  'searching the feed': { on: 'feed', opens: ['Search'] },
  'what a post is made of': { on: 'feed', opens: ['Add'] },
  'a new post': { on: 'feed', opens: ['Add', 'Text'] },
  stories: { on: 'feed', opens: ['New stories of Ananya Iyer'] },
};

/**
 * For a name in both tables, such as `TabIntro`, the later spread wins, so `from` would lead to
 * the signed-in row. The rows of `tabs` are left out: `from` cannot name them.
 */
const ways = { ...signedOutScreens, ...screens };

/**
 * The row's own player goes first, then that of the row it starts from, and so on to the start of
 * the chain. `AddPlayer` names none, but starts from `groupKnockoutHome` and so gets 9000000003;
 * `BookingConfirmation` goes back three rows to `FacilityDetails`, finds none and gets 9000000001.
 */
export const playerOf = ({ player, from }: Visit): string =>
  player ?? (from ? playerOf(ways[from]) : '9000000001');

/**
 * Unlike the presses in `visit`, this does not settle for the first match: if several buttons fit,
 * a click fails. Passing a Locator narrows the search to one part of the page.
 */
export const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true });

/**
 * Leaves out text that is in the page but hidden. It may still fit several elements, so callers
 * either count them or take the first.
 */
export const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });

// A service searches once the typing has paused: until what it leaves out is gone, the list may change under a press.
export async function search(field: Locator, words: string, leftOut: Locator) {
  // Without this the last check could pass before the list had even loaded, when nothing is there
  // to be left out, and the wait would prove nothing.
  await expect(leftOut).toBeVisible();
  await field.fill(words);
  // Tries again until the element is out of the page; being hidden is not enough. So `leftOut` has
  // to be an entry that `words` does not find, or this runs into its timeout.
  await expect(leftOut).toHaveCount(0);
}

// A finger rests on it and lifts: Playwright itself holds only a mouse.
export async function holdByFinger(page: Page, target: Locator) {
  // Such sessions exist in Chromium alone, so a test that holds by finger cannot run in another
  // browser.
  const finger = await page.context().newCDPSession(page);
  // There is no box for an element that is not visible, and then this line throws. Nothing scrolls
  // here either: the target has to be in view already, as the touch goes to a point of the
  // viewport.
  const { x, y, width, height } = (await target.boundingBox())!;
  // The middle of the target: a box at 20, 100 that is 200 wide and 40 high is touched at 120,
  // 120.
  const touchPoints = [{ x: x + width / 2, y: y + height / 2 }];
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  // The finger stays down without moving. The wait has to outlast the time after which the target
  // takes a touch for a hold, or it counts as a tap.
  await page.waitForTimeout(700);
  // The list names the fingers still down, so it has to be empty when the only one lifts.
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

// Whoever visits has signed in before, as `playerOf` tells, or not at all for the way in.
export async function visit(page: Page, name: string, { shows, id, route, from, steps = [] }: Visit) {
  // With `from`, the other row is visited in full, its own checks included, before any step is
  // taken here. Otherwise the address is put together: `Notifications` opens /Notifications, and a
  // row of `tabs` opens /KnockOutHome/ followed by its id.
  await (from ? visit(page, from, ways[from]) : page.goto(`/${route ?? name}${id ? `/${id}` : ''}`));
  // One after the other, because a press often brings up the next button: 'Pay' is wanted only
  // after 'Confirm Booking'. No wait is needed in between, as a click itself waits for its button.
  for (const step of steps) {
    // Several buttons may fit an expression such as /^18:00/, and without `first` the click would
    // fail. A function has to make its own choice.
    await (typeof step === 'function'
      ? step(page)
      : page.getByRole('button', { name: step, exact: true }).first().click());
  }
  // The text alone could mislead: several confirmations show 'Yay!', and a price may already stand
  // on the screen before. The slash keeps `MembershipConfirmation` from fitting
  // /IndivisualMembershipConfirmation, and `\b` keeps `EventConfirmation` from fitting
  // /EventConfirmationPackage. Rows without `from` are not checked, since `TabIntro` leads on to
  // home and the names of `tabs` are in no address.
  if (from) await expect(page).toHaveURL(new RegExp(`/${name}\\b`));
  // The text may stand in several places, and the check accepts only one element, hence `first`.
  // Waiting here lets the caller, or the next row of a chain, begin on a screen that has loaded.
  await expect(shown(page, shows).first()).toBeVisible();
}
