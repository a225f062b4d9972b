import { StyleSheet } from 'react-native';

import { Pill } from './Pill';
import { Text } from './Text';
import { Colors } from './theme';

type Look = [color: string, fill: string];

const done: Look = [Colors.beginner, '#25F12130'];
const waiting: Look = [Colors.active, '#F1712130'];
const over: Look = [Colors.deactivate, '#E15B5B30'];

const looks = new Map<string | undefined, Look>([
  ['Success', done],
  ['Accepted', done],
  ['Active', done],
  ['Pending', waiting],
  ['Invited', waiting],
  ['Purchased', waiting],
  ['Pair Invited', waiting],
  ['Extended', [Colors.skyblue, Colors.skyblueLight]],
  ['Rescheduled', [Colors.blue, Colors.lightBlue]],
  ['Refunded', [Colors.refunded, '#FCAA0530']],
]);

export function StatusLabel({ status }: { status?: string }) {
  const [color, fill] = looks.get(status) ?? over;
  return (
    <Pill fill={fill}>
      <Text lines={1} tone={color} style={styles.status}>
        {status}
      </Text>
    </Pill>
  );
}

const styles = StyleSheet.create({ status: { fontSize: 12.5, lineHeight: 16 } });
