import { StyleSheet, View } from 'react-native';

import { GridChoice } from '../../../../ui/GridChoice';
import { Sheet } from '../../../../ui/layers/Sheet';
import { useLayer } from '../../../../ui/layers/useLayer';
import { PressedField, type PressedFieldProps } from '../../../../ui/PressedField';

const SlotData = Array.from({ length: 16 }, (_, step) => 15 + step * 5);

interface Props extends Omit<PressedFieldProps, 'label'> {
  minutes: number | null;
  onChange: (minutes: number) => void;
}

export function SlotField({ minutes, onChange, ...field }: Props) {
  const sheet = useLayer();
  return (
    <>
      <PressedField
        {...field}
        label="Slot Duration*"
        placeholder="Select Slot"
        text={minutes ? `Slot Duration: ${minutes} min` : undefined}
        icon="caret-down"
        isOpen={sheet.isOpen}
        onPress={sheet.open}
      />
      <Sheet isOpen={sheet.isOpen} onClose={sheet.close} title="Slot Duration">
        <View style={styles.grid}>
          {SlotData.map(length => (
            <GridChoice
              key={length}
              title={`${length}min`}
              label={`${length}min`}
              columns={4}
              isChosen={length === minutes}
              onPress={() => {
                sheet.close();
                onChange(length);
              }}
            />
          ))}
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
