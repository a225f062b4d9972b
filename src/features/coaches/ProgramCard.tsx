/*
 * Draws a coaching program as a card: picture, title, dates and place above, the coach and a share
 * button in a strip below. Pressing the card opens the program's page and hands over the program
 * already loaded. Facility and coach may both be missing, so they are read with optional chaining.
 */
import { StyleSheet, View } from 'react-native';

import { clubTime } from '../../rules/clubTime';
import { sportOf } from '../../rules/sports';
import type { CoachingProgram } from '../../services/coaching';
import { opens } from '../../shell/opens';
import { share } from '../../shell/share';
import { Avatar } from '../../ui/Avatar';
import { Card, CardTitle } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';

/**
 * A program may lack either date; clubTime then gets undefined and decides what is shown.
 */
const day = (date?: string) => clubTime(date, 'MMM DD, YYYY');

export interface ProgramCardProps {
  program: CoachingProgram;
  /**
   * Goes to share as its first argument and changes nothing on the card itself.
   */
  wording?: 'program' | 'programOfCoach';
}

export function ProgramCard({ program, wording = 'program' }: ProgramCardProps) {
  const { title, image, start, end, sport_type, facility, coach } = program;
  // In the line for the place, filter(Boolean) drops what is missing before the join: Baseline and
  // Pune give "Baseline, Pune", and without a name "Pune" stands alone, with no stray comma.
  return (
    <Card
      flush
      hasButtons
      label={title}
      onPress={opens('CoachProgrameDetails', { id: program._id, program })}
    >
      <Picture source={image} art="padel-court" height={120} />
      <View style={styles.inside}>
        <View style={styles.words}>
          <CardTitle>
            <Text look="strong" lines={1}>
              {title}
            </Text>
          </CardTitle>
          <Text look="note" tone="second" lines={1}>
            {day(start)} - {day(end)}
          </Text>
          <Text look="note" tone="second" lines={1}>
            {[facility?.name, facility?.city].filter(Boolean).join(', ')}
          </Text>
        </View>
        <Icon name={sportOf(sport_type).icon} size={20} />
      </View>
      <View style={styles.foot}>
        <Avatar name={coach?.name} picture={coach?.image} size={28} />
        <Text look="note" lines={1} style={styles.words}>
          {coach?.name}
        </Text>
        <IconButton
          icon="share-fat"
          label={`Share ${title ?? 'this programme'}`}
          size={20}
          onPress={() => share(wording, program)}
        />
      </View>
    </Card>
  );
}

/**
 * words serves twice, for the column beside the sport's icon and for the coach's name in the foot.
 * Its flex takes up the free width, which pushes the icon and the share button to the right edge.
 */
const styles = StyleSheet.create({
  inside: { flexDirection: 'row', gap: space.s, padding: space.m },
  words: { flex: 1, gap: space.xs },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    backgroundColor: Colors.strip,
  },
});
