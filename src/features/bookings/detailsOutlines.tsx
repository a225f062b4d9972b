import { StyleSheet, View } from 'react-native';

import { Card } from '../../ui/Card';
import { Line } from '../../ui/Line';
import { Outline } from '../../ui/Outline';
import { Outlines } from '../../ui/Outlines';
import { Rows } from '../../ui/Rows';
import { Section } from '../../ui/Section';
import { radius, space } from '../../ui/theme';

// The club and the facts of a booking.
export const DetailsOutline = () => (
  <Outlines count={1}>
    <Card style={styles.card}>
      <View style={styles.row}>
        <Outline width={64} height={64} round={radius.card} />
        <View style={styles.words}>
          <Outline width="60%" height={14} />
          <Outline width="85%" />
        </View>
      </View>
      <View style={styles.phone}>
        <Outline width="40%" />
      </View>
      <Line />
      <View>
        {[64, 120, 170, 66, 110].map(width => (
          <View key={width} style={styles.fact}>
            <Outline width="25%" />
            <Outline width={width} />
          </View>
        ))}
      </View>
    </Card>
  </Outlines>
);

export const PlayersOutline = () => (
  <Section title="Player List">
    <Outlines count={1}>
      <Rows>
        <Player />
        <Player />
        <Player />
      </Rows>
    </Outlines>
  </Section>
);

const Player = () => (
  <View style={[styles.row, styles.player]}>
    <Outline width={44} height={44} />
    <Outline width="45%" height={14} />
  </View>
);

const styles = StyleSheet.create({
  card: { gap: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: space.m },
  phone: { height: 24, justifyContent: 'center' },
  fact: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 28 },
  player: { paddingVertical: space.m },
});
