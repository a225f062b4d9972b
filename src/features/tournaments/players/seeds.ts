import type { Team } from '../../../services/tournaments';

// The digits in the fields that were changed, by registration.
export type TypedSeeds = Partial<Record<string, string>>;

// An emptied field takes a seed away: that is null. A team that never had one has none.
export function seedOf({ registration_id, seeding }: Team, typed: TypedSeeds) {
  const text = typed[registration_id];
  if (text === undefined) return seeding;
  return text === '' ? null : Number(text);
}

// Teams that have come since the last sorting follow the others.
export function inOrder(teams: Team[], order: string[]) {
  const places = new Map(order.map((id, place) => [id, place]));
  const placeOf = (team: Team) => places.get(team.registration_id) ?? order.length;
  return [...teams].sort((one, other) => placeOf(one) - placeOf(other));
}

// Teams that aren't qualified come first, those without a seed last.
export function orderBySeed(teams: Team[], typed: TypedSeeds) {
  const rankOf = (team: Team) => seedOf(team, typed) ?? Number.MAX_VALUE;
  return [...teams].sort((one, other) => rankOf(one) - rankOf(other)).map(team => team.registration_id);
}

export const seedsToSend = (teams: Team[], typed: TypedSeeds) =>
  teams.map(team => ({ _id: team.registration_id, seeding: seedOf(team, typed) }));
