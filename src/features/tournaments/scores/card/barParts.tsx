// What stands in the bar at a card's foot.
import { StyleSheet, View } from 'react-native';

import type { TournamentMatch } from '../../../../services/tournamentMatches';
import { Avatar } from '../../../../ui/Avatar';
import { IconButton } from '../../../../ui/IconButton';
import { Pressable } from '../../../../ui/Pressable';
import { Text } from '../../../../ui/Text';
import { Colors, Fonts, height, radius, space } from '../../../../ui/theme';
import { Touch } from '../../../../ui/Touch';
import { firstName } from '../teams';

interface Press {
  of: string; // the match, spoken
  onPress: () => void;
}

export const Rule = () => <View style={styles.rule} />;

export const ShareArrow = ({ of, onPress }: Press) => (
  <IconButton icon="share-fat" label={`Share ${of}`} size={18} onPress={onPress} />
);

interface RefereeProps extends Partial<Press> {
  title: string;
  who: TournamentMatch['match_referee'];
}

export function SmallReferee({ title, who, of, onPress }: RefereeProps) {
  const name = firstName(who?.fullName) ?? '';
  return (
    <Touch label={`${title} ${name}: ${of}`} onPress={onPress} style={styles.referee}>
      <Text lines={1} tone="second" style={styles.tiny}>
        {title}{' '}
      </Text>
      <Avatar name={name} picture={who?.profile_url} size={20} />
      <Text lines={1} style={styles.tiny}>
        {name}
      </Text>
    </Touch>
  );
}

interface ButtonProps extends Press {
  title: string;
  width: number;
  isMain?: boolean;
}

// For words that one line of the bar has no room for.
export const TwoLineButton = ({ title, of, width, isMain, onPress }: ButtonProps) => (
  <Pressable
    role="button"
    aria-label={`${title}: ${of}`}
    onPress={onPress}
    style={[styles.button, { width, borderColor: isMain ? Colors.active : Colors.grey2 }]}
  >
    <Text
      look="note"
      center
      lines={2}
      tone={isMain ? Colors.active : 'first'}
      style={isMain ? styles.main : styles.minor}
    >
      {title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  rule: { width: 1, height: space.xxl, backgroundColor: Colors.line },
  referee: { width: 56, alignItems: 'flex-start', gap: 2 },
  tiny: { height: 10, alignSelf: 'stretch', fontSize: 8, lineHeight: 10 },
  button: {
    height: height.button,
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderRadius: radius.button,
  },
  main: { fontFamily: Fonts.medium, fontSize: 14 },
  minor: { fontSize: 11, lineHeight: 14 },
});
