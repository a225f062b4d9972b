import type { GstBillingDetails } from '../../../services/accounts';
import { goBack } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { FieldsWait } from '../../../ui/FieldFrame';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';
import type { TaxDetails } from './taxDetails';
import { TaxFields } from './TaxFields';
import { useTaxDetails } from './useTaxDetails';

interface Props {
  start?: GstBillingDetails | null;
  leave: 'Cancel' | 'Skip';
  isSaving: boolean;
  onSave: (details: TaxDetails) => void;
}

export function TaxForm({ start, leave, isSaving, onSave }: Props) {
  const form = useTaxDetails(start);
  return (
    <Screen
      title="GST Details"
      onBack={goBack}
      foot={
        <Buttons>
          <Button title={leave} look="quiet" onPress={goBack} />
          <Button title="Save" busy={isSaving} onPress={() => form.judge() ?? onSave(form.values)} />
        </Buttons>
      }
    >
      <Text tone="second">Please enter the following details</Text>
      <FieldsWait value={isSaving}>
        <TaxFields {...form} />
      </FieldsWait>
    </Screen>
  );
}
