/*
 * Fills FiguresCard with one player's results: the win percentage goes into the ring at the left,
 * and each entry of resultsOf becomes a row with its label and two counts.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../ui/Text';
import { Figure } from '../frame/Counters';
import type { PlayerFacts } from '../sport';
import { countOf } from '../words';
import { resultsOf } from './figures';
import { FiguresCard } from './FiguresCard';
import { WinRing } from './WinRing';

export const AnalyticsCard = ({ player }: { player: PlayerFacts }) => (
  <FiguresCard
    picture={<WinRing percentage={countOf(player.winpercentage)} />}
    caption="Win Percentage"
    rows={resultsOf(player).map(({ label, played, won }) => (
      <View key={label} style={styles.row}>
        <Text look="note" tone="second" style={styles.label}>
          {label}
        </Text>
        <Figure label="Played" count={played} />
        <Figure label="Won" count={won} />
      </View>
    ))}
  />
);

/**
 * The label takes the room that the two figures leave, which pushes them to the right end of the
 * row.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' }, label: { flex: 1 } });
