import { useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { SetScore } from '../../services/matches';
import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import type { Team } from './matchView';
import { heightOf, type Place } from './PlayerSeat';

export interface BoardSize extends Place {
  gap: number; // between two seats
  net: number; // between the teams
}

interface Props {
  size: BoardSize;
  winner?: Team;
  seatsOf: (team: Team) => ReactNode;
  children: ReactNode; // the score, at the right
}

// The two teams and their score. The rule between them runs through it, like a net.
export function Board({ size, winner, seatsOf, children }: Props) {
  const { gap, net, face, width } = size;
  const overhang = (face - width) / 2; // of the names: faces start where the text starts
  return (
    <View style={styles.board}>
      <View style={styles.net} />
      <View style={[styles.teams, { gap: net, marginHorizontal: overhang }]}>
        {(['Team 1', 'Team 2'] as const).map(team => (
          <View key={team} style={[styles.team, { gap }]}>
            {seatsOf(team)}
            {team === winner && (
              <View
                accessible
                role="img"
                aria-label={`${team} has won`}
                style={[styles.cup, { height: face, right: -overhang - face / 2 - space.xs }]}
              >
                <Icon name="trophy" filled size={face / 2} color={Colors.active} />
              </View>
            )}
          </View>
        ))}
      </View>
      <View style={[styles.score, { marginLeft: winner ? face / 2 + space.xs : space.s }]}>{children}</View>
    </View>
  );
}

interface SetsProps {
  sets: SetScore[];
  size: BoardSize;
  width: number; // of a column
  between: number;
  beaten?: keyof SetScore; // written weaker
  field?: (at: number, side: keyof SetScore) => ReactNode; // in the place of a number
}

// A column for each set, its sides level with the faces.
export const Sets = ({ sets, size, width, between, beaten, field }: SetsProps) => (
  <View style={[styles.sets, { gap: between }]}>
    {sets.map((set, at) => (
      <View key={at} style={[styles.set, { width, gap: heightOf(size) - size.face + size.net }]}>
        {(['score1', 'score2'] as const).map(side => (
          <View key={side} style={[styles.side, { height: size.face }]}>
            {field?.(at, side) ?? <Games games={set[side]} isWeak={side === beaten} />}
          </View>
        ))}
      </View>
    ))}
  </View>
);

interface ScrollingProps extends SetsProps {
  marginRight?: number;
}

// More sets than there is room for scroll. One that is added for typing comes into view.
export function ScrollingSets({ marginRight, ...columns }: ScrollingProps) {
  const scroller = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={scroller}
      horizontal
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => columns.field && columns.sets.length > 3 && scroller.current?.scrollToEnd()}
      style={[styles.scroller, { marginRight }]}
      contentContainerStyle={styles.scrolled}
    >
      <Sets {...columns} />
    </ScrollView>
  );
}

const Games = ({ games, isWeak }: { games: string; isWeak: boolean }) => (
  <Text
    aria-hidden={games === '-'}
    look="strong"
    tone={games === '-' || isWeak ? 'second' : 'first'}
    center
    lines={1}
  >
    {games}
  </Text>
);

const styles = StyleSheet.create({
  board: { flexDirection: 'row' },
  net: { position: 'absolute', top: '50%', left: 0, right: 0, height: 1, backgroundColor: Colors.line },
  // A player's mark may reach over the score.
  teams: { zIndex: 1, pointerEvents: 'box-none' },
  team: { flexDirection: 'row', pointerEvents: 'box-none' },
  cup: { position: 'absolute', justifyContent: 'center' },
  score: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
  // A field may be a little higher than a face, and what scrolls cuts off.
  scroller: { marginVertical: -space.xs },
  scrolled: { flexGrow: 1, justifyContent: 'flex-end', paddingVertical: space.xs },
  sets: { flexDirection: 'row', flexShrink: 1 },
  set: { flexShrink: 1 },
  side: { justifyContent: 'center' },
});
