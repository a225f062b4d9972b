import { formatOf } from '../../../rules/formats';
import type { Failed } from '../../../services/apiResult';
import type { TournamentFormat } from '../../../services/events';
import type { Draw } from '../../../services/tournamentMatches';

export type Shown =
  { is: 'loading' | 'failed' | 'form' | 'table' | 'bracket' | 'groups' } | { is: 'notice'; words: string };

interface Facts {
  format?: TournamentFormat;
  draw: { data?: Draw; failure?: Failed };
  isOrganiser: boolean;
  isPublished: boolean;
  wantsTable?: boolean; // the organiser of a knockout has asked for it
}

// This is how the service tells all but the organiser that there is no draw.
const isRefusal = (failure?: Failed) => failure?.message === 'You are not the organizer of this tournament';

// Only an answer says that there is no draw. After a failure an empty one may be out of date; a drawn one is not.
export function stateOf({ data, failure }: Facts['draw']) {
  if (data?.length) return 'drawn';
  if (failure) return isRefusal(failure) ? 'refused' : 'failed';
  return data ? 'empty' : 'loading';
}

const notice = (words: string): Shown => ({ is: 'notice', words });

export const tableNotPublished = 'Table Not Published Yet';

// What the tab "Draw" shows of a category.
export function whatToShow({ format, draw, isOrganiser, isPublished, wantsTable }: Facts): Shown {
  const state = stateOf(draw);
  if (state === 'loading' || state === 'failed') return { is: state };
  if (state === 'empty' && isOrganiser) return { is: 'form' };
  if (state !== 'drawn') return notice('Draw is not scheduled for this category');

  const isOpen = isOrganiser || isPublished;
  const { hasGroups, draw: usual } = formatOf(format);
  if (hasGroups) return { is: 'groups' };
  if (usual === 'table') return isOpen ? { is: 'table' } : notice(tableNotPublished);
  if (!isOpen) return notice('Draw Not Published Yet');
  return { is: isOrganiser && wantsTable ? 'table' : 'bracket' };
}
