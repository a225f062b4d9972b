import { Button } from '../../../../ui/Button';
import { Buttons } from '../../../../ui/Buttons';

interface Props {
  of?: string; // spoken
  isSaving: boolean;
  onCancel: () => void;
  onUpdate: () => void;
}

export const CancelOrUpdate = ({ of, isSaving, onCancel, onUpdate }: Props) => (
  <Buttons>
    <Button title="Cancel" of={of} look="outline" disabled={isSaving} onPress={onCancel} />
    <Button title="Update" of={of} busy={isSaving} onPress={onUpdate} />
  </Buttons>
);
