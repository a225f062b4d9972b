import { getNextMin } from '../../../../rules/clubTime';
import { useTooltips } from '../../../../shell/configuration';
import { errorToast } from '../../../../shell/toast';
import { useToday } from '../../../../shell/useToday';
import { Buttons } from '../../../../ui/Buttons';
import { ChipChoice } from '../../../../ui/ChipChoice';
import { DateField } from '../../../../ui/DateField';
import { TimeField } from '../../../../ui/TimeField';
import { shortDay } from '../formValues';
import type { Setup } from '../useSetup';
import { SlotField } from './SlotField';

const yesOrNo = [
  { title: 'Yes', value: true },
  { title: 'No', value: false },
];

export function DateFields({ form: { values, problems, change, hold } }: { form: Setup }) {
  const { start_date, start_time, end_date, end_time, last_day_for_registration: lastDay } = values;
  const tips = useTooltips();
  const today = useToday();

  function endAt(time: string) {
    if (end_date && end_date === start_date && time === start_time) {
      errorToast('End time cannot be the same as the start time.');
    } else change({ end_time: time });
  }

  return (
    <>
      <Buttons>
        <DateField
          ref={field => hold('start_date', field)}
          label="Tournament Start Date*"
          placeholder="Select start date"
          isNarrow
          earliest={today}
          value={start_date || undefined}
          text={shortDay(start_date)}
          error={problems.start_date}
          onChange={date => change({ start_date: date, last_day_for_registration: date })}
        />
        <TimeField
          ref={field => hold('start_time', field)}
          label="Tournament Start Time*"
          placeholder="Select start time"
          isNarrow
          value={start_time}
          error={problems.start_time}
          onChange={time => change({ start_time: time })}
        />
      </Buttons>
      <Buttons>
        <DateField
          ref={field => hold('end_date', field)}
          label="Tournament End Date*"
          placeholder="Select end date"
          isNarrow
          disabled={!start_date}
          earliest={start_date || undefined}
          value={end_date || undefined}
          text={shortDay(end_date)}
          error={problems.end_date}
          onChange={date => change({ end_date: date })}
        />
        <TimeField
          ref={field => hold('end_time', field)}
          label="Tournament End Time*"
          placeholder="Select end time"
          isNarrow
          disabled={!start_time}
          value={end_time}
          error={problems.end_time}
          onChange={endAt}
        />
      </Buttons>
      <SlotField
        ref={field => hold('slot_duration', field)}
        tip={tips.slot_duration}
        minutes={values.slot_duration}
        error={problems.slot_duration}
        onChange={slot_duration => change({ slot_duration })}
      />
      <ChipChoice
        label="Venue Booked?*"
        tip={tips.venueBooked}
        choices={yesOrNo}
        value={values.venue_booked_status}
        onChange={venue_booked_status => change({ venue_booked_status })}
      />
      <DateField
        ref={field => hold('last_day_for_registration', field)}
        label="Last Date of Registration*"
        placeholder="Select Date"
        disabled={!start_date || !start_time}
        latest={start_date || undefined}
        value={lastDay || undefined}
        text={lastDay && `${lastDay}  at ${start_time ? getNextMin(start_time, -1) : '00:00'}`}
        error={problems.last_day_for_registration}
        onChange={last_day_for_registration => change({ last_day_for_registration })}
      />
    </>
  );
}
