// What a share says, and the address on the web site that goes with it.
import type { CoachingProgram, CoachProfile } from '../services/coaching';
import type { Facility } from '../services/clubs';
import type { FrontEndConfig } from '../services/configuration';
import type { ClubEvent, Tournament } from '../services/events';
import type { Offer, Tutorial } from '../services/homeContent';
import type { Match } from '../services/matches';
import type { TournamentMatch } from '../services/tournamentMatches';
import { clubTime } from './clubTime';
import { setsOf } from './sets';
import { venueOf } from './venueOf';

export const ShareLinks = {
  shareMatch: '/mm',
  shareClub: '/cb',
  shareCoach: '/ch', // and videos
  shareCoachProgram: '/chp',
  shareOffers: '/of',
  shareTournaments: '/st',
  shareTournamentsUgt: '/stu',
  shareposts: '/ps',
  shareProfile: '/sp',
  shareProfilefacility: '/spf',
  referalProgram: '/rf',
};

// `site` is the web site's address.
const shareLink = (site: string, link: keyof typeof ShareLinks, id: string) =>
  `${site}${ShareLinks[link]}/${encodeURIComponent(id)}`;

export interface ShareText {
  message: string;
  url: string;
  picture?: string; // the item's own
  scoreCard?: string;
}

interface Shareable {
  match: Match;
  eventMatch: Match;
  result: Match;
  resultInFull: Match; // with its day, time and club
  matchOfProfile: Match;
  club: Facility;
  coach: CoachProfile;
  tutorial: Tutorial;
  program: CoachingProgram;
  programOfCoach: CoachingProgram; // on the coach's profile
  offer: Offer;
  event: ClubEvent;
  tournament: Tournament;
  tournamentInFull: Tournament; // with its name, place and start, whatever its tag
  tournamentMatch: TournamentMatch;
  matchToScore: TournamentMatch; // among those whose score the user enters
  venue: { name: string; url: string }; // the event's name, and the place on a map
  post: string; // by id, as all that follows
  ownProfile: string;
  profile: string;
  clubProfile: string;
  referral: string; // the user's code
}

type Texts = Pick<FrontEndConfig, (typeof eventTexts)[keyof typeof eventTexts]>;

interface Wording<Item> {
  link?: keyof typeof ShareLinks; // none for an item that brings its own address
  message: (item: Item, texts: Texts) => string;
  picture?: (item: Item) => string | undefined;
  scoreCard?: (item: Item) => string;
}

