import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { Person } from '../../services/accounts';
import type { Match } from '../../services/matches';
import { Board, type BoardSize } from './Board';
import { courtPlayer, hasPaid, placeMatchSeats, playerShare, teamSeats, type Team } from './matchView';
import { FreeSeat, Player, type Press } from './PlayerSeat';

interface Props {
  match: Match;
  size: BoardSize;
  winner?: Team;
  freeSeat: (at: number) => Press | undefined;
  isClosed?: boolean; // its free seats are dimmed
  hidesFree?: boolean; // they are left out
  markOf?: (player: Person) => ReactNode;
  children: ReactNode; // the score, at the right
}

// The board of a match whose seats players take themselves.
export function MatchBoard({ match, size, winner, freeSeat, isClosed, hidesFree, markOf, children }: Props) {
  const seats = placeMatchSeats(match);

  function seat(at: number, team: Team) {
    const player = courtPlayer(match, seats[at]);
    if (!player && hidesFree) return <View key={at} style={{ width: size.width }} />;
    if (!player)
      return (
        <FreeSeat key={at} {...size} share={playerShare(match)} press={freeSeat(at)} isGone={isClosed} />
      );
    return (
      <Player
        key={at}
        {...size}
        player={player}
        ring={hasPaid(match, player._id) ? 'paid' : team === winner ? 'winner' : 'none'}
        disabled={match.status === 'Cancelled'}
      >
        {markOf?.(player)}
      </Player>
    );
  }

  return (
    <Board
      size={size}
      winner={winner}
      seatsOf={team => teamSeats(match)[team === 'Team 1' ? 0 : 1]?.map(at => seat(at, team))}
    >
      {children}
    </Board>
  );
}
