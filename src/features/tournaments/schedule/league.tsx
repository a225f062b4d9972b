// What only a league is asked.
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { toggled } from '../../../rules/toggled';
import { Choices } from '../../../ui/Choices';
import { FieldsWait } from '../../../ui/FieldFrame';
import { SelectField } from '../../../ui/SelectField';
import { space } from '../../../ui/theme';
import type { BlockProps } from './blockProps';
import { Labelled } from './Labelled';
import { Tile, Tiles } from './Tiles';

const pointFormats = [
  { title: 'Regular', value: 'round robin' },
  { title: 'Croatia', value: 'croatia' },
] as const;

export const PointFormat = ({ tips, values, problems, change, hold }: BlockProps) => (
  <SelectField
    ref={field => hold('league_formate', field)}
    label="Point Format"
    tip={tips.pointsFormate}
    placeholder="Select Point Format"
    choices={pointFormats}
    value={values.league_formate}
    error={problems.league_formate}
    onChange={league_formate => change({ league_formate })}
  />
);

const frequencies = [
  { title: 'Weekly', value: 'Weekly' },
  { title: 'Biweekly', value: 'ByWeekly' },
  { title: 'Monthly', value: 'Monthly' },
] as const;

export function Frequency({ tips, values, problems, change, hold }: BlockProps) {
  const waits = use(FieldsWait);
  const Days = values.frequency === 'Monthly' ? DaysOfMonth : DaysOfWeek;
  return (
    <Labelled
      ref={field => hold('frequency_date', field)}
      label="Frequency"
      tip={tips.schedule_frequency}
      error={problems.frequency_date}
    >
      <View style={styles.frequency}>
        <Choices
          label="Frequency"
          choices={frequencies}
          value={values.frequency}
          onChange={frequency => waits || change({ frequency, frequency_date: [] })}
        />
        <Days
          chosen={values.frequency_date}
          onToggle={day => change(now => ({ frequency_date: toggled(now.frequency_date, day) }))}
        />
      </View>
    </Labelled>
  );
}

interface DaysProps {
  chosen: string[];
  onToggle: (day: string) => void;
}

const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

const DaysOfWeek = ({ chosen, onToggle }: DaysProps) => (
  <Tiles columns={7}>
    {weekdays.map(day => (
      <Tile
        key={day}
        title={day.slice(0, 3)}
        label={day}
        isChosen={chosen.includes(day)}
        onPress={() => onToggle(day)}
      />
    ))}
  </Tiles>
);

const dates = Array.from({ length: 31 }, (_, at) => ({ title: String(at + 1), value: String(at + 1) }));

const DaysOfMonth = ({ chosen, onToggle }: DaysProps) => (
  <>
    <SelectField
      label="Select Day"
      placeholder="Select date"
      choices={dates}
      value={chosen.at(-1)}
      onChange={onToggle}
    />
    <Tiles columns={7}>
      {chosen.map(day => (
        <Tile key={day} title={day} label={`Day ${day}`} isChosen onPress={() => onToggle(day)} />
      ))}
    </Tiles>
  </>
);

const styles = StyleSheet.create({ frequency: { gap: space.m } });
