import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SetScore } from '../../../services/matches';
import { IconButton } from '../../../ui/IconButton';
import { height, space } from '../../../ui/theme';
import {
  Board,
  NamedSeat,
  ScoreField,
  ScrollingSets,
  Sets,
  winnerOf,
  type BoardSize,
  type Team,
} from '../../matches';
import type { Teams, TournamentSeat } from './teams';

const size: BoardSize = { face: 40, note: 9, width: 54, gap: 0, net: 15 };

interface Entry {
  sheet: SetScore[];
  isSaving: boolean;
  type: (at: number, side: keyof SetScore, typed: string) => void;
}

interface Props {
  teams: Teams;
  sets: SetScore[]; // as they are saved
  winner?: Team; // where it isn't the one that the sets name
  entry?: Entry; // fields in the place of the sets
}

// The board of a tournament's match.
export function TeamsBoard({ teams, sets, winner: told, entry }: Props) {
  const winner = entry ? undefined : (told ?? winnerOf(sets));
  return (
    <Board
      size={size}
      winner={winner}
      seatsOf={team => <Seats seats={teams[team]} isWinner={team === winner} />}
    >
      {entry ? (
        <ScrollingSets
          sets={entry.sheet}
          size={size}
          width={height.touch}
          between={space.xs}
          field={(at, side) => <GamesField entry={entry} at={at} side={side} />}
        />
      ) : (
        <Sets
          sets={sets}
          size={size}
          width={22}
          between={sets.length > 4 ? 2 : space.s}
          beaten={winner && (winner === 'Team 1' ? 'score2' : 'score1')}
        />
      )}
    </Board>
  );
}

export const Seats = ({ seats, isWinner }: { seats: TournamentSeat[]; isWinner: boolean }) =>
  seats.map((seat, at) => <NamedSeat key={at} {...size} {...seat} isWinner={isWinner} />);

// A field that the finger has been in counts as 0 while it is empty. It says so once the finger has left.
function GamesField({ entry, at, side }: { entry: Entry; at: number; side: keyof SetScore }) {
  const [isEmptied, setEmptied] = useState(false);
  const games = entry.sheet[at]?.[side] ?? '-';

  function type(typed: string) {
    setEmptied(!/\d/.test(typed));
    entry.type(at, side, typed);
  }

  return (
    <ScoreField
      label={`Set ${at + 1}, team ${side === 'score1' ? 1 : 2}`}
      value={isEmptied || games === '-' ? '' : games}
      height={height.touch}
      readOnly={entry.isSaving}
      onChange={type}
      onFocus={() => (games === '-' || games === '0') && type('')}
      onBlur={() => setEmptied(false)}
    />
  );
}

// Below the last set, in the lower edge of a card that leaves `space.xl` free there.
export const AddSet = ({ of, onPress }: { of?: string; onPress: () => void }) => (
  <View style={styles.add}>
    <IconButton
      icon="plus"
      label={of ? `Add set: ${of}` : 'Add set'}
      look="overPicture"
      size={24}
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({ add: { position: 'absolute', right: space.m + 10, bottom: 6 } });
