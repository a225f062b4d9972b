import { knownSport, sports } from '../../rules/sports';
import type { Facility } from '../../services/clubs';

export const isTestClub = ({ name }: Pick<Facility, 'name'>) => name === 'Testing';

// A club whose opening date can't be read is not shown.
const isListed = ({ activation_date }: Facility, now: Date) =>
  !activation_date || now.getTime() > Date.parse(activation_date);

// The clubs that the list and the map know of.
export const knownClubs = (clubs: readonly Facility[], { seesTests = false, now = new Date() } = {}) =>
  clubs.filter(club => isListed(club, now) && (seesTests || !isTestClub(club)));

export function searchClubs(clubs: readonly Facility[], text: string) {
  const wanted = text.trim().toUpperCase();
  return clubs.filter(({ name, address, city }) =>
    [name, address, city].some(words => words?.toUpperCase().includes(wanted)),
  );
}

const day = 24 * 60 * 60_000;

// Clubs take bookings from the day before their acceptance date.
export const isBookable = ({ acceptance_date }: Facility, moment: Date) =>
  acceptance_date === undefined || moment.getTime() > Date.parse(acceptance_date) - day;

export const distanceText = ({ distance }: Facility) =>
  typeof distance === 'number' ? `${(distance / 1000).toFixed(1)} km` : '';

// The text 'undefined' stands for no picture.
export const pictureOf = ({ image }: Pick<Facility, 'image'>) => (image === 'undefined' ? undefined : image);

// Anything else than one of them means both.
export function sportsOf({ sport_type }: Facility) {
  const own = knownSport(sport_type);
  return own ? [own.value] : sports.map(({ value }) => value);
}

const shortLength = 200;
const pieces = /(<(style|script|title)\b.*?<\/\2>|<[^>]*>)|(\s+)|[^<\s]+/gis;

// The beginning of a formatted text, up to a whole word. Its paragraphs stay: the renderer ends what is left open.
export function shortText(html: string) {
  let length = 0;
  let end = 0;
  for (const { 0: piece, 1: unseen, 3: blank, index } of html.matchAll(pieces)) {
    if (unseen) continue;
    length += blank ? 1 : piece.length;
    if (blank) continue;
    if (length > shortLength) return `${html.slice(0, end || index + shortLength)} ...`;
    end = index + piece.length;
  }
  return html;
}
