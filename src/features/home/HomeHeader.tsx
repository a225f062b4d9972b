import { StyleSheet, View } from 'react-native';

import { helpchat } from '../../services/chat';
import { useAction } from '../../shell/act';
import { navigateToScreen } from '../../shell/navigate';
import { opens } from '../../shell/opens';
import { useStore, useUser } from '../../store/store';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { SportFilter } from '../../ui/SportFilter';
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
  const userId = useUser()?._id ?? '';
  const help = useAction(helpchat, { done: data => opens('help', { data })?.() });
  const coins = opens('quillocoins');
  return (
    <>
      {opens('help') && <IconButton icon="headset" label="Help" onPress={() => help.run(userId)} />}
      {coins && <IconButton icon="coin-line" label="Coins" onPress={coins} />}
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
