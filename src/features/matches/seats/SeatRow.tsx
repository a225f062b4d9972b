import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { getUserSkillLevelRatingByGame } from '../../../rules/skills';
import type { Person } from '../../../services/accounts';
import type { Match } from '../../../services/matches';
import { Card } from '../../../ui/Card';
import { RatingBadge } from '../../../ui/RatingBadge';
import { Colors, space } from '../../../ui/theme';
import { teamSeats } from '../matchView';
import { FreeSeat, Player, type Press } from '../PlayerSeat';
import { RemovePlayer } from './RemovePlayer';

interface Props extends Pick<Match, 'match_type'> {
  players: readonly (Person | undefined)[]; // by their seats
  sport: string | undefined;
  share?: string;
  freeSeat: (at: number) => Press | undefined;
  removal: (player: Person, at: number) => (() => void) | undefined;
}

// The four on court side by side with their levels, the net between the teams.
export function SeatRow({ match_type, players, sport, share, freeSeat, removal }: Props) {
  const window = useWindowDimensions();
  const place = { face: 45, note: 12, width: (0.9 * window.width - space.xl) / 4 };

  function seat(at: number) {
    const player = players[at];
    if (!player) return <FreeSeat key={at} {...place} share={share} press={freeSeat(at)} />;
    const rating = getUserSkillLevelRatingByGame(sport, player.skill_level_new)?.rating;
    const remove = removal(player, at);
    return (
      <Player key={at} {...place} player={player}>
        {rating !== undefined && <RatingBadge rating={rating} />}
        {remove && <RemovePlayer player={player} face={place.face} onPress={remove} />}
      </Player>
    );
  }

  const [one = [], other = []] = teamSeats({ match_type });
  return (
    <Card flush style={styles.row}>
      <View style={styles.team}>{one.map(seat)}</View>
      <View style={styles.net}>
        {[0, 1, 2, 3, 4].map(dash => (
          <View key={dash} style={styles.dash} />
        ))}
      </View>
      <View style={styles.team}>{other.map(seat)}</View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 114, paddingVertical: space.m },
  team: { flex: 1, flexDirection: 'row', justifyContent: 'center', pointerEvents: 'box-none' },
  net: { justifyContent: 'center', gap: 6 },
  dash: { width: 1.5, height: 8, backgroundColor: Colors.opwhite3 },
});
