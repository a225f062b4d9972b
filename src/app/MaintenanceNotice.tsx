import { useState } from 'react';

import { useStore } from '../store/store';
import { Icon } from '../ui/Icon';
import { Overlay } from '../ui/layers/Overlay';
import { Text } from '../ui/Text';
import { Colors } from '../ui/theme';

const promise = "We're making some improvements to enhance your experience. Please check back soon!";

// Shows while the services don't answer although the network is there. Closed, it stays away until they fail anew.
export function MaintenanceNotice() {
  const isServerDown = useStore(state => state.UserInfo.isServerDown);
  const [isClosed, setClosed] = useState(false);
  if (!isServerDown && isClosed) setClosed(false);
  if (!isServerDown || isClosed) return null;
  return (
    <Overlay label="Maintenance" onClose={() => setClosed(true)}>
      <Icon name="wrench" size={100} color={Colors.light_blueGrey} />
      <Text look="heading" center>
        We’re{'  '}Under Maintenance
      </Text>
      <Text center>{promise}</Text>
    </Overlay>
  );
}
