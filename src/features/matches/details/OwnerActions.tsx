/*
 * Offers the owner moving, cancelling and extending a match through the logic that bookings use.
 * The price is asked first, with the match's own record as a fallback, and goes into useDecisions
 * along with the questions and outcomes that are special to matches. The rules that come back
 * decide which buttons can be pressed.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { bookingDetailsCalculation } from '../../../services/bookings';
import type { Match } from '../../../services/matches';
import { confirm } from '../../../shell/ask';
import { BookingContext } from '../../../shell/bookingContext';
import { useServiceQuery } from '../../../shell/load';
import { navigateToScreen } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { useIsHere } from '../../../ui/layers/navigation';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { bookingActions, useDecisions } from '../../bookings';
import { cancelQuestion, costIn, ownerIsPaidBack } from './cancelWords';

interface Props {
  match: Match;
  canChange: boolean; // it has not begun; until it ends it can still be extended
  now: number;
}

export function OwnerActions({ match, canChange, now }: Props) {
  const { _id, facility } = match;
  const booking = { ...match, id: _id };
  const { selectFacility } = use(BookingContext);
  const isHere = useIsHere();
  const asked = useServiceQuery(bookingDetailsCalculation, [_id]);
  const isRefused = asked.failure?.status !== undefined; // an answer that is only lost can be asked for again
  // A refusal has a status, and then costIn works from the match. With total_amount 500 and
  // quillocoin_used 100 its sums before toRupees are 500, 100 and 600; with the paid type 'full'
  // they are 0, 100 and 100. After a lost answer the cost stays undefined.
  const cost = { ...asked, data: asked.data ?? (isRefused ? costIn(match) : undefined) };

  // The facility goes into the booking context before the slot screen opens. Each screen goes with
  // its own bookingType, so the two calls stay apart.
  function pickTimes(change: 'move' | 'extend') {
    if (!facility) return;
    selectFacility(facility);
    const held = { facility, boookingDetails: match };
    if (change === 'move') navigateToScreen('Rescheduleslots', { ...held, bookingType: 'Match Reschedule' });
    else navigateToScreen('ExtendSlots', { ...held, bookingType: 'Match Extent' });
  }

  const { rules, cancel, changeTimes, isRunning, isInDoubt } = useDecisions(booking, cost, {
    isMatch: true,
    courtId: match.court?._id,
    move: () => pickTimes('move'),
    // Late is told by lateCost being defined, so a late cost of 0 still gets the late wording.
    askCancel: lateCost =>
      confirm({ ...cancelQuestion(match, cost.data, lateCost !== undefined), look: 'danger' }),
    askMove: description => confirm({ description }),
    failure: 'Match cannot be cancelled',
    // The answer may come after the owner has left this screen. The toast still appears then, but
    // the jump to home is skipped so as not to pull them away from where they are.
    cancelled(isLate) {
      const refund = ownerIsPaidBack(match, cost.data, isLate) ? ' The refund was successful.' : '';
      successToast(`Match Cancelled.${refund}`);
      if (isHere()) navigateToScreen('home');
    },
  });
  // Rescheduling starts with changeTimes, which has askMove and move to work with, while extending
  // goes straight to pickTimes.
  const { canCancel, canMove } = bookingActions(booking, rules, new Date(now));

  return (
    <View style={styles.actions}>
      {isInDoubt && (
        <Text role="status" tone="second" center>
          No answer came. We are looking up whether your match was cancelled.
        </Text>
      )}
      {canChange && (
        <Buttons>
          <Button title="Reschedule" disabled={!canMove || !facility || isRunning} onPress={changeTimes} />
          <Button
            title="Cancel Match"
            look="danger"
            disabled={!canCancel}
            busy={isRunning}
            onPress={cancel}
          />
        </Buttons>
      )}
      <Button
        title="Extend Slots"
        look="extend"
        disabled={!rules?.extend || !facility || isRunning}
        onPress={() => pickTimes('extend')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ actions: { gap: space.m } });