const wordings: { [Kind in keyof Shareable]: Wording<Shareable[Kind]> } = {
  match: { link: 'shareMatch', message: invitation },
  eventMatch: { link: 'shareMatch', message: invitationAtEvent },
  result: {
    link: 'shareMatch',
    message: () => 'Check out the match scores played by us',
    scoreCard: shareMatchScoreCard,
  },
  resultInFull: {
    link: 'shareMatch',
    message: ({ booking_date, start_time, facility }) =>
      `Check out the match scores played by us on ${clubTime(booking_date, 'DD/MM/YYYY')}` +
      ` - ${clubTime(start_time, 'hh:mm a')} at ${facility?.name ?? ''}`,
    scoreCard: shareMatchScoreCard,
  },
  matchOfProfile: { link: 'shareMatch', message: () => 'Check out this match \n' },
  club: {
    link: 'shareClub',
    message: ({ sport_type = 'all', name }) =>
      `Play ${sport_type} at your favorite clubs!. Check out the ${name} near you using the below link \nLink:`,
    picture: ({ image }) => image,
  },
  coach: {
    link: 'shareCoach',
    message: ({ name }) =>
      `Learn from the skillful coaches like ${name}. View his profile using the below link \nLink:`,
    picture: ({ image }) => image,
  },
  tutorial: {
    link: 'shareCoach',
    message: ({ sport_type }) =>
      `Learn ${sport_type} from the best of the best on quillo using the below \nLink:`,
    picture: ({ thumbnail_image }) => thumbnail_image,
  },
  program: {
    link: 'shareCoachProgram',
    message: ({ sport_type, title, coach, facility }) =>
      `Check out the ${sport_type ? `${sport_type.toLowerCase()} ` : ''}coaching program ${title}. ` +
      `Register for the course${coach?.name ? ` taken by Mr. ${coach.name}` : ''}` +
      `${facility?.name ? ` at your favorite facility ${facility.name}` : ''} \nLink:`,
    picture: ({ image }) => image,
  },
  programOfCoach: {
    link: 'shareCoachProgram',
    message: ({ sport_type, title, coach, facility }) =>
      `Check out the ${sport_type ? `${sport_type} ` : ''}coaching program ${title}` +
      `${coach?.name ? ` being taken by Mr. ${coach.name}` : ''}` +
      `${facility?.name ? ` at your favourite facility ${facility.name}` : ''} using the below link \n`,
    picture: ({ image }) => image,
  },
  offer: {
    link: 'shareOffers',
    message: () => 'Check out the exciting offers available at Quillo using the below link \nLink:',
    picture: ({ image }) => image,
  },
  event: {
    link: 'shareTournaments',
    message: (event, texts) =>
      `${ownText(event, texts) ?? `Join the ${event.tournament_name} event`}` +
      `${event.venue ? ` happening in ${event.venue.location_city ?? ''} at ${event.venue.name ?? ''}` : ''}` +
      ' using the below link \nLink:',
    picture: ({ image_url }) => image_url,
  },
  tournament: {
    link: 'shareTournamentsUgt',
    message: (tournament, texts) => `${ownText(tournament, texts) ?? whereAndWhen(tournament)} \nLink:`,
    picture: bannerOf,
  },
  tournamentInFull: {
    link: 'shareTournamentsUgt',
    message: tournament => `${whereAndWhen(tournament)} \nLink:`,
    picture: bannerOf,
  },
  tournamentMatch: { link: 'shareMatch', message: match => `Join a match to play  ${atTournament(match)}` },
  matchToScore: { link: 'shareMatch', message: match => `Join a match ${atTournament(match)}` },
  venue: {
    message: ({ name }) => `Quillo \nTournament ${name} is happening in this location . Check this out`,
  },
  post: {
    link: 'shareposts',
    message: () => 'Check out what your friends are sharing on Quillo using the below link ',
  },
  ownProfile: {
    link: 'shareProfile',
    message: () => 'Check out my profile on Quillo app using the below link',
  },
  profile: {
    link: 'shareProfile',
    message: () => 'Check out this player details on Quillo app using the below link',
  },
  clubProfile: {
    link: 'shareProfilefacility',
    message: () => 'check out other player details on Quillo app using the below link',
  },
  referral: {
    link: 'referalProgram',
    message: () =>
      'I would like to invite you to play Padel / Pickleball. Download Quillo to join ' +
      "India's largest community for the world's fastest-growing sports.",
  },
};

// `texts` is the operator's configuration, which may word events itself.
export function shareText<Kind extends keyof Shareable>(
  kind: Kind,
  item: Shareable[Kind],
  { site, texts = {} }: { site: string; texts?: Texts },
): ShareText {
  const { link, message, picture, scoreCard } = wordings[kind];
  const { _id = '', url = '' }: { _id?: string; url?: string } =
    typeof item === 'string' ? { _id: item } : item;
  const own = picture?.(item);
  return {
    message: message(item, texts),
    url: link ? shareLink(site, link, _id) : url,
    picture: own && own !== 'undefined' ? own : undefined, // the services write that for none
    scoreCard: scoreCard?.(item),
  };
}

const eventTexts = {
  Social: 'event_social_share_message',
  Corporate: 'event_corporate_share_message',
  Destination: 'event_destination_share_message',
  Competitions: 'event_competition_share_message',
  Coaching: 'event_coaching_share_message',
} as const;

