/*
 * Runs createCategory through presses that are answered, refused, lost or not needed, and checks
 * which category it reports, what stays noted and whether a post went out. The services are mocks:
 * the first getCategory answer is the list at the start, the second the one looked up after a lost
 * answer. `alike` makes categories that differ from the request by id alone, so just the noted ids
 * tell a new one from an older twin.
 */
import { answered, NETWORK_UNAVAILABLE, OUTCOME_UNKNOWN } from '../../../../services/apiResult';
import { getCategory, postCategory, type Category } from '../../../../services/tournaments';
import type { lookUp } from '../../../../shell/lookUp';
import { categoryRequestOf, newCategory, timingsOf } from './categoryValues';
import { createCategory } from './createCategory';

jest.mock('../../../../services/tournaments', () => ({ getCategory: jest.fn(), postCategory: jest.fn() }));
// Looks once, without waiting. isDone must still run, as createCategory picks up the made category
// inside it.
jest.mock('../../../../shell/lookUp', () => ({
  lookUp: async (...[look, isDone]: Parameters<typeof lookUp<Category[]>>) => {
    const answer = await look();
    return answer.ok && isDone(answer.data);
  },
}));

const values = { ...newCategory, word: 'Mens', fee: '800', includesGst: false };
const request = categoryRequestOf(values, timingsOf({ category_name: [] }), 'me');
const alike = (_id: string): Category => ({ ...request, _id });

const failure = (code: string, status?: number) => ({ ok: false as const, code, status, message: 'No' });
const outcomes = {
  made: answered(alike('answered')),
  refused: failure('', 400),
  broken: failure('', 504),
  lost: failure(OUTCOME_UNKNOWN),
  offline: failure(NETWORK_UNAVAILABLE),
};

// The categories that look like the new one, at first and after the press. `noted` is what a press without an answer has
// left, before and after this one.
test.each<
  [string[] | null, string[], keyof typeof outcomes | 'unsent', string[], string?, (string[] | null)?]
>([
  [null, [], 'made', [], 'answered', null],
  [null, ['older'], 'made', ['older'], 'answered', null],
  [null, ['older'], 'lost', ['older', 'new'], 'new', null],
  [null, ['older'], 'lost', ['older'], undefined, ['older']],
  [null, ['older'], 'broken', ['older'], undefined, ['older']],
  [null, ['older'], 'refused', ['older'], undefined, null],
  [null, ['older'], 'offline', ['older'], undefined, null],
  [['older'], ['older', 'new'], 'unsent', [], 'new', null],
  [['older'], ['older'], 'made', ['older'], 'answered', null],
  [['older'], ['older'], 'lost', ['older'], undefined, ['older']],
])('with %j noted and %j listed, one that is %s', async (earlier, before, outcome, after, made, left) => {
  // The reset also drops a second list that the row before has left in the queue.
  jest
    .mocked(getCategory)
    .mockReset()
    .mockResolvedValueOnce(answered(before.map(alike)))
    .mockResolvedValueOnce(answered(after.map(alike)));
  const post = jest.mocked(postCategory).mockReset();
  // An unsent press finds 'new' in the first list already, so no answer is queued for a post.
  if (outcome !== 'unsent') post.mockResolvedValueOnce(outcomes[outcome]);
  let noted = earlier;
  const answer = await createCategory(request, earlier, listed => (noted = listed));
  expect([answer.ok ? answer.data.made._id : undefined, noted]).toEqual([made, left]);
  expect(post).toHaveBeenCalledTimes(outcome === 'unsent' ? 0 : 1);
});
