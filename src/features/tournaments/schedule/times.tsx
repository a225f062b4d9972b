// When matches are played: how long each takes, between which days, and at which hours of a day.
import { StyleSheet, View } from 'react-native';

import { clubTime } from '../../../rules/clubTime';
import { tell } from '../../../shell/ask';
import { errorToast } from '../../../shell/toast';
import { useToday } from '../../../shell/useToday';
import { Buttons } from '../../../ui/Buttons';
import { DateField } from '../../../ui/DateField';
import { InfoTip } from '../../../ui/InfoTip';
import { SelectField } from '../../../ui/SelectField';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { TimeField } from '../../../ui/TimeField';
import type { BlockProps } from './blockProps';
import { faultOf, firstPossibleEnd, type Window } from './scheduleValues';

const lengthOf = (minutes: number) => ({ title: `${minutes} min`, value: minutes });

const SlotData = Array.from({ length: 29 }, (_, step) => lengthOf(15 + 5 * step));

export function SlotDuration({ tips, values: { minutes }, problems, change, hold }: BlockProps) {
  return (
    <SelectField
      ref={field => hold('minutes', field)}
      label="Slot Duration"
      tip={tips.schedule_slot_duration}
      placeholder={minutes ? lengthOf(minutes).title : 'Select slot duration'}
      choices={SlotData}
      value={minutes}
      error={problems.minutes}
      onChange={chosen => change({ minutes: chosen })}
    />
  );
}

const day = (date: string) => clubTime(date, 'ddd, DD MMM');

export function TournamentWindow({ format, values, change }: BlockProps) {
  const { start_date, start_time, end_date, end_time } = values;
  const today = useToday();

  // Another day has the hour that was chosen for it, not the one that is proposed for today.
  const pick = (part: Partial<Window>) =>
    change(({ start_time }) => {
      const fault = faultOf({ ...values, ...(part.start_date && { start_time }), ...part });
      if (fault) errorToast(fault.words);
      return { ...part, ...fault?.emptied };
    });

  return (
    <>
      <Buttons>
        <DateField
          label="Tournament Start Date*"
          placeholder="Select start date"
          value={start_date || undefined}
          text={day(start_date)}
          earliest={today}
          onChange={date => pick({ start_date: date })}
        />
        <TimeField
          label="Tournament Start Time*"
          placeholder="Select start time"
          value={start_time}
          onChange={time => pick({ start_time: time })}
        />
      </Buttons>
      <Buttons>
        <DateField
          label="Tournament End Date*"
          placeholder="Select end date"
          value={end_date || undefined}
          text={day(end_date)}
          earliest={format.endsFromStart ? firstPossibleEnd(values, today) : today}
          disabled={!start_date}
          onChange={date => pick({ end_date: date })}
        />
        <TimeField
          label="Tournament End Time*"
          placeholder="Select end time"
          value={end_time}
          disabled={!start_time}
          onChange={time => pick({ end_time: time })}
        />
      </Buttons>
    </>
  );
}

export const CourtHours = ({ tips, values, change }: BlockProps) => (
  <View style={styles.hours}>
    <View style={styles.heading}>
      <Text role="heading" look="strong">
        Court Timings
      </Text>
      <InfoTip about="Court Timings" text={tips.schedule_court_timing} />
    </View>
    <Hours
      of="Court "
      start={values.court_start_time}
      end={values.court_end_time}
      onChange={(court_start_time, court_end_time) => change({ court_start_time, court_end_time })}
    />
  </View>
);

export const LeagueHours = ({ values, change }: BlockProps) => (
  <Hours
    of=""
    start={values.league_start_time}
    end={values.league_end_time}
    onChange={(league_start_time, league_end_time) => change({ league_start_time, league_end_time })}
  />
);

interface HoursProps {
  of: string; // before the two labels
  start: string;
  end: string;
  onChange: (start: string, end: string) => void;
}

function Hours({ of, start, end, onChange }: HoursProps) {
  const pick = (from: string, to: string) =>
    to > from ? onChange(from, to) : tell('End time must be after start time.');
  return (
    <Buttons>
      <TimeField label={`${of}Start Time`} value={start} onChange={time => pick(time, end)} />
      <TimeField label={`${of}End Time`} value={end} onChange={time => pick(start, time)} />
    </Buttons>
  );
}

const styles = StyleSheet.create({
  hours: { gap: space.s },
  heading: { zIndex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
});
