/*
 * Shows the times and courts of the chosen club and writes each pick into the parent's draft.
 * useCourts derives the offers and the chosen court from that draft, and its caller passes them
 * back in as courts. Nothing is stored here, so the court on display and the one the parent goes
 * on with come from the same result.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { startsAt } from '../../../rules/clubTime';
import type { Facility } from '../../../services/clubs';
import { Card } from '../../../ui/Card';
import { EmptyList } from '../../../ui/EmptyList';
import { FormSection } from '../../../ui/FormSection';
import { IntoView } from '../../../ui/IntoView';
import { space } from '../../../ui/theme';
import { clubEvent, ComingClub, isBookable } from '../../clubs';
import { chosenOffer, courtOffers, newMatch, SlotPicker, useAvailability } from '../../slots';
import { withDay, type Draft } from './draft';

// The day's times for the sport, the courts that are free at the picked ones, and the one that counts as chosen.
export function useCourts({ club, sport, day, times, courtId }: Draft) {
  const availability = useAvailability(club, day, { sport, days: 28 });
  const offers = courtOffers(availability.data, times);
  return { availability, offers, chosen: chosenOffer(offers, courtId) };
}

interface Props {
  club: Facility;
  draft: Draft;
  courts: ReturnType<typeof useCourts>;
  attempts: number; // to go on
  onChange: (draft: Draft) => void;
}

/**
 * Clearing the last time also drops courtId from the draft. A changed but non-empty pick keeps it,
 * and chosenOffer judges it again among the new offers.
 */
export function CourtChoice({
  club,
  draft,
  courts: { availability, offers, chosen },
  attempts,
  onChange,
}: Props) {
  const { sport, day, times } = draft;

  useEffect(() => {
    // Logged on mount and again whenever the club, the day or the sport changes, although the
    // sport is not part of the event.
    clubEvent('Dated Slot Clicked', club, { Date: day });
  }, [club, day, sport]);

  function chooseCourt(courtId: string) {
    // The name serves the event alone. The draft keeps just the id, which useCourts resolves on
    // the next render.
    const Court = offers.find(({ court }) => court.court_id === courtId)?.court.name;
    clubEvent('Court Selection Clicked', club, { Court });
    onChange({ ...draft, courtId });
  }

  // A club not yet bookable on that day comes before the message about courts. While the times
  // load, data is undefined and not an empty array, so undefined is returned and "No Courts
  // available" doesn't show too early.
  function insteadOfTimes() {
    if (!isBookable(club, startsAt(day, '00:00'))) return <ComingClub opens={club.acceptance_date} />;
    return availability.data?.length === 0 ? <EmptyList message="No Courts available" /> : undefined;
  }

  return (
    <Card style={styles.card}>
      <SlotPicker
        isInForm
        availability={availability}
        day={day}
        onDay={picked => onChange(withDay(draft, picked))}
        times={times}
        rule={newMatch(Number(club.min_slot_selection_for_booking) || 1)}
        onTimes={picked =>
          onChange({ ...draft, times: picked, ...(!picked.length && { courtId: undefined }) })
        }
        offers={times.length ? offers : undefined}
        court={chosen}
        onCourt={chooseCourt}
        instead={insteadOfTimes()}
      />
      {attempts > 0 && !chosen && (
        <FormSection error="Please ensure you choose at least one time slot or court for your booking.">
          <IntoView key={attempts} height={60} alsoUp />
        </FormSection>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: space.m, marginTop: space.s } });
