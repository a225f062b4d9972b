/*
 * Lays out one entry with its words on the left and its amount on the right, above a dividing
 * line. The caller prepares everything: the sign, the colour and the day come as they are to be
 * shown, and none is worked out from another. The outlines use the same row styles, so they take
 * up a similar layout.
 */
import { StyleSheet, View } from 'react-native';

import { IconButton } from './IconButton';
import { Outline } from './Outline';
import { Outlines } from './Outlines';
import { Picture } from './Picture';
import { Text } from './Text';
import { Colors, Fonts, space } from './theme';

interface Props {
  title: string;
  about?: string; // most often a short id
  /**
   * The copy button is there only with this callback. Pass about along with it, since the spoken
   * label is made from it, as in 'Copy 12ab'.
   */
  onCopy?: () => void; // of the whole id
  /**
   * Undefined leaves the line out, while an empty string still draws it.
   */
  day?: string; // a third line
  amount: string; // with its sign
  color: string;
  withCoin?: boolean;
  note?: string; // under the amount
}

// Hours or coins that came or went.
export const EntryRow = ({ title, about, onCopy, day, amount, color, withCoin, note }: Props) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <Text look="strong" lines={2}>
        {title}
      </Text>
      <View style={styles.beside}>
        <Text look="note" tone="second" lines={1} style={styles.about}>
          {about}
        </Text>
        {onCopy && (
          <IconButton
            icon="copy"
            label={`Copy ${about}`}
            size={16}
            color={Colors.blueGrey}
            onPress={onCopy}
          />
        )}
      </View>
      {day !== undefined && (
        <Text look="note" tone="third">
          {day}
        </Text>
      )}
    </View>
    <View style={styles.figures}>
      <View style={styles.beside}>
        <Text look="strong" tone={color} style={styles.amount}>
          {amount}
        </Text>
        {withCoin && <Picture art="coin" width={16} height={16} label="coins" />}
      </View>
      <Text look="note" tone="second">
        {note}
      </Text>
    </View>
  </View>
);

/**
 * Two bars stand for the title and the line below it, one for the amount. A change to the row or
 * words style moves these and the real rows together; the lines style comes later in the array and
 * so widens the gap of 2.
 */
export const EntryOutlines = () => (
  <Outlines count={5}>
    <View style={styles.row}>
      <View style={[styles.words, styles.lines]}>
        <Outline width="55%" height={14} />
        <Outline width="35%" />
      </View>
      <Outline width={56} height={14} />
    </View>
  </Outlines>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: space.m,
    paddingVertical: space.m,
    borderBottomWidth: 1,
    borderColor: Colors.line,
  },
  words: { flex: 1, gap: 2 },
  lines: { gap: space.m },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  about: { flexShrink: 1 },
  figures: { alignItems: 'flex-end', gap: 2 },
  amount: { fontFamily: Fonts.semiBold },
});
