import { StyleSheet, View } from 'react-native';

import { Card } from '../../../../ui/Card';
import { Checkbox } from '../../../../ui/Checkbox';
import { Choices } from '../../../../ui/Choices';
import { Line } from '../../../../ui/Line';
import { Text } from '../../../../ui/Text';
import { space } from '../../../../ui/theme';
import type { Outcome } from './outcome';

interface Props {
  outcome: Outcome;
  onChange: (choice: Partial<Outcome>) => void;
}

const yesOrNo = (['Yes', 'No'] as const).map(value => ({ title: value, value }));

export function OutcomeChoices({ outcome, onChange }: Props) {
  const [question, about] = outcome.walkover
    ? (['Informed?', 'informed'] as const)
    : (['Match Completed?', 'completed'] as const);
  return (
    <Card style={styles.card}>
      <Checkbox
        label="Walk Over?"
        boxAtEnd
        isTicked={outcome.walkover === true}
        onChange={walkover => onChange({ walkover })}
      >
        <Text look="strong">Walk Over?</Text>
      </Checkbox>
      <Line />
      <View style={styles.question}>
        <Text look="strong">{question}</Text>
        <Choices
          label={question}
          isNarrow
          choices={yesOrNo}
          value={outcome[about]}
          onChange={answer => onChange({ [about]: answer })}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m, paddingTop: space.l },
  question: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
