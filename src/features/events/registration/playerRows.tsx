/*
 * Draws the rows of people in a registration: the user marked as host, the partner with the status
 * of an invitation, a free place to press and a cross button. The rows share one style sheet. The
 * two rows with a person take what stands at their end as children, so the caller decides what can
 * be done there.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { cut } from '../../../rules/cut';
import { nameOf } from '../../../rules/nameOf';
import type { Person } from '../../../services/accounts';
import type { Registration } from '../../../services/events';
import { Avatar } from '../../../ui/Avatar';
import { Card } from '../../../ui/Card';
import { FreePlace } from '../../../ui/FreePlace';
import { IconButton } from '../../../ui/IconButton';
import { StatusLabel } from '../../../ui/StatusLabel';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { isUnpaid } from '../standing';

/**
 * Without a user the row still stands, with an empty name and the host mark, so `children` keep
 * their place.
 */
export const PlayerLevelCard = ({ user, children }: { user?: Person; children: ReactNode }) => (
  <Card style={styles.row}>
    <Avatar size={45} name={user?.firstname} picture={user?.profile_url} />
    <View style={[styles.words, styles.host]}>
      <Text look="strong" lines={1} style={styles.name}>
        {cut(user ? nameOf(user) : '', 12)}
      </Text>
      <Text tone="second">(Host)</Text>
    </View>
    {children}
  </Card>
);

/**
 * An empty `firstname` falls back to the single `name`, hence `||` there. `nameOf` gets a string
 * for the first name even when the entry has no partner.
 */
export const partnerName = ({ partner }: Registration) =>
  nameOf({ firstname: partner?.firstname || (partner?.name ?? ''), lastname: partner?.lastname ?? '' });

export function PartnerLevelCard({ player, children }: { player: Registration; children: ReactNode }) {
  const { partner, partner_status: status } = player;
  // An unpaid entry hides the status: 'Invited' with 354.00 pending shows no label, while
  // 'Invited' with 0.00 pending does, since `isUnpaid` leaves out what costs nothing.
  const isAsked = (status === 'Invited' || status === 'Pair Invited') && !isUnpaid(player);
  return (
    <Card style={styles.row}>
      <Avatar size={45} name={partnerName(player)} picture={partner?.profile_url} />
      <View style={styles.words}>
        <Text look="strong" lines={2} style={styles.name}>
          {partnerName(player)}
        </Text>
        {isAsked && <StatusLabel status={status} />}
      </View>
      {children}
    </Card>
  );
}

export const FreeRow = ({ onPress }: { onPress: () => void }) => (
  <Card onPress={onPress} style={styles.row}>
    <FreePlace />
    <Text look="strong" tone={Colors.active}>
      + Add Player
    </Text>
  </Card>
);

export const Cross = (button: { label: string; disabled: boolean; onPress: () => void }) => (
  <IconButton icon="x-circle" filled color={Colors.deactivate} {...button} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1, gap: space.xs },
  host: { flexDirection: 'row', alignItems: 'baseline' },
  name: { flexShrink: 1, textTransform: 'capitalize' },
});
