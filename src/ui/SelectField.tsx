import { ChoiceSheet, type ChoiceSheetProps } from './ChoiceSheet';
import { useLayer } from './layers/useLayer';
import { PressedField, type PressedFieldProps } from './PressedField';
import { unstarred } from './unstarred';

interface Props<Value> extends PressedFieldProps, ChoiceSheetProps<Value> {
  value?: Value;
  onChange: (value: Value) => void; // also when the chosen one is pressed again
}

// One of its choices, which lie on a sheet.
export function SelectField<Value extends string | number>({
  value,
  onChange,
  choices,
  sheetTitle,
  isSearchable,
  isLoading,
  failure,
  onOpen,
  ...field
}: Props<Value>) {
  const sheet = useLayer();
  const chosen = choices.find(choice => choice.value === value);
  return (
    <>
      <PressedField
        {...field}
        text={chosen?.title}
        note={chosen?.note}
        icon="caret-down"
        isOpen={sheet.isOpen}
        onPress={() => {
          sheet.open();
          onOpen?.();
        }}
      />
      <ChoiceSheet
        {...{ choices, isSearchable, isLoading, failure }}
        sheetTitle={sheetTitle ?? unstarred(field.label)}
        isOpen={sheet.isOpen}
        onClose={sheet.close}
        chosen={[value]}
        onPress={choice => {
          sheet.close();
          onChange(choice.value);
        }}
      />
    </>
  );
}
