import { useAction } from '../../../shell/act';
import { goBack } from '../../../shell/navigate';
import { errorToast, successToast } from '../../../shell/toast';
import { useUser } from '../../../store/store';
import { useIsHere } from '../../../ui/layers/navigation';
import { saveTaxDetails } from './saveTaxDetails';
import { TaxForm } from './TaxForm';

export default function GSTDetails() {
  const user = useUser();
  const isHere = useIsHere();
  const save = useAction(saveTaxDetails, {
    done() {
      successToast('GST details updated successfully');
      if (isHere()) goBack();
    },
    failed: () => errorToast('Something went wrong. Could not update.'),
  });
  return (
    user && (
      <TaxForm
        start={user}
        leave="Cancel"
        isSaving={save.isRunning}
        onSave={details => save.run(user._id, details)}
      />
    )
  );
}
