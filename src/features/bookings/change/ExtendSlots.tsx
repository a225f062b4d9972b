/*
 * Lets a user add time to a booking or match on the day and court it already has. The chosen times
 * start as the held ones, and what the picker adds to them is looked up on that one court. Nothing
 * is booked here: the button hands a selection to the booking summary, where it is priced and
 * paid.
 */
import { useState } from 'react';

import { placeOf } from '../../../rules/slots';
import { Elsewhere, toMyBookings } from '../../../shell/Elsewhere';
import { goBack, navigateToScreen } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { Screen } from '../../../ui/Screen';
import { ClubHeader, slotNotes } from '../../clubs';
import { cellsAt, courtOffers, extension, SlotPicker, useAvailability, type Selection } from '../../slots';
import { heldCells, timesOf, type ChangeOf } from './held';

type Extension = ChangeOf<'Extent', 'Match Extent'>;

// More time on the same court, right after a booking or match.
export default function ExtendSlots(change: Partial<Extension>) {
  if (!change.facility || !change.boookingDetails) return <Elsewhere go={toMyBookings} />;
  // State keeps its first value for as long as a component lives. The key changes with the held
  // cells, so a booking that got other times starts with a fresh choice.
  return <Extend key={placeOf(heldCells(change.boookingDetails))} {...(change as Extension)} />;
}

function Extend({ facility: club, bookingType, boookingDetails }: Extension) {
  const day = boookingDetails.booking_date;
  const held = heldCells(boookingDetails);
  const own = timesOf(held);
  // The court of the first held cell stands for the whole booking, both in the offers and in the
  // cells handed on.
  const courtId = held[0]?.court_id ?? '';
  const [times, setTimes] = useState(own);
  const availability = useAvailability(club, day);

  // With 18:00 and 18:30 held and 19:00 chosen too, only 19:00 is left, and the offers are asked
  // for that time alone.
  const added = times.filter(time => !own.includes(time));
  const offers = courtOffers(availability.data, added, courtId);
  // Without an offer this is undefined, which keeps the Extend button disabled.
  const [court] = offers;

  function extend() {
    const isMatch = bookingType === 'Match Extent';
    // `cells` spans the old and the new times together and is what the summary shows; `added` is
    // what it prices. `extended` is the match's id for a match and the booking's id otherwise, so
    // it must travel with `isMatch`.
    const selection: Selection = {
      club,
      date: day,
      cells: cellsAt(availability.data, times, courtId),
      added: cellsAt(availability.data, added, courtId),
      extended: isMatch ? boookingDetails._id : boookingDetails.booking_id,
      isMatch,
    };
    navigateToScreen('BookingSummary', { selection });
  }

  return (
    <Screen
      title="Slots Selection"
      onBack={goBack}
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" onPress={goBack} />
          <Button title="Extend" disabled={!court} onPress={extend} />
        </Buttons>
      }
    >
      <ClubHeader club={club} hasLogo notes={slotNotes(club)} />
      <SlotPicker
        availability={availability}
        day={day}
        times={times}
        rule={extension(own)}
        onTimes={setTimes}
        offers={added.length ? offers : undefined}
        court={court}
      />
    </Screen>
  );
}
