import { StyleSheet, View } from 'react-native';

import type { Person } from '../../../services/accounts';
import { useUser } from '../../../store/store';
import { Icon } from '../../../ui/Icon';
import { Colors, radius } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';

const size = 18;

// On the upper right of a player's face. Nobody takes themselves out.
export function RemoveMark({ player, onPress }: { player: Person; onPress: () => void }) {
  if (useUser()?._id === player._id) return null;
  return (
    <View style={styles.corner}>
      <Touch
        label={`Remove ${player.firstname ?? 'this player'}`}
        width={size}
        height={size}
        onPress={onPress}
      >
        <View style={styles.mark}>
          <Icon name="x" size={12} color={Colors.bluebg} />
        </View>
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: -4, left: '50%', marginLeft: 10 },
  mark: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.white,
  },
});
