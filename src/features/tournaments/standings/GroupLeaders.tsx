import { StyleSheet, View } from 'react-native';

import { getLeaderBoard, type LeaderboardRow } from '../../../services/tournamentMatches';
import { Card } from '../../../ui/Card';
import { Guard } from '../../../ui/Guard';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, radius, space } from '../../../ui/theme';
import { maySeeDraw, useAsPublished, type OfCategory } from '../draw/useDraw';
import { TeamBadge } from '../TeamBadge';
import { groupsNotPublished, LoadedTable } from './LoadedTable';
import { pointsText } from './RoundsBoard';

// A group's teams by their points.
export function GroupLeaders({ groupId, ...of }: OfCategory & { groupId: string }) {
  const board = useAsPublished(getLeaderBoard, of, groupId);
  return (
    <LoadedTable of={board} name="The leaderboard" notice={!maySeeDraw(of) && groupsNotPublished}>
      {rows =>
        rows.map((row, at) => (
          <Guard key={row._id ?? at} of={row}>
            <Leader row={row} />
          </Guard>
        ))
      }
    </LoadedTable>
  );
}

function Leader({ row }: { row: LeaderboardRow }) {
  const [first, second] = row.team ?? [];
  const team = { name1: first?.name, image1: first?.image, name2: second?.name, image2: second?.image };
  return (
    <Card flush style={styles.leader}>
      <View style={[styles.badge, [1, 2, 3].includes(Number(row.rank)) && styles.onPodium]}>
        <View style={styles.square} />
        <Text style={styles.bold}>#{row.rank}</Text>
      </View>
      <View style={styles.team}>
        <TeamBadge team={team} look="line" />
      </View>
      <Text look="strong" style={styles.bold}>
        {pointsText(row)}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  leader: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingRight: space.m,
    borderTopLeftRadius: 0,
    borderBottomLeftRadius: 0,
  },
  badge: {
    width: 64,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: 2,
    borderLeftColor: Colors.white,
  },
  onPodium: { borderLeftColor: Colors.active },
  square: {
    position: 'absolute',
    width: 30,
    height: 30,
    borderRadius: radius.cell,
    backgroundColor: Colors.active,
    transform: [{ rotate: '45deg' }],
  },
  team: { flex: 1 },
  bold: { fontFamily: Fonts.bold },
});
