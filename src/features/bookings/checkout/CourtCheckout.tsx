/*
 * Sums up a chosen court time, lets the user choose how to pay, and then books it or extends what
 * is there. `useCheckout` holds the chosen options and the price, and both go into one request
 * when the user confirms. A finished purchase ends in one of three ways: a popup for an extended
 * match, a button in the foot if another page was in front, or the confirmation page.
 */
import { useEffect, useState } from 'react';

import { sinks } from '../../../platform/analytics';
import type { User } from '../../../services/accounts';
import { bookFacility, extendBookedSlots } from '../../../services/bookings';
import type { PriceCalculation } from '../../../services/clubs';
import { logSale, logStep, sendCleverTapEvent } from '../../../shell/analytics';
import { endWith, goBack } from '../../../shell/navigate';
import { useWithoutNotice } from '../../../shell/useWithoutNotice';
import { Button } from '../../../ui/Button';
import { Screen } from '../../../ui/Screen';
import {
  asPaid,
  CheckoutOptions,
  coinsRow,
  membershipRow,
  passRow,
  Payable,
  PaymentInfo,
  PaymentSuccessModel,
  PriceDue,
  TimeIsOver,
  TimesCard,
  useCheckout,
  usePayment,
} from '../../payments';
import type { Selection } from '../../slots';
import { MyBookingsButton } from '../BookingConfirmation';
import { paymentDataOf } from '../paymentData';
import { showNewTimes } from '../showChanged';
import { bookingRequest, paymentRecord } from './bookingRequest';
import { checkoutLines } from './checkoutLines';
import { orBooked } from './orBooked';

export function CourtCheckout({ selection, user }: { selection: Selection; user: User }) {
  // `cells` is the whole span that the card shows, `added` the part that is priced. `extended` is
  // set only when time is added to something booked before, and it chooses the service to call.
  const { club, date, cells, added, extended, isMatch } = selection;
  const checkout = useCheckout({ club, cells: added, user });
  const { pay, isPaying } = usePayment();
  const [isExtended, setExtended] = useState(false);
  const [booked, setBooked] = useState<string>(); // while another page was in front
  // The services' word often comes before the confirmation opens.
  useWithoutNotice(({ notificationFor }) => notificationFor === 'BOOKING_SUCCESSFUL', { when: isPaying });

  const { data: price, refresh } = checkout.price;
  const withCoins = checkout.has('coins');
  // Unset counts as 0, and then paying at the facility is not offered.
  const percentNow = Number(club.pay_cash ?? 0);
  const clubProperties = { ClubID: club._id, ClubName: club.name };

  // Tied to the club, so that a new price or option does not report the screen again.
  useEffect(() => {
    sendCleverTapEvent('Booking Summary Screen', { ClubID: club._id, ClubName: club.name });
  }, [club]);

  const cash = price?.pay_now;
  // Waits until a price is there. It depends on the amount and not on the price object, so a
  // reload with the same amount sends nothing more.
  useEffect(() => {
    if (withCoins && cash !== undefined) sendCleverTapEvent('QuilloCoins Used');
  }, [withCoins, cash]);

  // The foot and the list of amounts share this function, so both work from the same rows.
  const linesOf = (shown: PriceCalculation) => checkoutLines(shown, checkout, percentNow);

  // Gets the price that was on screen at the press, so a later reload can't change what the user
  // agreed to.
  async function confirm(shown: PriceCalculation) {
    sinks.marketing('Booking Summary Confirm Booking Button', {});
    logStep('COURT_BOOKING');
    logStep('INITIATE_CHECKOUT');
    logSale('Initiated_Checkout', shown.payable_amount, extended ? 'Game' : 'Gamer');

    // Built once: the service call, the amount to pay, the payment record and the confirmation all
    // use this same object.
    const request = bookingRequest(selection, checkout, shown, user._id);
    const bought = await pay({
      kind: 'booking',
      // `pay` runs this itself. The answer passes through `orBooked` with the request, so it is
      // not taken as it comes.
      create: async () =>
        orBooked(await (extended ? extendBookedSlots(extended, request) : bookFacility(request)), request),
      amount: request.total_amount,
      settledBy: request.razor_id,
      // The id is known only from the answer of `create`, which is why this is a function.
      details: ({ _id }) => ({ bookingId: _id, payment: paymentRecord(request) }),
    });
    if (!bought) return refresh(); // what it costs may be why
    // Comes before the three endings, so the longer time is shown whichever of them follows.
    if (extended) showNewTimes(extended, 'extend', request);
    // Does not look at `isInFront`: the popup stays on this page, and it is drawn only where
    // `extended` is set.
    if (isMatch) return setExtended(true);
    // The id swaps the foot for the button to the bookings and takes the options away, so the same
    // time can't be confirmed twice from here.
    if (!bought.isInFront) return setBooked(bought.id);
    const paid = asPaid(shown, checkout, bought);
    // The percentage is passed on only if the user chose to pay at the facility, and the coins
    // only if they were chosen. Otherwise the confirmation would tell of a way of paying that was
    // not used.
    endWith('BookingConfirmation', {
      selectedFacility: club,
      completeddata: request,
      paymentdata: paymentDataOf(paid, bought.paymentId, checkout.has('atClub') ? percentNow : undefined),
      bookid: bought.id,
      isQuilloCoins: withCoins,
      quilloCoinAmountUsed: withCoins ? paid.quillocoins_using : 0,
    });
  }

  // The order in the foot matters. A finished booking goes before a time that is over, and a time
  // that runs out during a payment does not replace the busy button. While the price loads the
  // button is busy too, so an outdated amount is not confirmed.
  return (
    <Screen
      title="Booking Summary"
      onBack={() => {
        sendCleverTapEvent('Booking Summary Back Button', clubProperties);
        goBack();
      }}
      foot={
        booked ? (
          <MyBookingsButton paid={booked} />
        ) : checkout.isOver && !isPaying ? (
          <TimeIsOver />
        ) : (
          <>
            <PriceDue price={checkout.price} lines={linesOf} />
            <Button
              title="Confirm Booking"
              busy={isPaying || checkout.price.isLoading}
              disabled={!price}
              onPress={() => price && confirm(price)}
            />
          </>
        )
      }
    >
      <TimesCard
        date={date}
        start={cells[0]?.startTime}
        end={cells.at(-1)?.endTime}
        club={club.name}
        court={cells[0]?.name}
        price={checkout.listPrice}
      />
      {!booked && (
        <>
          <CheckoutOptions
            checkout={checkout}
            couponType="Booking"
            clubId={club._id}
            rows={[
              passRow(checkout),
              membershipRow(checkout),
              coinsRow(checkout, 'Pay by Quillo Coins'),
              {
                option: 'atClub',
                title: 'Pay at Facility',
                note: 'Pay partial amount at facility',
                isThere: percentNow > 0,
                asks: { coupon: 'Are you sure you want to cancel apply coupon for this booking?' },
              },
            ]}
            onCoupon={({ coupon_name, coupon_type }) =>
              sendCleverTapEvent('Booking Summary Coupon', {
                CouponName: coupon_name,
                CouponType: coupon_type,
                ...clubProperties,
              })
            }
          />
          <Payable title="Total Payable to" price={checkout.price} lines={linesOf} />
          <PaymentInfo message="During payment, please DON'T close the screen until payment confirmation is received." />
        </>
      )}
      {extended && (
        <PaymentSuccessModel
          isOpen={isExtended}
          onClose={() => setExtended(false)}
          title="Yay! Extended Successfully"
          matchId={extended}
        />
      )}
    </Screen>
  );
}
