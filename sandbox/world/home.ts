/*
 * Builds what the home screen shows: tiles, offers, banners and tutorials. Tiles and tutorials are
 * made once, when the module loads, while offers and banners are made anew for the moment handed
 * in. Banners carry the whole event, club or offer they open, read from the stores at the time of
 * the call, so events and clubs have to be seeded before it.
 */
import type { HomeBanner, HomeTile, Offer, Tutorial } from '../../src/services/homeContent.ts';
import { daysLater } from '../clock.ts';
import { clubs } from '../clubs.ts';
import { events } from '../events.ts';
import { seededId } from '../store.ts';
import { blank } from './blank.ts';
import { clubId } from './clubs.ts';
import { eventId } from './events.ts';

const picture = (name: string) => `media:/pictures/${name}.svg`;

/**
 * The last field can only be false, to switch a tile off; a row without it gets true further down.
 */
const seededTiles: [title: string, subtitle: string, icon: string, redirect: string, status?: false][] = [
  ['Bookings', 'Courts you have booked', 'calendar-check', 'MyBookings'],
  ['My Events', 'What you have entered', 'trophy', 'MyEvents'],
  ['Groups', 'Players near you', 'chats', 'Chat'],
  ['Level', 'Set your skill level', 'chart-line-up', 'editProfile'],
  ['Rewards', 'Earn coins with friends', 'gift', 'referral'],
  ['Clubs', 'Courts near you', 'map-pin', 'Play'],
  ['Training', 'Videos from coaches', 'play', 'TrainingTutorials'],
  ['Matchmaking', 'Find players', 'users-three', 'CreateMatches'],
  ['Community', 'Stay in touch', 'chats', 'Feed'],
];

/**
 * Rows stand in the order of the screen: 'Bookings' gets position 1 and 'Community' 9. The id
 * comes from the title, so a new title also means a new id.
 */
export const tiles: HomeTile[] = seededTiles.map(([title, subtitle, icon, redirect, status = true], at) => ({
  _id: seededId(`tile ${title}`),
  title,
  subtitle,
  icon: picture(`tile-${icon}`),
  redirect,
  status,
  position: at + 1,
}));

/**
 * Dates move with now, so both offers are running whenever this is called: the first began 3 days
 * ago and ends in 25. It must stay first, because banners takes the head of this list.
 */
export const offers = (now: Date): Offer[] => [
  {
    _id: seededId('offer early birds'),
    image: picture('offer-mornings'),
    type: 'club',
    title: 'Early Birds: a fifth off before 10 am',
    description:
      '<p>Start the day on court. Every weekday until 10 am, all courts at <b>Whitefield Racket Park</b> cost a fifth less.</p><ul><li>Padel and pickleball</li><li>Show this page at the desk</li></ul>',
    start: daysLater(now, -3).toISOString(),
    end: daysLater(now, 25).toISOString(),
    website: 'quillo.example/early-birds',
    phone_no: 8040000003,
    mail_id: 'whitefield@quillo.example',
  },
  {
    _id: seededId('offer first racket'),
    image: picture('offer-racket'),
    type: 'shop',
    title: 'Your first racket, with a lesson',
    description: '<p>Buy a racket at the desk and learn to hold it: the first lesson is free.</p>',
    start: daysLater(now, -10).toISOString(),
    end: daysLater(now, 50).toISOString(),
    website: 'https://quillo.example/first-racket',
    phone_no: blank,
    mail_id: 'desk@quillo.example',
  },
];

export function banners(now: Date): HomeBanner[] {
  const event = events.get(eventId('Monsoon Doubles'));
  const club = clubs.get(clubId('The Glass Court'));
  // Only the first offer gets a banner.
  const [offer] = offers(now);
  // Without "as const" the type would widen to string and no longer fit the banner's literal one.
  const internal = { url_type: 'internal' } as const;
  // An event or club that the store doesn't have leaves undefined in its place, and the filter at
  // the end drops it: the other banners still show, in this order.
  return [
    event && {
      ...internal,
      _id: 'doubles',
      image: picture('banner-doubles'),
      screen: 'Event' as const,
      prop: event,
    },
    club && {
      ...internal,
      _id: 'rooftop',
      image: picture('banner-rooftop'),
      screen: 'Facility' as const,
      prop: club,
    },
    offer && {
      ...internal,
      _id: 'mornings',
      image: picture('banner-mornings'),
      screen: 'Offer' as const,
      prop: offer,
    },
  ].filter(banner => banner !== undefined);
}

type SeededTutorial = [
  title: string,
  category: string,
  sport: 'Padel' | 'Pickleball',
  picture: string,
  video: string,
];

/**
 * The video goes into youtube_url as written, be it a bare name or a media address. Ids come from
 * titles alone, so a title must be unique across trainings and howTos together.
 */
const tutorialsOf = (seeded: SeededTutorial[]): Tutorial[] =>
  seeded.map(([title, category, sport_type, thumbnail, youtube_url]) => ({
    _id: seededId(`tutorial ${title}`),
    title,
    category,
    sport_type,
    thumbnail_image: picture(thumbnail),
    youtube_url,
  }));

export const trainings = tutorialsOf([
  ['Use the back glass: let it come to you', 'Defence', 'Padel', 'club-blue', 'back-glass'],
  ['The third shot drop', 'Soft game', 'Pickleball', 'club-green', 'third-shot'],
  ['A bandeja that stays low', 'Overheads', 'Padel', 'club-clay', 'bandeja'],
  ['Where to stand when your partner serves', 'Positions', 'Pickleball', 'club-green', 'positions'],
]);

export const howTos = tutorialsOf([
  ['Book a court in a minute', 'Booking', 'Padel', 'club-clay', 'book-a-court'],
  ['Questions that players ask', 'Help', 'Padel', 'club-blue', 'media:/pages/FAQs.html'],
]);
