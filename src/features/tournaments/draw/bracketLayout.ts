import type { BracketMatch } from '../../../services/tournamentMatches';
import type { Area } from '../../../ui/surface/sight';

const inset = 20;
const slotSize = { width: 120, height: 76 }; // a label of 16 over a card of 60
const row = 92; // from slot to slot in the first round
const forkWidth = 45;
const leadWidth = 60;
const column = slotSize.width + forkWidth + leadWidth;
const card = { width: 320, height: 204 };

// Where a slot stands, with the lines around it.
export interface Place {
  key: string;
  slot: BracketMatch;
  round: number; // from 0, as its position in the round
  position: number;
  opponent?: BracketMatch;
  earlier?: BracketMatch; // tells which match leads here
  area: Area;
  lead?: Area; // the line from the round before
  fork?: Area; // joins it to its opponent below
}

export function layOut(rounds: BracketMatch[][]) {
  const places = rounds.flatMap((slots, round) => {
    const apart = row * 2 ** round;
    const left = inset + column * round;
    return slots.map((slot, position): Place => {
      const top = inset + (apart - row) / 2 + apart * position;
      const isUpper = position % 2 === 0;
      const lead = { left: left - leadWidth, top: top + 45, width: leadWidth, height: 2 };
      const fork = {
        left: left + slotSize.width,
        top: top + 52,
        width: forkWidth,
        height: round ? apart - 8 : 90,
      };
      return {
        key: `${round}-${position}`,
        slot,
        round,
        position,
        opponent: slots[isUpper ? position + 1 : position - 1],
        earlier: rounds[round - 1]?.[2 * position + 1],
        area: { left, top, ...slotSize },
        lead: round > 0 ? lead : undefined,
        fork: isUpper && round < rounds.length - 1 ? fork : undefined,
      };
    });
  });
  // From the top down: keys and screen readers then find the next one drawn.
  places.sort((one, other) => one.area.top - other.area.top);
  const cardEnds = places.flatMap(({ lead }) => (lead ? cardUnder(lead).top + card.height + inset : []));
  return {
    places,
    width: 2 * inset + column * (rounds.length - 1) + slotSize.width,
    height: Math.max(inset + row + (places.at(-1)?.area.top ?? 0), ...cardEnds), // whichever card is open
  };
}

// A match's card hangs under the eye, which lies on the line to the winner's place.
export const cardUnder = (lead: Area): Area => ({
  left: lead.left + (lead.width - card.width) / 2,
  top: lead.top + 24,
  ...card,
});
