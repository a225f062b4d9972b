import { StyleSheet, View } from 'react-native';

import { clubTime } from '../../rules/clubTime';
import { Icon, type IconName } from '../../ui/Icon';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';

export const ClosedClub = () => <Sign icon="lock-simple" label="Closed" />;

export const ComingClub = ({ opens }: { opens?: string }) => (
  <View style={styles.coming}>
    <Sign icon="calendar-check" />
    <Text tone="second" center>
      Booking starts from
    </Text>
    <Text look="heading" center>
      {clubTime(opens, 'DD-MMM-YYYY')}
    </Text>
  </View>
);

const Sign = ({ icon, label }: { icon: IconName; label?: string }) => (
  <View style={styles.sign}>
    <Picture art="padel-court" width="100%" height={200} round={radius.card} label={label} />
    <View style={styles.veil}>
      <Icon name={icon} size={64} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  coming: { gap: space.xs },
  sign: { marginVertical: space.m },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    backgroundColor: Colors.blur,
  },
});
