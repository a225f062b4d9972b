import { use, useState } from 'react';

import type { Facility } from '../../../services/clubs';
import { BookingContext } from '../../../shell/bookingContext';
import { Elsewhere, toMyBookings } from '../../../shell/Elsewhere';
import { goBack, navigateToScreen } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { Screen } from '../../../ui/Screen';
import { ClubHeader, slotNotes } from '../../clubs';
import { cellsAt, courtOffers, courtsOf, extension, SlotPicker, useAvailability } from '../../slots';
import { heldCells, timesOf, type ChangeOf } from './held';

type Extension = ChangeOf<'Extent', 'Match Extent'>;

// More time on the same court, right after a booking or match.
export default function ExtendSlots(change: Partial<Extension>) {
  const { selectedFacility: club } = use(BookingContext);
  if (!club || !change.boookingDetails) return <Elsewhere go={toMyBookings} />;
  return <Extend club={club} {...(change as Extension)} />;
}

function Extend({ club, bookingType, boookingDetails }: Extension & { club: Facility }) {
  const day = boookingDetails.booking_date;
  const held = heldCells(boookingDetails);
  const own = timesOf(held);
  const courtId = held[0]?.court_id ?? '';
  const [times, setTimes] = useState(own);
  const availability = useAvailability(courtsOf(club), day);
  const booking = use(BookingContext);

  const slotLength = Number(club.slot_size);
  const added = times.filter(time => !own.includes(time));
  const offers = courtOffers(availability.data, added, courtId);
  const [court] = offers;

  function extend() {
    booking.selectDateForBooking(day);
    booking.addExtendedBookingSlots(added);
    booking.selectSlotsForBooking(cellsAt(availability.data, times, courtId));
    booking.bookingTypeProcess(bookingType);
    booking.addextentOrRescheduleBookingId(
      bookingType === 'Extent' ? (boookingDetails.booking_id ?? '') : boookingDetails._id,
    );
    navigateToScreen('BookingSummary');
  }

  return (
    <Screen
      title="Slots Selection"
      onBack={goBack}
      foot={
        added.length > 0 && (
          <Buttons>
            <Button title="Cancel" look="outline" onPress={goBack} />
            <Button title="Extend" disabled={!court} onPress={extend} />
          </Buttons>
        )
      }
    >
      <ClubHeader club={club} hasLogo notes={slotNotes(club)} />
      <SlotPicker
        availability={availability}
        day={day}
        times={times}
        rule={extension(own, slotLength)}
        onTimes={setTimes}
        offers={added.length ? offers : undefined}
        court={court}
      />
    </Screen>
  );
}
