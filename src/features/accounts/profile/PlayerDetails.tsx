import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { nameOf } from '../../../rules/nameOf';
import { goBack } from '../../../shell/navigate';
import { Avatar } from '../../../ui/Avatar';
import { Card } from '../../../ui/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { Picture } from '../../../ui/Picture';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';

export interface SamplePlayer {
  profile_url?: string;
  firstname?: string;
  lastname?: string;
  padelist?: { playmates?: number; points?: number };
}

const nobody: SamplePlayer = { firstname: 'Sample', lastname: 'Player' };

// A draft of a player's page: all figures but two are samples.
export default function PlayerDetails({ player = nobody }: { player?: SamplePlayer }) {
  return (
    <Screen name="Player" onBack={goBack}>
      <View style={styles.player}>
        <Avatar name={player.firstname} picture={player.profile_url} size={84} />
        <View style={styles.words}>
          <Text role="heading" look="heading">
            {nameOf(player)}
          </Text>
          <Text tone="second">Last Played on 21 Jan, Sat</Text>
        </View>
      </View>
      <Card style={styles.counts}>
        <Count of={312} label="Activity" />
        <Count of={player.padelist?.playmates} label="Playmates" />
        <Count of={player.padelist?.points} label="Points" />
      </Card>
      <Section title="Activity Level">
        <View style={styles.badges}>
          <Badge icon="sport-padel" label="Warming up" />
          <Badge icon="racquet" label="Active" />
          <Badge icon="trophy" label="Super Active" />
        </View>
      </Section>
      <Section title="Rewards">
        <View style={styles.badges}>
          <Reward art="padel-court" />
          <Reward art="pickleball-court" />
        </View>
      </Section>
      <Section title="Leaderboard">
        <View style={styles.player}>
          <Icon name="trophy" size={48} color={Colors.active} />
          <View>
            <Text look="strong">Peer Rank # 12</Text>
            <Text tone="second" style={styles.underlined}>
              View Leaderboard
            </Text>
          </View>
        </View>
      </Section>
    </Screen>
  );
}

const Count = ({ of = 0, label }: { of?: number; label: string }) => (
  <View style={styles.count}>
    <Text look="title">{of}</Text>
    <Text look="note" tone="second">
      {label}
    </Text>
  </View>
);

const Badge = ({ icon, label }: { icon: IconName; label: string }) => (
  <View style={styles.count}>
    <Icon name={icon} size={40} color={Colors.active} />
    <Text look="note" tone="second">
      {label}
    </Text>
  </View>
);

const Reward = ({ art }: Pick<ComponentProps<typeof Picture>, 'art'>) => (
  <Picture art={art} height={90} round={radius.card} style={styles.reward} />
);

const styles = StyleSheet.create({
  player: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  words: { flex: 1 },
  counts: { flexDirection: 'row', borderRadius: radius.round },
  count: { flex: 1, alignItems: 'center', gap: space.xs },
  badges: { flexDirection: 'row', gap: space.m },
  reward: { flex: 1 },
  underlined: { textDecorationLine: 'underline' },
});
