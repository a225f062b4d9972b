import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { FieldsWait } from '../../../ui/FieldFrame';
import { Pill } from '../../../ui/Pill';
import { Text } from '../../../ui/Text';
import { Colors, height, space } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

interface Props {
  label: string;
  gender?: string | null;
  onChange: (gender: string) => void;
}

export function GenderChoice({ label, gender, onChange }: Props) {
  const waits = use(FieldsWait);
  return (
    <View role="radiogroup" aria-label={label} style={styles.field}>
      <Text aria-hidden tone="second">
        {label}
      </Text>
      <View style={styles.choices}>
        {['Male', 'Female'].map(choice => (
          <Touch
            key={choice}
            role="radio"
            aria-checked={choice === gender}
            height={36}
            disabled={waits}
            onPress={() => onChange(choice)}
          >
            <Pill height={36} fill={choice === gender ? Colors.active : undefined}>
              <Text style={styles.choice}>{choice}</Text>
            </Pill>
          </Touch>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.xs + 2 },
  choices: { flexDirection: 'row', alignItems: 'center', gap: space.s, height: height.button },
  choice: { marginHorizontal: space.xs },
});
