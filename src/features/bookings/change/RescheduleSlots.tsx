/*
 * Moves a booking, or a match through its booking, and sees it through to the payment. Day, times
 * and court lead to one offer, which opens the sheet with the charges. What is agreed there
 * becomes a request and a purchase. Once that is paid or settled the new times are shown, and the
 * user gets a popup for a match or the confirmation page for a booking.
 */
import { useState } from 'react';

import { toRupees } from '../../../rules/money';
import { placeOf } from '../../../rules/slots';
import type { RescheduleQuote } from '../../../services/bookings';
import { logStep } from '../../../shell/analytics';
import { Elsewhere, toMyBookings } from '../../../shell/Elsewhere';
import { endWith, goBack } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { useLayer } from '../../../ui/layers/useLayer';
import { Screen } from '../../../ui/Screen';
import { ClubHeader, slotNotes } from '../../clubs';
import { PaymentSuccessModel, useCoins, usePayment } from '../../payments';
import {
  chosenOffer,
  courtOffers,
  reschedule,
  SlotPicker,
  useAvailability,
  type CourtOffer,
} from '../../slots';
import { showNewTimes } from '../showChanged';
import { heldCells, timesOf, type ChangeOf } from './held';
import type { MoveCost } from './moveCost';
import { movePayment, movePurchase, moveRequest } from './moveRequest';
import { MoveSheet } from './MoveSheet';

type Move = ChangeOf<'Reschedule', 'Match Reschedule'>;

// Another day, time or court for a booking, or for a match with its booking.
export default function RescheduleSlots(change: Partial<Move>) {
  if (!change.facility || !change.boookingDetails) return <Elsewhere go={toMyBookings} />;
  // Day, times and court are all state that starts from the booking, so a booking at a new place
  // needs a new instance; the key sees to that.
  return <Reschedule key={placeOf(heldCells(change.boookingDetails))} {...(change as Move)} />;
}

function Reschedule({ facility: club, ...change }: Move) {
  // Cells with the same start count once. The length also goes into the picker's rule, where a
  // record without cells counts as 1.
  const own = timesOf(heldCells(change.boookingDetails));
  const [day, setDay] = useState(change.boookingDetails.booking_date);
  const [times, setTimes] = useState(own);
  const [courtId, setCourtId] = useState<string>();
  const [withCoins, setWithCoins] = useState(false);
  const [isMatchMoved, setMatchMoved] = useState(false);
  const sheet = useLayer();
  const userId = useUser()?._id ?? '';
  const { data: coins } = useCoins(userId);
  const { pay, isPaying } = usePayment();
  const availability = useAvailability(club, day);

  const offers = courtOffers(availability.data, times);
  const court = chosenOffer(offers, courtId);
  // The sheet is not drawn without a court anyway. Closing its layer too keeps it from coming back
  // by itself when a later answer brings an offer again.
  if (sheet.isOpen && !court) sheet.close(); // it is no longer free, or nobody knows
  // A match is moved by the booking of its first player. If there is none the id is undefined and
  // the sheet is not drawn, so nothing can be confirmed.
  const bookingId =
    change.bookingType === 'Reschedule'
      ? change.boookingDetails.booking_id
      : change.boookingDetails.booking_players?.[0]?.booking_id;

  function pickDay(picked: string) {
    setDay(picked);
    // The times and the court were chosen from the old day's availability, so both are dropped.
    // With no times chosen, the picker gets no offers.
    setTimes([]);
    setCourtId(undefined);
  }

  function openCharges() {
    // Each opening starts with cash, so coins chosen in an earlier look at the charges do not
    // carry over.
    setWithCoins(false);
    sheet.open();
  }

  // The offer, the quote and the cost come as arguments, so the move goes on with what was agreed
  // even if the page draws anew while the payment runs.
  async function move(
    { cells }: CourtOffer,
    id: string,
    quote: RescheduleQuote,
    cost: MoveCost,
    moves: number,
  ) {
    // From here on the busy button of the page shows that the move is under way.
    sheet.close();
    const request = moveRequest({ cells, cost, withCoins, userId, clubId: club._id });
    // A move that coins cover, or that costs nothing, has no checkout to log.
    if (cost.pending > 0) logStep('INITIATE_CHECKOUT');
    const moved = await pay(movePurchase(id, request, moves));
    // Without a purchase the page stays as it is, with the chosen times still there for another
    // try.
    if (!moved) return;
    // Comes before the returns below, so that a match, and a booking paid while another page was
    // in front, get their new times shown too.
    showNewTimes(id, 'reschedule', request);
    if (moved.amount > 0) {
      logStep('PURCHASE', { af_currency: 'INR', af_revenue: moved.amount, product: 'reschedule fee' });
    }
    // Comes before the look at `isInFront`: the popup belongs to this page and takes the user
    // nowhere.
    if (change.bookingType === 'Match Reschedule') return setMatchMoved(true);
    // The move is done, but the user is not pulled away from the page they went to.
    if (!moved.isInFront) return;
    endWith('BookingConfirmation', {
      selectedFacility: club,
      completeddata: request,
      paymentdata: movePayment(quote, cost, moved),
      bookid: id,
      panelty: true,
      isQuilloCoins: cost.coins > 0,
      quilloCoinAmountUsed: toRupees(cost.coins),
    });
  }

  return (
    <Screen
      title="Slots Selection"
      onBack={goBack}
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" onPress={goBack} />
          <Button title="Reschedule" disabled={!court} busy={isPaying} onPress={openCharges} />
        </Buttons>
      }
    >
      <ClubHeader club={club} hasLogo notes={slotNotes(club)} />
      <SlotPicker
        availability={availability}
        day={day}
        onDay={pickDay}
        times={times}
        rule={reschedule(Math.max(1, own.length))}
        onTimes={setTimes}
        offers={times.length ? offers : undefined}
        court={court}
        onCourt={setCourtId}
      />
      {court && bookingId && (
        <MoveSheet
          isOpen={sheet.isOpen}
          onClose={sheet.close}
          userId={userId}
          bookingId={bookingId}
          known={change.boookingDetails}
          after={court.cells}
          coins={coins}
          withCoins={withCoins}
          onWithCoins={setWithCoins}
          onConfirm={(...agreed) => move(court, bookingId, ...agreed)}
        />
      )}
      <PaymentSuccessModel
        isOpen={isMatchMoved}
        onClose={() => setMatchMoved(false)}
        title="Yay! Reschedule Successful"
        matchId={change.boookingDetails._id}
      />
    </Screen>
  );
}
