/*
 * Writes the first player's coin history by replaying old movements through `moveCoins`, each with
 * the clock set back to its day.
 */
import { daysLater, during } from '../clock.ts';
import { moveCoins } from '../coins.ts';
import { seededId } from '../store.ts';
import { personId } from './people.ts';

// It ends where it began.
const month: [coins: number, reference: string, about: string][] = [
  [50, 'referral_reward', 'a friend'],
  [-80, 'court_booking', 'a rainy evening'],
  [80, 'court_booking_cancelled', 'a rainy evening'],
  [50, 'referral_reward', 'a colleague'],
  [-100, 'court_booking', 'a fine evening'],
];

// The first player's 200 coins, with a history of several pages.
export function seedCoins(now: Date) {
  // The month's index in the id keeps the months apart, while a booking and its cancellation share
  // one id.
  const months = Array.from({ length: 9 }, (_, at) =>
    month.map(([coins, reference, about]) => [coins, reference, seededId(`${about} ${at}`)] as const),
  );
  const history = [[200, 'welcome_gift', personId(1)] as const, ...months.flat()];
  // 46 movements, six days apart: the first 276 days ago, the last 6.
  history.forEach(([coins, reference, id], at) =>
    during(daysLater(now, 6 * (at - history.length)), () =>
      moveCoins(personId(1), coins * 100, reference, id),
    ),
  );
}
