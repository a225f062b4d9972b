// What the card of a player's tournament tells.
import { clubTime } from '../../rules/clubTime';
import { firstLetters } from '../../rules/cut';
import { knownFormat } from '../../rules/formats';
import type { Tournament, TournamentReward } from '../../services/events';

export const capitalised = (text = '') => text.charAt(0).toUpperCase() + text.slice(1);

/**
 * An unknown format shows its own text with a capital, and a missing one gives an empty string.
 */
export const formatName = (format?: string) => knownFormat(format)?.name ?? capitalised(format);

export const tournamentTimes = ({ start_date, end_date }: Tournament) =>
  `${clubTime(start_date, 'HH:mm')} - ${clubTime(end_date, 'HH:mm')}`;

/**
 * A popup venue is placed by its address and other kinds by their city. Empty parts drop out
 * together with their dot.
 */
export function tournamentPlace({ venue_type, popup_venue_details, venue_details = [] }: Tournament) {
  // One venue or a list of them both end up as a flat list.
  const venues = [venue_details].flat();
  // The popup name wins whenever it isn't empty, whatever the venue type is.
  const name = firstLetters(capitalised(popup_venue_details?.name || venues[0]?.name), 50);
  const where = venues.map(({ address, city }) => (venue_type === 'popup' ? address : city));
  return [name, ...where].filter(Boolean).join(' · ');
}

// In rupees. Nothing is told of a pool in which one place has no cash.
export const prizesOf = (rewards: TournamentReward[] = []) =>
  rewards.some(({ cash }) => cash === '0' || cash === '') ? [] : rewards.map(({ cash = '0' }) => cash);

export function badgeOf(prizes: string[]) {
  // A prize in words would turn the sum into NaN, so it counts as 0.
  const total = prizes.reduce((sum, cash) => sum + (Number(cash) || 0), 0);
  // Strictly more: exactly 1000000 is still grey, while the steps below include their own sum.
  if (total > 1_000_000) return 'top';
  if (total >= 500_000) return 'grey';
  if (total >= 200_000) return 'pink';
  if (total >= 100_000) return 'blue';
  return total > 0 ? 'green' : 'red';
}
