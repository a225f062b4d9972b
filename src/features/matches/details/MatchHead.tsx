/*
 * Draws the top of the match page: the picture with sport and time, the card of facts, and the
 * outline shown while loading. Picture and outline take their height from one hook, and the facts
 * card and its placeholder are both 64 high, so the content keeps its place when the match
 * arrives.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { clubTime } from '../../../rules/clubTime';
import { sportOf } from '../../../rules/sports';
import type { Match } from '../../../services/matches';
import { Card } from '../../../ui/Card';
import { FadingFoot } from '../../../ui/FadingFoot';
import { Icon } from '../../../ui/Icon';
import { Outline } from '../../../ui/Outline';
import { PageTitle } from '../../../ui/PageTitle';
import { Picture } from '../../../ui/Picture';
import { StatusLabel } from '../../../ui/StatusLabel';
import { Text } from '../../../ui/Text';
import { Colors, radius, space } from '../../../ui/theme';
import { levelsOf, statusOf, timesOf, titleCased } from '../matchView';

/**
 * The top inset is added because the picture reaches up behind the status bar; without it, less of
 * the picture would remain below.
 */
const usePictureHeight = () => 200 + useSafeAreaInsets().top;

// From edge to edge, behind the header. A match that is not paid, or not played any more, says so.
export function MatchPicture({ match }: { match: Match }) {
  const { width } = useWindowDimensions();
  const height = usePictureHeight();
  const sport = match.court?.game ?? '';
  const { date, start } = timesOf(match);
  // The head is space.m shorter than the picture, which therefore runs on that far behind what
  // follows. The picture also starts 5% of the window's width to the left: 20 on a window 400
  // wide.
  return (
    <View style={[styles.head, { height: height - space.m }]}>
      <View style={[styles.picture, { left: -0.05 * width }]}>
        <FadingFoot share={0.76}>
          <Picture art={sportOf(sport).court} width={width} height={height} position="bottom" />
        </FadingFoot>
      </View>
      <View style={styles.title}>
        <Icon name={sportOf(sport).icon} size={28} />
        <PageTitle lines={1} style={styles.sport}>
          {titleCased(sport) || 'Match'}
        </PageTitle>
        {match.status !== 'Paid' && <StatusLabel status={statusOf(match)} />}
      </View>
      <Text look="strong" lines={1} style={styles.time}>
        {`${date}  ${start} - ${clubTime(match.end_time, 'hh:mma')}`}
      </Text>
    </View>
  );
}

interface FactsProps {
  match: Match;
  isOwn: boolean;
  onEdit?: () => void;
}

export function MatchFacts({ match, isOwn, onEdit }: FactsProps) {
  // Whatever is not exactly 'public', a missing mode included, shows the lock and reads as
  // private.
  const isPublic = match.match_mode === 'public';
  // Both words go through the same steps, in the order of the names on the left. Underscores
  // become spaces before titleCased sees the word, so 'one_two' goes in as 'one two'.
  const [kind, type] = [match.match_type2, match.match_type].map(word =>
    titleCased(word?.replace(/_/g, ' ') ?? ''),
  );
  const levels = levelsOf(match);
  // The owner sees the pencil even without onEdit, but then it is grey and the card has no press
  // handler. The columns share the width as 2:3:3, with another 2 for the pencil; of 100, that is
  // about 20, 30, 30 and 20.
  return (
    <Card flush onPress={onEdit} style={styles.facts}>
      <View accessible role="img" aria-label={isPublic ? 'Public' : 'Private'} style={styles.sign}>
        <Icon name={isPublic ? 'globe' : 'lock-simple'} />
      </View>
      <Fact note={kind}>{type}</Fact>
      <Fact note="Level">{levels}</Fact>
      {isOwn && (
        <View accessible role="img" aria-label="Edit" style={[styles.sign, styles.next]}>
          <Icon name="pencil-simple" color={onEdit ? Colors.active : Colors.blueGrey2} />
        </View>
      )}
    </Card>
  );
}

const Fact = ({ note, children }: { note?: string; children: ReactNode }) => (
  <View style={[styles.fact, styles.next]}>
    <Text look="note" tone="second" lines={1}>
      {note}
    </Text>
    <Text look="strong" lines={1}>
      {children}
    </Text>
  </View>
);

export function MatchOutline() {
  const height = usePictureHeight();
  return (
    <View role="progressbar" aria-label="Loading" style={styles.outline}>
      <View style={[styles.head, styles.outline, { height: height - space.m }]}>
        <Outline width={120} height={24} />
        <Outline width={230} height={14} />
      </View>
      <Outline height={64} round={radius.card} />
      <View style={styles.heading}>
        <Outline width={120} height={14} />
      </View>
      <Outline height={178} round={radius.card} />
    </View>
  );
}

/**
 * The time line has two spaces after the date, which a browser would fold into one without
 * whiteSpace 'pre'. The cast is there because React Native's text style type does not list that
 * property.
 */
const styles = StyleSheet.create({
  head: { justifyContent: 'flex-end', gap: space.xs, paddingBottom: space.xs },
  picture: { position: 'absolute', top: 0 },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  sport: { flexShrink: 1, fontSize: 28, lineHeight: 34 },
  time: { whiteSpace: 'pre' } as object,
  facts: { flexDirection: 'row', height: 64, paddingVertical: space.m },
  sign: { flex: 2, alignItems: 'center', justifyContent: 'center' },
  fact: { flex: 3, alignItems: 'center', justifyContent: 'center' },
  next: { borderLeftWidth: 1, borderColor: Colors.line },
  outline: { gap: space.m },
  heading: { height: 24, justifyContent: 'center', marginTop: space.m },
});
