/*
 * Draws a row of options as radio buttons and reports each press through a callback. The component
 * keeps no state: the caller holds the value, and a pill takes on its chosen look once that value
 * comes back in the props. A press on the pill that is chosen already is reported too.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from './Icon';
import { Text } from './Text';
import { Colors, Fonts, height, radius, space } from './theme';
import { Touch } from './Touch';

interface Props<Value> {
  label: string; // spoken
  choices: readonly { title: string; value: Value; icon?: IconName }[];
  value: Value | undefined;
  onChange: (value: Value) => void;
  isNarrow?: boolean; // each as wide as its words; otherwise they share the width
  /**
   * Puts the red border on every pill of the row, since no single one is at fault.
   */
  isWrong?: boolean; // none is chosen, and one has to be
}

// Pills in a row, one of them chosen.
export const Choices = <Value extends string>({
  label,
  choices,
  value,
  onChange,
  isNarrow,
  isWrong,
}: Props<Value>) => (
  <View role="radiogroup" aria-label={label} style={styles.row}>
    {choices.map(({ title, value: own, icon }) => {
      // An undefined value equals none of the choices, so no pill is checked. The values are React
      // keys as well: two choices must not share one.
      const isChosen = own === value;
      // Goes both to Touch and to the pill inside it, which have to stay equally tall.
      const tall = icon ? height.touch : 36;
      return (
        <Touch
          key={own}
          role="radio"
          aria-checked={isChosen}
          height={tall}
          onPress={() => onChange(own)}
          style={!isNarrow && styles.even}
        >
          <View
            style={[
              styles.pill,
              { height: tall },
              isNarrow && styles.narrow,
              isChosen && styles.chosen,
              isWrong && styles.wrong,
            ]}
          >
            {icon && <Icon name={icon} size={20} />}
            <Text look="strong" lines={1} style={!icon && [styles.small, isChosen && styles.heavy]}>
              {title}
            </Text>
          </View>
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  even: { flex: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite,
  },
  narrow: { paddingHorizontal: space.l },
  chosen: { backgroundColor: Colors.active },
  wrong: { borderWidth: 1, borderColor: Colors.red },
  small: { fontSize: 13 },
  heavy: { fontFamily: Fonts.semiBold },
});
