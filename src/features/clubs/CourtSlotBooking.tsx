import { useEffect, useState } from 'react';

import { clubTime, startsAt } from '../../rules/clubTime';
import type { Facility } from '../../services/clubs';
import { useOpenedClub } from '../../shell/bookingContext';
import { Elsewhere } from '../../shell/Elsewhere';
import { goBack, navigateToScreen, replaceScreen } from '../../shell/navigate';
import { useToday } from '../../shell/useToday';
import { Button } from '../../ui/Button';
import { EmptyList } from '../../ui/EmptyList';
import { Screen } from '../../ui/Screen';
import { chosenOffer, courtOffers, newBooking, SlotPicker, useAvailability, type CourtOffer } from '../slots';
import { isBookable } from './club';
import { clubEvent } from './clubEvent';
import { ClubHeader } from './ClubHeader';
import { ClosedClub, ComingClub } from './notOpen';

interface Props {
  id?: string;
  facility?: Facility;
}

// Times and a court for a new booking.
export default function CourtSlotBooking({ id, facility }: Props) {
  const club = useOpenedClub(id, facility);
  if (club) return <NewBooking key={club._id} club={club} />;
  return <Elsewhere go={() => (id ? replaceScreen('FacilityDetails', { id }) : replaceScreen('Play'))} />;
}

const written = (day: string) => clubTime(day, 'DD-MM-YYYY');

function NewBooking({ club }: { club: Facility }) {
  const today = useToday();
  const [day, setDay] = useState(today);
  const [times, setTimes] = useState<string[]>([]);
  const [courtId, setCourtId] = useState<string>();
  const availability = useAvailability(club, day);

  const rows = availability.data;
  const offers = courtOffers(rows, times);
  const court = chosenOffer(offers, courtId);
  const slotLength = Number(club.slot_size);
  const shortest = Number(club.min_slot_selection_for_booking) || 1;

  useEffect(() => {
    clubEvent('Slot Selection Screen', club);
  }, [club]);

  const courtCount = offers.length;
  useEffect(() => {
    if (courtCount > 1) clubEvent('Slot Available Courts', club, { CourtCount: courtCount });
  }, [club, courtCount, times]);

  function changeDay(other: string) {
    setDay(other);
    setTimes([]);
    setCourtId(undefined);
  }
  if (day < today) changeDay(today); // the page has stayed open over midnight

  function pickDay(picked: string) {
    changeDay(picked);
    clubEvent('Slot Date Selection', club, { Date: written(picked) });
  }

  function book({ cells }: CourtOffer) {
    clubEvent('Book Court Button', club, { Date: written(day), SlotCount: times.length });
    navigateToScreen('BookingSummary', {
      selection: { club, date: day, cells, added: cells, isMatch: false },
    });
  }

  function insteadOfTimes() {
    if (!isBookable(club, startsAt(day, '00:00'))) return <ComingClub opens={club.acceptance_date} />;
    if (rows?.length === 0) return <EmptyList message="No Courts Available" />;
    return rows?.some(({ slots }) => slots.some(cell => cell.closed)) ? <ClosedClub /> : undefined;
  }

  return (
    <Screen
      title="Slots Selection"
      onBack={() => {
        clubEvent('Slot Selection Back Button', club);
        goBack();
      }}
      foot={<Button title="Book Court" disabled={!court} onPress={() => court && book(court)} />}
    >
      <ClubHeader
        club={club}
        notes={
          slotLength ? [`Min ${(slotLength * shortest) / 60} hour, Each slot is for ${slotLength} mins`] : []
        }
      />
      <SlotPicker
        availability={availability}
        day={day}
        onDay={pickDay}
        times={times}
        rule={newBooking(shortest)}
        onTimes={setTimes}
        onRow={row =>
          clubEvent('Slot Time Selection', club, {
            Date: written(day),
            SlotTime: row.display_time,
            SlotEndTime: row.display_end_time,
          })
        }
        offers={times.length ? offers : undefined}
        court={court}
        onCourt={setCourtId}
        instead={insteadOfTimes()}
      />
    </Screen>
  );
}
