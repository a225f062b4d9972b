import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Person } from '../../services/accounts';
import type { Match, SetScore } from '../../services/matches';
import { Icon } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { Colors, space } from '../../ui/theme';
import { courtPlayer, hasPaid, placeMatchSeats, playerShare, teamSeats, type Team } from './matchView';
import { FreeSeat, heightOf, Player, type Place, type Press } from './PlayerSeat';

export interface BoardSize extends Place {
  gap: number; // between two seats
  net: number; // between the teams
}

interface Props {
  match: Match;
  size: BoardSize;
  winner?: Team;
  freeSeat: (at: number) => Press | undefined;
  isClosed?: boolean; // its free seats are dimmed
  markOf?: (player: Person) => ReactNode;
  children: ReactNode; // the score, at the right
}

// The two teams and their score. The rule between them runs through it, like a net.
export function Board({ match, size, winner, freeSeat, isClosed, markOf, children }: Props) {
  const { gap, net, ...place } = size;
  const seats = placeMatchSeats(match);
  const overhang = (place.face - place.width) / 2; // of the names: faces start where the text starts

  function seat(at: number, team: Team) {
    const player = courtPlayer(match, seats[at]);
    if (!player)
      return (
        <FreeSeat key={at} {...place} share={playerShare(match)} press={freeSeat(at)} isGone={isClosed} />
      );
    return (
      <Player
        key={at}
        {...place}
        player={player}
        ring={hasPaid(match, player._id) ? 'paid' : team === winner ? 'winner' : 'none'}
        disabled={match.status === 'Cancelled'}
      >
        {markOf?.(player)}
      </Player>
    );
  }

  return (
    <View style={styles.board}>
      <View style={styles.net} />
      <View style={{ gap: net, marginHorizontal: overhang }}>
        {teamSeats(match).map((places, index) => {
          const team = index === 0 ? 'Team 1' : 'Team 2';
          return (
            <View key={team} style={[styles.team, { gap }]}>
              {places.map(at => seat(at, team))}
              {team === winner && (
                <View
                  role="img"
                  aria-label={`${team} has won`}
                  style={[styles.cup, { height: place.face, right: -overhang - place.face / 2 - space.xs }]}
                >
                  <Icon name="trophy" filled size={place.face / 2} color={Colors.active} />
                </View>
              )}
            </View>
          );
        })}
      </View>
      <View style={[styles.score, { marginLeft: winner ? place.face / 2 + space.xs : space.s }]}>
        {children}
      </View>
    </View>
  );
}

interface SetsProps {
  sets: SetScore[];
  size: BoardSize;
  width: number; // of a column
  between: number;
  field?: (at: number, side: keyof SetScore) => ReactNode; // in the place of a number
}

// A column for each set, its sides level with the faces.
export const Sets = ({ sets, size, width, between, field }: SetsProps) => (
  <View style={[styles.sets, { gap: between }]}>
    {sets.map((set, at) => (
      <View key={at} style={[styles.set, { width, gap: heightOf(size) - size.face + size.net }]}>
        {(['score1', 'score2'] as const).map(side => (
          <View key={side} style={[styles.side, { height: size.face }]}>
            {field?.(at, side) ?? <Games games={set[side] || '-'} />}
          </View>
        ))}
      </View>
    ))}
  </View>
);

const Games = ({ games }: { games: string }) => (
  <Text aria-hidden={games === '-'} look="strong" tone={games === '-' ? 'second' : 'first'} center lines={1}>
    {games}
  </Text>
);

const styles = StyleSheet.create({
  board: { flexDirection: 'row' },
  net: { position: 'absolute', top: '50%', left: 0, right: 0, height: 1, backgroundColor: Colors.line },
  team: { flexDirection: 'row' },
  cup: { position: 'absolute', justifyContent: 'center' },
  score: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
  sets: { flexDirection: 'row', flexShrink: 1 },
  set: { flexShrink: 1 },
  side: { justifyContent: 'center' },
});
