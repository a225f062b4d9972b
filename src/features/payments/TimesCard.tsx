import { StyleSheet, View } from 'react-native';

import { clubTime } from '../../rules/clubTime';
import { Card } from '../../ui/Card';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';

interface Props {
  date: string;
  start: string | undefined;
  end: string | undefined;
  club: string | undefined;
  court: string | undefined;
  price?: string; // rupees
}

// What a checkout is for.
export const TimesCard = ({ date, start, end, club, court, price }: Props) => (
  <Card>
    <Text look="strong">
      {clubTime(date, 'ddd, DD MMM, ')}
      {clubTime(start, 'hh:mm a')} - {clubTime(end, 'hh:mm a')}
    </Text>
    <Text tone="second" lines={1} style={styles.club}>
      {club}
    </Text>
    <View style={styles.spread}>
      <Text tone="second" lines={1} style={styles.court}>
        {court}
      </Text>
      {price !== undefined && <Text look="strong">₹ {price}</Text>}
    </View>
  </Card>
);

// In place of the button that would book it.
export const TimeIsOver = () => (
  <Text role="status" tone="second" center>
    This time is over. Please choose another one.
  </Text>
);

const styles = StyleSheet.create({
  spread: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  club: { marginTop: space.xs },
  court: { flex: 1 },
});
