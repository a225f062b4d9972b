// The numbers that are typed: points, meetings, groups.
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { errorToast } from '../../../shell/toast';
import { Field } from '../../../ui/Field';
import { FieldError, FieldLabel } from '../../../ui/FieldFrame';
import { Colors, space } from '../../../ui/theme';
import type { BlockProps } from './blockProps';
import { countQualified, groupNumbers } from './groupNumbers';

export const PointsPerMatch = ({ tips, values, problems, change, hold }: BlockProps) => (
  <NumberField
    ref={field => hold('points', field)}
    label="Points Per Match"
    tip={tips.pointspermact}
    maxLength={5}
    value={values.points}
    error={problems.points}
    onChange={points => change({ points })}
  />
);

export const Meetings = ({ values, problems, change, hold }: BlockProps) => (
  <NumberField
    ref={field => hold('meetings', field)}
    label="No. of times teams play each other"
    tip="How many times each each will play with each other"
    maxLength={1}
    value={values.meetings}
    error={problems.meetings}
    onChange={meetings => change({ meetings })}
  />
);

export function Groups({ facts, tips, values, problems, change, hold }: BlockProps) {
  const teams = countQualified(facts.teams);
  const { groups, teamsPerGroup, qualifying } = groupNumbers(teams, values);

  function typeGroups(typed: string) {
    const { tooSmall } = groupNumbers(teams, { groups: typed });
    change(tooSmall || teams <= 2 ? { groups: typed } : { groups: typed, qualifying: undefined });
    if (tooSmall) errorToast(tooSmall);
  }

  return (
    <>
      <NumberField
        ref={field => hold('groups', field)}
        label="Number of Groups"
        tip={tips.schedule_numberofgroup}
        maxLength={8}
        value={groups}
        error={problems.groups}
        onChange={typeGroups}
      />
      <NumberField
        readOnly
        label="Teams Per Group"
        tip={tips.shcedule_teams_per_group}
        value={teamsPerGroup}
        onChange={() => {}}
      />
      <NumberField
        label="Qualifying Teams From Each Group"
        tip={tips.shchedule_qualifying_teams_per_group}
        maxLength={8}
        value={qualifying}
        onChange={typed => change({ qualifying: typed })}
      />
    </>
  );
}

// A small field beside its label.
const NumberField = ({ tip, error, ...field }: ComponentProps<typeof Field>) => (
  <View>
    <View style={styles.row}>
      <View style={styles.label}>
        <FieldLabel label={field.label} tip={tip} />
      </View>
      <View style={styles.field}>
        <Field
          digits
          isLabelHidden
          selectTextOnFocus
          aria-invalid={error !== undefined}
          style={[styles.digits, field.readOnly && styles.computed]}
          {...field}
        />
      </View>
    </View>
    <FieldError error={error} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  label: { flex: 1 },
  field: { width: 72 },
  digits: { textAlign: 'center' },
  computed: { color: Colors.blueGrey },
});
