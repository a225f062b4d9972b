import type { Failed } from '../../services/apiResult';
import { getMatchesByDetailsById, type Match } from '../../services/matches';
import { askAgain, keyOf } from '../../shell/keys';
import { useServiceQuery } from '../../shell/load';

// Always by its id: what the opener knows of it is only the first picture.
export function useMatch(id: string | undefined, known?: Match) {
  const loaded = useServiceQuery(getMatchesByDetailsById, [id ?? ''], { when: Boolean(id) });
  return { ...loaded, match: loaded.data ?? (known?._id === id ? known : undefined) };
}

export const matchKey = (id: string) => keyOf(getMatchesByDetailsById, id);

// For a press that lasts until its outcome shows.
export const reloadMatch = (id: string) => askAgain(matchKey(id));

// A lost connection and a taken seat say why themselves.
export const whyNot = ({ status, code, message }: Failed, otherwise: string) =>
  status === undefined || code === '400' ? message : otherwise;
