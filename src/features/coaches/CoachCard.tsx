/*
 * Draws a coach as a card of fixed height: the picture fills it, a gradient shades the lower 65
 * percent, and the words stand at the foot over that shade. Pressing the card opens the coach's
 * page with both the id and the coach already at hand, while the share button is a press target of
 * its own inside it.
 */
import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../rules/sports';
import type { CoachProfile } from '../../services/coaching';
import { opens } from '../../shell/opens';
import { share } from '../../shell/share';
import { Card, CardTitle } from '../../ui/Card';
import { Gradient } from '../../ui/Gradient';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';

/**
 * The card itself takes only the height, for its frame and its picture. The width is for whoever
 * lays the cards out, as the strip of coaches does.
 */
export const coachSize = { width: 160, height: 200 };

export function CoachCard({ coach, hasShare = true }: { coach: CoachProfile; hasShare?: boolean }) {
  // Only the first sport is shown. Without any, sport is undefined: its text stays empty, and
  // sportOf is still asked for an icon.
  const [sport] = coach.sport_type ?? [];
  // The gradient's first colour gets 00 appended as its alpha, which works only while
  // Colors.bluebg is a six-digit hex colour.
  return (
    <Card
      flush
      hasButtons
      label={coach.name}
      onPress={opens('CoachDetails', { id: coach._id, coach })}
      style={styles.card}
    >
      <Picture source={coach.image} art="avatar" height={coachSize.height} style={StyleSheet.absoluteFill} />
      <View style={styles.shade}>
        <Gradient down colors={[`${Colors.bluebg}00`, Colors.bluebg]} />
      </View>
      <View style={styles.words}>
        <CardTitle>
          <Text look="strong" lines={1}>
            {coach.name}
          </Text>
        </CardTitle>
        <View style={styles.detail}>
          <Icon name={sportOf(sport).icon} size={14} />
          <Text look="note">{sport}</Text>
        </View>
        <View style={styles.detail}>
          <Icon name="map-pin" size={14} />
          <Text look="note" lines={1} style={styles.city}>
            {coach.city?.[0]}
          </Text>
          {hasShare && (
            <IconButton
              icon="share-fat"
              label={`Share ${coach.name ?? 'this coach'}`}
              size={20}
              onPress={() => share('coach', coach)}
            />
          )}
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { height: coachSize.height, justifyContent: 'flex-end' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '65%' },
  words: { gap: space.xs, padding: space.m },
  detail: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  city: { flex: 1 },
});
