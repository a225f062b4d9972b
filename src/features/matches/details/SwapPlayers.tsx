/*
 * Shows both teams with a button between each facing pair. It keeps no state: a press reports two
 * seat numbers to onSwap, and the exchanged players come back through seats.
 */
import { StyleSheet, View } from 'react-native';

import type { Match, MatchSeat } from '../../../services/matches';
import { Card } from '../../../ui/Card';
import { IconButton } from '../../../ui/IconButton';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';
import { courtPlayer, playerShare, teamSeats } from '../matchView';
import { FreeSeat, Player } from '../PlayerSeat';

interface Props {
  match: Match;
  seats: (MatchSeat | undefined)[]; // after the swaps so far
  onSwap: (one: number, other: number) => void;
}

const place = { face: 35, note: 11, width: 96 };

// One team above the other: a button exchanges the two who face each other.
export function SwapPlayers({ match, seats, onSwap }: Props) {
  // Reads the seats passed in, not those of the match, so swaps that are not saved yet are
  // visible.
  const playerAt = (at: number) => courtPlayer(match, seats[at]);
  // A free seat is named by its number counted from 1, so index 2 is read out as 'seat 3'.
  const nameAt = (at: number) => playerAt(at)?.firstname ?? `seat ${at + 1}`;

  function seat(at: number) {
    const player = playerAt(at);
    return player ? (
      <Player {...place} player={player} disabled />
    ) : (
      <FreeSeat {...place} share={playerShare(match)} />
    );
  }

  // The opposite seat is two further on: first-team seats 0 and 1 face 2 and 3. The key is the
  // seat, so a pair keeps its place while its players change.
  return (
    <Card style={styles.card}>
      <View style={styles.teams}>
        <Text look="strong">Team A</Text>
        <Text look="strong">Team B</Text>
      </View>
      {teamSeats(match)[0]?.map(at => (
        <View key={at} style={styles.pair}>
          {seat(at)}
          <IconButton
            icon="caret-up"
            look="round"
            size={28}
            label={`Swap ${nameAt(at)} and ${nameAt(at + 2)}`}
            onPress={() => onSwap(at, at + 2)}
          />
          {seat(at + 2)}
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  teams: { justifyContent: 'space-between', paddingTop: 6, paddingBottom: space.xl, paddingLeft: space.xs },
  pair: { flex: 1, alignItems: 'center', gap: space.s },
});
