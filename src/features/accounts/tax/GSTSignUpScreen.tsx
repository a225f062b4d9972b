import { registerUser, type NewAccount } from '../../../services/accounts';
import { useAction } from '../../../shell/act';
import { navigateToScreen } from '../../../shell/navigate';
import { successToast } from '../../../shell/toast';
import { useIsHere } from '../../../ui/layers/navigation';
import type { TaxDetails } from './taxDetails';
import { TaxForm } from './TaxForm';

// Ends a registration that was filled in elsewhere. The new player signs in afresh.
export default function GSTSignUpScreen({ form }: { form: NewAccount }) {
  const isHere = useIsHere();
  const register = useAction((details: TaxDetails) => registerUser({ ...form, ...details }), {
    done() {
      successToast('Signup Success! Please login with your credentials.');
      if (isHere()) navigateToScreen('LoginScreen');
    },
  });
  return <TaxForm leave="Skip" isSaving={register.isRunning} onSave={register.run} />;
}