const ownText = ({ tournament_tag }: ClubEvent | Tournament, texts: Texts) =>
  texts[eventTexts[tournament_tag as keyof typeof eventTexts]] || undefined;

function bannerOf({ tournament_banner_img, image_url }: Tournament) {
  return tournament_banner_img || image_url;
}

function whereAndWhen({ tournament_name, popup_venue_details, venue_details, start_date }: Tournament) {
  const venue = venueOf({ venue_details });
  const place = popup_venue_details?.address || venue?.address || venue?.name;
  return (
    `Join the ${tournament_name} tournament${place ? ` happening in ${place}` : ''} ` +
    `starts from ${clubTime(start_date, 'ddd, DD MMM ,HH:mm A')} using the below link`
  );
}

// A match may have no time yet.
const atTournament = ({ booking_date, start_time, tournament_name }: TournamentMatch) =>
  (start_time ? `on ${clubTime(booking_date, 'DD/MM/YYYY')} at ${clubTime(start_time, 'hh:mm a')} ` : '') +
  `at your favourite tournament ${tournament_name} using the link:`;

function invitation(match: Match) {
  const time = (text: string) => clubTime(text, 'hh:mm A');
  const level = (rating = 0) => Number(rating).toFixed(1);
  const share = match.split_amount ? ` 💰 Pay for your split: ₹${match.split_amount / 100}\n` : '';
  return (
    `*Please join the match 🎾* \n\n 🗓 ${clubTime(match.booking_date, 'ddd: MMM Do, YYYY')}` +
    ` \n ⏰ ${time(match.start_time)} - ${time(match.end_time)}` +
    ` \n 📍 ${match.facility?.name ?? ''} \n ⛳ ${match.court?.name ?? ''}` +
    ` \n 🏅 Level: ${level(match.min_rating)} - ${level(match.max_rating)} \n` +
    `${share}\n${playerLines(match)} \n Using the link:`
  );
}

function invitationAtEvent(match: Match) {
  const { booking_date, start_time, facility, source, min_rating = 0, max_rating = 0 } = match;
  const names = firstNames(match);
  const last = names.pop();
  const players = [names.join(', '), last].filter(Boolean).join(' and ');
  const levels = ` players with rating ${min_rating.toFixed(2)} - ${max_rating.toFixed(2)} can join the match`;
  return (
    `Join a match to play with ${players} on ${clubTime(booking_date, 'DD/MM/YYYY')} - ${clubTime(start_time, 'hh:mm a')}` +
    ` at your favourite facility ${facility?.name ?? ''}${source === 'app' ? '' : levels} using the below link \nLink:`
  );
}

const firstNames = ({ booking_players = [] }: Match) =>
  booking_players
    .filter(({ index }) => index >= 0)
    .sort((a, b) => a.index - b.index)
    .slice(0, 4)
    .flatMap(({ user_id }) => user_id?.firstname || []);

// Four lines; a blank stands for a player who is still missing.
function playerLines(match: Match) {
  const names = firstNames(match);
  return Array.from({ length: 4 }, (_, line) => `🎾 ${names[line] ?? ' '} \n`).join('');
}

export function shareMatchScoreCard({ match_type, match_score, winnerTeam, booking_players }: Match) {
  const sets = setsOf(match_score);
  const name = (seat: number) => booking_players?.find(({ index }) => index === seat)?.user_id?.firstname;
  const line = (team: 'Team 1' | 'Team 2', seats: number[], side: 'score1' | 'score2') => {
    const names = seats.slice(0, match_type === 'doubles' ? 2 : 1).map(name);
    const cup = winnerTeam === team ? '🏆' : '';
    return `${names.filter(Boolean).join(' & ')} ${cup} ${sets.map(set => set[side]).join()} `;
  };
  return `${line('Team 1', [0, 1], 'score1')}\n${line('Team 2', [2, 3], 'score2')}`;
}
