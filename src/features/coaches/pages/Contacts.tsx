/*
 * Lists a coach's hours, phone number and email as rows of label and value.
 */
import { StyleSheet, View } from 'react-native';

import { formatWeekdays } from '../../../rules/clubTime';
import type { CoachProfile } from '../../../services/coaching';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';

// When and how a coach can be reached.
export function Contacts({ coach }: { coach: CoachProfile }) {
  const { days = [], start_time, end_time, mobileno, email } = coach;
  // Needs both ends: '7:00' and '9:00' give ', 7:00 - 9:00', one alone gives nothing. It is
  // appended to the weekdays, so without days the hours don't show either.
  const hours = start_time && end_time ? `, ${start_time} - ${end_time}` : '';
  return (
    <View style={styles.rows}>
      {days.length > 0 && <Label label="Timing:" value={formatWeekdays(days) + hours} />}
      <Label label="Contact:" value={mobileno ? `+91 ${mobileno}` : ''} />
      {email ? <Label label="Email:" value={email} /> : null}
    </View>
  );
}

const Label = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.row}>
    <Text tone="third" style={styles.label}>
      {label}
    </Text>
    <Text selectable style={styles.value}>
      {value}
    </Text>
  </View>
);

/**
 * Label and value share the width 2 to 7 in each row, which lines the values up in one column.
 */
const styles = StyleSheet.create({
  rows: { gap: space.s, marginBottom: space.xs },
  row: { flexDirection: 'row' },
  label: { flex: 2 },
  value: { flex: 7 },
});
