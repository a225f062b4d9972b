// Who sits where on the join screen, with the player on the seat that they have tapped.
import type { Person } from '../../../services/accounts';
import type { Match } from '../../../services/matches';
import type { Rights } from '../matchRights';
import { courtPlayer, placeMatchSeats, teamSeats } from '../matchView';

export function seating(match: Match, user: Person, { seat, invites, isOpen }: Rights, tapped?: number) {
  const seats = placeMatchSeats(match);
  const free = isOpen
    ? teamSeats(match)
        .flat()
        .filter(at => !seats[at])
    : [];
  const wanted = free.find(at => at === tapped);
  const own = seat && seat.index < 4 ? seat.index : undefined;
  const chosen = invites ? own : (wanted ?? own);
  const players = seats.map((taken, at) =>
    at === chosen ? user : at === own ? undefined : courtPlayer(match, taken),
  );
  return { players, chosen, inviteTo: invites ? wanted : undefined, isFull: free.length === 0 };
}
