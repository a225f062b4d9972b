import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TournamentMatch } from '../../../../services/tournamentMatches';
import { Card } from '../../../../ui/Card';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/Text';
import { Colors, Fonts, space } from '../../../../ui/theme';
import type { MatchWords } from './matchWords';

export interface CardProps {
  match: TournamentMatch;
  index: number; // in its section
  onShare: () => void;
}

interface Props {
  match: TournamentMatch;
  words: MatchWords;
  isEditable?: boolean; // then there is room under the sets
  bar: ReactNode;
  children: ReactNode; // the board
}

// What all cards of a tournament's matches have: when and where, the board, and a bar at the foot.
export const CardFrame = ({ match, words, isEditable, bar, children }: Props) => (
  <View role="group" aria-label={words.name}>
    <Card flush>
      <View style={[styles.inside, isEditable && styles.roomy]}>
        <Head match={match} words={words} />
        {children}
      </View>
      <View style={styles.bar}>{bar}</View>
    </Card>
  </View>
);

function Head({ match, words }: Pick<Props, 'match' | 'words'>) {
  const { tournament_name, court_details, round_name, match_mode } = match;
  const isPublic = match_mode === 'public';
  return (
    <View>
      <View style={styles.line}>
        {[words.day, words.start, words.length].map(
          (text, at) =>
            text !== '' && (
              <Fragment key={at}>
                <Words isStrong={at < 2}>{text}</Words>
                <View style={styles.dot} />
              </Fragment>
            ),
        )}
        <Words givesWay>{words.kind}</Words>
      </View>
      <View style={styles.line}>
        <Words isStrong givesWay>
          {tournament_name}
        </Words>
        <Words>{court_details}</Words>
        <Words>{words.number}</Words>
        <Words>{round_name}</Words>
        <View
          accessible
          role="img"
          aria-label={isPublic ? 'Public match' : 'Private match'}
          style={styles.mode}
        >
          <Icon name={isPublic ? 'globe' : 'lock-simple'} size={18} color={Colors.light_blueGrey} />
        </View>
      </View>
    </View>
  );
}

interface WordsProps {
  isStrong?: boolean;
  givesWay?: boolean; // when the line is too short for all
  children?: string;
}

const Words = ({ isStrong, givesWay, children }: WordsProps) =>
  children ? (
    <Text
      lines={1}
      tone={isStrong ? 'first' : 'second'}
      style={[styles.words, isStrong && styles.strong, givesWay ? styles.givesWay : styles.stays]}
    >
      {children}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  inside: { gap: space.s, paddingTop: space.s, paddingHorizontal: space.m, paddingBottom: space.m },
  roomy: { paddingBottom: space.xl },
  line: { height: 18, flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { fontSize: 10, lineHeight: 13 },
  strong: { fontFamily: Fonts.semiBold },
  givesWay: { flexShrink: 1 },
  stays: { flexShrink: 0, maxWidth: '26%' },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.blueGrey },
  mode: { marginLeft: 'auto' },
  bar: {
    height: 58,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: space.m,
    backgroundColor: Colors.strip,
  },
});
