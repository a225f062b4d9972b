import { endSession } from '../../services/session';
import { useUser } from '../../store/store';
import { Button } from '../../ui/Button';
import { Screen } from '../../ui/Screen';

export default function Accounts() {
  const user = useUser();
  return (
    <Screen title={user?.firstname}>
      <Button title="Logout" look="quiet" onPress={endSession} />
    </Screen>
  );
}
