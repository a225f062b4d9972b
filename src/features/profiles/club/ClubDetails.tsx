/*
 * Fills the "Details" tab of a club's profile: its courts, coaches, coaching programs, amenities
 * and contact.
 */
import { CardStrip } from '../../../ui/CardStrip';
import { AmenitiesAndContact, useOpenClub } from '../../clubs';
import { Coaches, CoachingPrograms } from '../../coaches';
import type { ClubFacts } from '../sport';
import { CourtCard, courtSize } from './CourtCard';

export function ClubDetails({ club }: { club: ClubFacts }) {
  // The defaults stand in for undefined lists only, not for null.
  const { courts = [], coach = [], coaching_programs = [], facility } = club;
  const book = useOpenClub('CourtSlotBooking');
  // A court can be pressed only when the facility is known. The booking opens for that facility,
  // whichever court was pressed.
  return (
    <>
      <CardStrip
        title="Courts"
        items={courts}
        idOf={({ _id, name }) => _id ?? name}
        card={court => <CourtCard court={court} onPress={facility && (() => book(facility))} />}
        width={courtSize.width}
        instead={null}
      />
      <Coaches coaches={coach} instead={null} />
      <CoachingPrograms title="Add Coaching Program" programs={coaching_programs} instead={null} />
      {facility && <AmenitiesAndContact club={facility} />}
    </>
  );
}
