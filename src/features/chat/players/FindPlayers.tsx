/*
 * Lets the user pick from the players nearby and start a conversation with them. The number of
 * picks chooses the button at the foot: none shows no button, one opens a chat with that player
 * directly, and two or more lead on to the screen that names a group. The list and its search come
 * from the shared nearby query; the picks are held here.
 */
import { StyleSheet, View } from 'react-native';

import { createChat } from '../../../services/chat';
import type { Player } from '../../../services/players';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { goBack, pushScreen } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Screen } from '../../../ui/Screen';
import { edge, space } from '../../../ui/theme';
import { FoundPlayers, levelOf, PersonRow, usePicks } from '../../players';
import { useOpenChat } from '../ways';
import { usePlayersNear } from './usePlayersNear';

// One player makes a chat, several a group.
export function FindPlayers() {
  const userId = useUser()?._id ?? '';
  const players = usePlayersNear();
  // Infinity means that the number of players in a group is not limited at this point.
  const picks = usePicks<Player>(Infinity);
  const opening = useOpenChat(createChat, 'instead');
  // The first two are enough to tell none, one and several apart; a second pick always means a
  // group, however many follow.
  const [first, second] = picks.players;

  // Reports each press, whether it adds the player or takes the pick back.
  function toggle(player: Player) {
    sendCleverTapEvent('Player Selection Clicked');
    picks.toggle(player);
  }

  // The picks are handed over before they are cleared. Whoever comes back from the group screen
  // starts with nothing selected, and what was removed there has no effect here.
  function createGroup() {
    pushScreen('ChatCreateGroup', { players: picks.players });
    picks.clear();
  }

  return (
    <Screen
      title="Find Players"
      onBack={goBack}
      scroll={false}
      foot={
        second ? (
          <Button title="Create a group" onPress={createGroup} />
        ) : (
          first && (
            <Button
              title="Message now"
              busy={opening.isRunning}
              onPress={() => opening.run(userId, first._id)}
            />
          )
        )
      }
    >
      <View style={styles.place}>
        <FoundPlayers
          {...players}
          onSearchFocus={() => sendCleverTapEvent('Search Players Clicked')}
          draw={player => (
            <PersonRow
              player={player}
              note={levelOf(player)}
              isPicked={picks.has(player)}
              onPress={() => toggle(player)}
            />
          )}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, gap: space.s, paddingTop: space.xs, paddingHorizontal: edge },
});
