import { StyleSheet, View } from 'react-native';

import { useHelp } from '../../shell/help';
import { navigateToScreen } from '../../shell/navigate';
import { opens } from '../../shell/opens';
import { SportFilter } from '../../shell/SportFilter';
import { useStore } from '../../store/store';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';
import { Touch } from '../../ui/Touch';
import { useHasNews } from '../notifications';

export function ChosenCity() {
  const { name } = useStore(state => state.UserInfo.userCurrentLocation);
  return (
    <Touch onPress={() => navigateToScreen('ChangeLocation')} style={styles.city}>
      <View style={styles.name}>
        <Text look="heading" lines={1} style={styles.words}>
          {name || 'Fetching...'}
        </Text>
        <Icon name="caret-down" size={16} />
      </View>
    </Touch>
  );
}

interface Props {
  sport: string;
  setSport: (sport: string) => void;
}

export function HomeActions({ sport, setSport }: Props) {
  const help = useHelp();
  return (
    <>
      <IconButton icon="headset" label="Help" onPress={help} />
      <IconButton icon="coin-line" label="Coins" onPress={opens('quillocoins')} />
      <IconButton
        icon="bell"
        filled
        label="Notifications"
        hasNews={useHasNews()}
        onPress={() => navigateToScreen('Notifications')}
      />
      <SportFilter selectedSport={sport} setSelectedSport={setSport} />
    </>
  );
}

const styles = StyleSheet.create({
  city: { alignSelf: 'flex-start', maxWidth: '100%' },
  name: { height: 44, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  words: { flexShrink: 1 },
});
