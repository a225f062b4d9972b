import { isListed, isOn } from '../../../rules/configuration';
import { getCOnfigData } from '../../../services/configuration';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { useServiceQuery } from '../../../shell/load';
import { navigateToScreen } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { IconButton } from '../../../ui/IconButton';

// For those whom the operator lets set up a tournament today, whatever the stored configuration says.
export function CreateButton() {
  const { data: config } = useServiceQuery(getCOnfigData, []);
  const mobileno = useUser()?.mobileno;
  if (!isOn(config?.create_event_button_disabled) && !isListed(config?.whitelistedNumbersforUGT, mobileno))
    return null;
  return (
    <IconButton
      icon="plus"
      label="Create Tournament"
      look="accent"
      onPress={() => {
        sendCleverTapEvent('UGT Button Clicked');
        navigateToScreen('TournamentForm');
      }}
    />
  );
}
