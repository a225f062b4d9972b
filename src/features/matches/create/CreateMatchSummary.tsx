/*
 * Takes the finished form to payment: it shows the price with its options, creates and pays the
 * match, then opens the success dialog. useCheckout holds the options and the price, and linesOf
 * and confirm both work from the price they are given. confirm builds the request, runs pay, and
 * either refreshes the price or stores the id that opens the dialog. Invitations go out from here
 * only when nothing had to be paid.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { startsAt } from '../../../rules/clubTime';
import { toRupees } from '../../../rules/money';
import type { User } from '../../../services/accounts';
import type { PriceCalculation } from '../../../services/clubs';
import {
  sendMatchJoinInviteNotificationToAllPlayer,
  sendPaymentFailedPushNotification,
} from '../../../services/matchPlay';
import { logSale, logStep } from '../../../shell/analytics';
import { Elsewhere } from '../../../shell/Elsewhere';
import { goBack, replaceScreen } from '../../../shell/navigate';
import { useWithoutNotice } from '../../../shell/useWithoutNotice';
import { useStore, useUser } from '../../../store/store';
import { Screen } from '../../../ui/Screen';
import { useNow } from '../../../ui/useNow';
import { checkoutLines } from '../../bookings';
import {
  CheckoutOptions,
  coinsRow,
  membershipRow,
  passRow,
  Payable,
  PaymentSuccessModel,
  PriceDue,
  TimeIsOver,
  TimesCard,
  useCheckout,
  usePayment,
} from '../../payments';
import { courtName } from '../matchView';
import { PayButton } from '../PayButton';
import type { CreateMatchData } from './draft';
import { matchPurchase, matchRequest, shareIn, withOneShare } from './matchRequest';

// A browser that reloads this page has lost the form's choices.
export default function CreateMatchSummary({ createMatchData }: { createMatchData?: CreateMatchData }) {
  const user = useUser();
  if (!createMatchData || !user) return <Elsewhere go={() => replaceScreen('CreateMatches')} />;
  // Other form data gives another key and so a new checkout, with no paid id, free flag or options
  // left from the one before.
  return <MatchCheckout key={JSON.stringify(createMatchData)} data={createMatchData} user={user} />;
}

/**
 * Asked by the pass and the pay-at-facility rows, for the case that a split is on when they are
 * turned on.
 */
const endsSplit = { split: 'Are you sure you want to cancel split payment for this booking?' };

function MatchCheckout({ data, user }: { data: CreateMatchData; user: User }) {
  const { club, date, cells } = data.selection;
  // Both are undefined when there are no cells, hence the optional access further down.
  const [first, last] = [cells[0], cells.at(-1)];
  const checkout = useCheckout({ club, cells, user, isNewMatch: true });
  const splitNote = useStore(state => state.UserInfo.socialConfig.split_payment_inapp_info_message);
  // Read from a running clock, so the split row goes away once the first slot has begun, even if
  // the page just stays open.
  const isAhead = useNow() < startsAt(date, first?.startTime).getTime();
  const [matchId, setMatchId] = useState<string>(); // once it is paid
  // matchPurchase writes the id here as soon as the match exists, which is before it is paid. A
  // ref lets the unpaid callback read it without waiting for a render; it is still empty if no
  // match was created.
  const ordered = useRef('');
  const { pay, isPaying } = usePayment({
    unpaid: () => void sendPaymentFailedPushNotification({ UserId: user._id, matchId: ordered.current }),
  });
  useWithoutNotice(({ notificationFor }) => notificationFor === 'MATCH_CREATE_SUCCESSFUL');

  const { data: price, refresh } = checkout.price;
  // A club without pay_cash counts as 0, and then the pay-at-facility row is not offered.
  const percentNow = Number(club.pay_cash ?? 0);

  // What costs nothing can't be split. The last answer counts while the next one is on its way.
  const [isFree, setFree] = useState(false);
  // State is set during render, which ends because it happens only when the flag differs from the
  // price. A subtotal of 0 makes it true; a later one of 500 makes it false and brings the split
  // row back, but doesn't turn the split on again.
  if (price && isFree !== price.sub_total_amount <= 0) setFree(!isFree);
  // An effect event sees the current checkout without being a dependency, so the effect below runs
  // when isFree flips and not with every new checkout object.
  const endSplit = useEffectEvent(() => checkout.has('split') && checkout.turn('split', false));
  useEffect(() => {
    if (isFree) endSplit();
  }, [isFree]);

  // With a split, the lines are worked out as if one share were the whole amount due; without one,
  // the price is used as it came.
  function linesOf(shown: PriceCalculation) {
    if (!checkout.has('split')) return checkoutLines(shown, checkout, percentNow, {});
    const share = shareIn(shown, data);
    return checkoutLines(withOneShare(shown, share), checkout, percentNow, { share: toRupees(share) });
  }

  async function confirm(shown: PriceCalculation) {
    const request = matchRequest(data, checkout, shown, user._id);
    // Reaching the checkout is logged only when there is money to pay and the request is not
    // manual.
    if (!request.manual && request.total_amount > 0) logStep('INITIATE_CHECKOUT');
    const bought = await pay(matchPurchase(request, id => (ordered.current = id)));
    if (!bought) return refresh(); // what it costs may be why
    setMatchId(bought.id);
    // Amounts are in paise up to here, while the sale is logged in rupees.
    const value = toRupees(bought.amount);
    if (bought.amount > 0) {
      logSale('Initiated_Checkout', value, 'Matchmaking');
      logStep('BOOKING_COMPLETE', { af_currency: 'INR', af_revenue: bought.amount });
    } else void sendMatchJoinInviteNotificationToAllPlayer({ bookingId: bought.id });
    logSale('Purchased', value, 'Matchmaking');
  }

  return (
    <Screen
      title="Booking Summary"
      onBack={goBack}
      foot={
        checkout.isOver && !isPaying ? (
          <TimeIsOver />
        ) : (
          <>
            <PriceDue price={checkout.price} lines={linesOf} />
            <PayButton
              title="Pay"
              isPaying={isPaying}
              isWaiting={checkout.price.isLoading}
              onPress={price && (() => confirm(price))}
            />
          </>
        )
      }
    >
      <TimesCard
        date={date}
        start={first?.startTime}
        end={last?.endTime}
        club={club.name}
        court={courtName(first?.name, club.court_type ?? first?.type)}
        price={checkout.listPrice}
      />
      <CheckoutOptions
        checkout={checkout}
        couponType="Booking"
        clubId={club._id}
        rows={[
          membershipRow(checkout),
          { ...passRow(checkout), asks: endsSplit },
          coinsRow(checkout, 'Pay By Quillo Coins'),
          { option: 'split', title: 'Split Payment', note: splitNote ?? '', isThere: isAhead && !isFree },
          {
            option: 'atClub',
            title: 'Pay at Facility',
            note: 'Pay booking amount at facility',
            isThere: data.settings.match_mode !== 'public' && percentNow > 0,
            asks: endsSplit,
          },
        ]}
      />
      <Payable title="Amount Payable to" price={checkout.price} lines={linesOf} />
      <PaymentSuccessModel
        isOpen={matchId !== undefined}
        onClose={() => setMatchId(undefined)}
        matchId={matchId ?? ''}
        title="Yay! Booking Confirmed"
      />
    </Screen>
  );
}
