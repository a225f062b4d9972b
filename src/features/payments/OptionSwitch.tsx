import { StyleSheet, View } from 'react-native';

import { Outline } from '../../ui/Outline';
import { Picture } from '../../ui/Picture';
import { Switch } from '../../ui/Switch';
import { Text } from '../../ui/Text';
import { space, textLooks } from '../../ui/theme';

export interface OptionWords {
  title: string;
  note: string;
  coins?: number; // behind the note
}

interface Props extends OptionWords {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

export const OptionSwitch = ({ title, note, coins, isOn, onChange }: Props) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <Text look="strong">{title}</Text>
      <View style={styles.note}>
        <Text look="note" tone="second">
          {note}
        </Text>
        {coins !== undefined && (
          <>
            <Picture art="coin" width={14} height={14} />
            <Text look="note" tone="second">
              {coins}
            </Text>
          </>
        )}
      </View>
    </View>
    <Switch label={title} isOn={isOn} onChange={onChange} />
  </View>
);

export const OptionOutline = () => (
  <View style={styles.row}>
    <View style={[styles.words, styles.bars]}>
      <Outline width="50%" />
      <Outline width="65%" height={8} />
    </View>
    <Outline width={44} height={26} />
  </View>
);

const wordsHeight = textLooks.strong.lineHeight + textLooks.note.lineHeight;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingVertical: space.m },
  words: { flex: 1 },
  note: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  bars: { height: wordsHeight, justifyContent: 'space-around' },
});
