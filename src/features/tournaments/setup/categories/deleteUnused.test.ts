/*
 * Checks that deleteUnused deletes just those added categories that are listed as unused and not
 * in the tournament, and none when the tournament can't be loaded.
 */
import { answered, OUTCOME_UNKNOWN } from '../../../../services/apiResult';
import { deleteCategory, getCategory, getTournamentDetail } from '../../../../services/tournaments';
import { deleteUnused } from './deleteUnused';

jest.mock('../../../../services/tournaments', () => ({
  deleteCategory: jest.fn(),
  getCategory: jest.fn(),
  getTournamentDetail: jest.fn(),
}));

const lost = { ok: false as const, code: OUTCOME_UNKNOWN, message: '' };
/**
 * One category for each letter: 'ab' gives the ids a and b, '' an empty list.
 */
const listOf = (ids: string) => [...ids].map(_id => ({ _id, category_name: [] }));

test.each([
  ['ab', '', 'ab'],
  ['abc', 'b', 'a'], // the tournament has it by now
  ['a', '', 'a'], // another one may have it
  ['ab', undefined, ''],
])(
  'of the added a and b, with %s listed and %s in the tournament, %s are deleted',
  async (free, own, gone) => {
    const category_details = listOf(own ?? '');
    const tournament = { _id: 'cup', V3: true as const, tournament_name: '', start_date: '', end_date: '' };
    const detail = {
      tournament: { ...tournament, category_details },
      isOrgainser: true,
      remaining_tournaments: [],
    };
    // An undefined `own` is a detail that didn't load: the whole call then fails.
    jest.mocked(getTournamentDetail).mockResolvedValue(own === undefined ? lost : answered(detail));
    jest.mocked(getCategory).mockResolvedValue(answered(listOf(free)));
    const deletion = jest.mocked(deleteCategory).mockReset().mockResolvedValue(answered(undefined));
    expect((await deleteUnused('cup', ['a', 'b'])).ok).toBe(own !== undefined);
    // Each call holds one id, so the joined calls read as the deleted ids in their order.
    expect(deletion.mock.calls.join('')).toBe(gone);
  },
);
