import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loaded } from '../../shell/Loaded';
import { errorToast } from '../../shell/toast';
import { useToday } from '../../shell/useToday';
import { DateStrip } from '../../ui/DateStrip';
import { FormSection } from '../../ui/FormSection';
import { IntoView } from '../../ui/IntoView';
import { Section } from '../../ui/Section';
import { space } from '../../ui/theme';
import { hideErrors } from '../../ui/toasts';
import type { CourtChoice } from './courtOffers';
import { CourtSelector } from './CourtSelector';
import { Legend } from './Legend';
import { SlotGrid, SlotOutlines } from './SlotGrid';
import { rowRefusal, type AnyRow, type SlotRule } from './slotRules';
import type { Availability } from './useAvailability';

interface Props<Row> {
  availability: Availability<Row>;
  day: string;
  onDay?: (day: string) => void; // without it the day stays
  times: string[];
  rule: SlotRule<Row>;
  onTimes: (times: string[]) => void;
  onRow?: (row: Row) => void; // each press that the row allows, whatever the rule makes of it
  offers?: CourtChoice[]; // courts for the picked times; none while no court is needed
  court?: CourtChoice;
  onCourt?: (courtId: string) => void; // without it there is one court at most
  instead?: ReactNode; // in the place of times and courts
  isInForm?: boolean; // one step among others, on a card
}

// The heading and one line of cards. Their place stays when the times are given up, so that the grid doesn't jump.
const firstCourts = 160;

// A day, its times and the courts that are free then. Whoever shows it holds what is picked.
export function SlotPicker<Row extends AnyRow>({
  availability,
  day,
  onDay,
  times,
  rule,
  onTimes,
  onRow,
  offers,
  court,
  onCourt,
  instead,
  isInForm,
}: Props<Row>) {
  const today = useToday();
  const Step = isInForm ? RequiredStep : Section;
  const hasCourts = offers && availability.data;
  const [hadCourts, setHadCourts] = useState(false);
  if (hasCourts && !hadCourts) setHadCourts(true);
  const [isPressed, setPressed] = useState(false); // a page that opens with its times picked opens at its top

  function press(row: Row) {
    hideErrors(); // of earlier presses
    const refusal = rowRefusal(row);
    if (refusal) return errorToast(refusal);
    onRow?.(row);
    const picked = rule(availability.data ?? [], times, row);
    if (typeof picked === 'string') return errorToast(picked);
    setPressed(true);
    onTimes(picked);
  }

  return (
    <>
      <View style={isInForm && styles.daysOnCard}>
        <DateStrip
          dateList={availability.days}
          today={isInForm ? today : undefined}
          selectedIndex={availability.days.findIndex(({ date }) => date === day)}
          onDateSelection={onDay && (({ date }: { date: string }) => onDay(date))}
        />
      </View>
      {instead ?? (
        <>
          <Step title="Slots">
            <Loaded of={availability} name="The slots" outline={<SlotOutlines />}>
              {rows => <SlotGrid rows={rows} times={times} isOnCard={isInForm} onPress={press} />}
            </Loaded>
            {isInForm && <Legend />}
          </Step>
          <View style={hadCourts && { minHeight: isInForm ? 118 : firstCourts }}>
            {hasCourts && (
              <Step title={isInForm ? 'Select Court' : 'Available Courts'}>
                <CourtSelector offers={offers} chosen={court} onChoose={onCourt} isOnCard={isInForm} />
              </Step>
            )}
            {hasCourts && isPressed && <IntoView key={times.join()} height={firstCourts} />}
          </View>
        </>
      )}
    </>
  );
}

const RequiredStep = (step: { title: string; children: ReactNode }) => <FormSection {...step} isRequired />;

const styles = StyleSheet.create({
  // The strip reaches further than a card's edge: a browser would shift the whole card to show a day there.
  daysOnCard: { marginHorizontal: -space.m, paddingHorizontal: space.m, overflow: 'hidden' },
});
