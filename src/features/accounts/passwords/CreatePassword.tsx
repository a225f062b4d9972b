import { useState } from 'react';

import { goBack } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Screen } from '../../../ui/Screen';
import { PasswordField } from './PasswordField';
import { canBeCreated } from './passwords';

// No service keeps such a password, and the screen says so.
export default function CreatePassword() {
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');

  const save = () =>
    errorToast(password === repeated ? 'Your password was not saved.' : 'Password entered is incorrect.');

  return (
    <Screen
      title="Create Your Password"
      onBack={goBack}
      foot={<Button title="Save" disabled={!canBeCreated(password) || repeated === ''} onPress={save} />}
    >
      <PasswordField
        label="Create Password"
        placeholder="Please enter a password"
        value={password}
        onChange={setPassword}
        error={problemOf(password)}
      />
      <PasswordField
        label="Confirm Password"
        placeholder="Please enter a password"
        value={repeated}
        onChange={setRepeated}
        error={problemOf(repeated)}
      />
    </Screen>
  );
}

const problemOf = (password: string) =>
  password && !canBeCreated(password) ? 'Password not matching the criteria' : undefined;
