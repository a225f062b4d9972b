import { refunds } from '../../features/matches/seats/owed';
import { payments } from '../../features/payments/paid';
import { unreported } from '../../features/tournaments/scores/report/unreported';

// What the services had not answered before a restart is asked for again. How is no part of the app's start: it is fetched
// when something waits, until it has come.
export function goOn(userId: string) {
  if (![payments, refunds, unreported].some(kept => kept.isWaiting(userId))) return;
  import('./goOnWithAll').then(
    ({ goOnWithAll }) => goOnWithAll(userId),
    () => setTimeout(() => goOn(userId), 5000),
  );
}
