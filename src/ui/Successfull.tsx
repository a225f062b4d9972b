/*
 * Draws a centred confirmation: a large filled check icon, the title as a heading and, if there is
 * one, a description below it. It keeps no state.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from './Icon';
import { Text } from './Text';
import { Colors, Fonts, space } from './theme';

interface Props {
  title: string;
  description?: string;
  line?: boolean; // under it
}

/**
 * The line below is drawn unless a caller passes false. Only undefined leaves the description out;
 * an empty string would still take its margin.
 */
export const Successfull = ({ title, description, line = true }: Props) => (
  <View style={[styles.banner, line && styles.line]}>
    <Icon name="check-circle" filled size={70} color={Colors.active} />
    <Text role="heading" center style={styles.title}>
      {title}
    </Text>
    {description !== undefined && (
      <Text center style={styles.description}>
        {description}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  banner: { alignItems: 'center', paddingVertical: 30 },
  line: { borderBottomWidth: 1, borderBottomColor: Colors.grey2 },
  title: { marginTop: space.s, fontFamily: Fonts.semiBold, fontSize: 26, lineHeight: 32 },
  description: { marginTop: space.xs, fontFamily: Fonts.light, fontSize: 16, lineHeight: 22 },
});
