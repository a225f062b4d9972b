/*
 * Checks which group a tab opens on, and which groups are asked to find that out. Each case puts
 * the group found last into the query cache, renews the search, and reads the result back from the
 * same key. The fake mymatches writes down every group it is asked for, so the order and number of
 * requests are tested along with the result.
 */
import { keyOf, renewed } from '../../../../shell/keys';
import { answers } from '../../../../store/answers';
import { ownMatches } from './ownMatches';

let mockGroups: Record<string, string>; // 'own', 'none' or 'lost'
let mockAsked: string[];
jest.mock('../../../../services/tournamentMatches', () => ({
  knockouts: { _id: 'KO' },
  getListOfGroup: async () => ({ ok: true, data: [{ _id: 'A' }, { _id: 'B' }] }),
  getUpdateScore() {},
  async mymatches(_tournament: string, group: string) {
    mockAsked.push(group);
    // A group without an own match still answers with one of another category, so the search has
    // to compare category_id; a list that is not empty proves nothing.
    const category_id = mockGroups[group] === 'own' ? 'c' : 'another';
    return mockGroups[group] === 'lost'
      ? { ok: false, message: 'lost' }
      : { ok: true, data: [{ category_id }] };
  },
}));
jest.mock('../../../../platform/crashReports', () => ({
  // Thrown again, so an error that would only be reported does not go unnoticed here.
  reportCrash(error: unknown) {
    throw error;
  },
}));

const { groupWithOwn } = ownMatches.mine;
const known = keyOf(groupWithOwn, 't', 'c');

// The columns are the group found last, what A, B and KO answer, the expected result, and the
// groups asked. With KO found last and 'own own none', KO is asked first, then A and B, and the
// tab opens on A.
it.each([
  ['the first in the order of the strip', '', 'none own own', 'B', 'A B KO'],
  ['that one also when another did not answer', '', 'lost own none', 'B', 'A B KO'],
  ['nothing when only that one may have a match', '', 'none lost none', '? lost', 'A B KO'],
  ['none', '', 'none none none', '?', 'A B KO'],
  ['the one that was found last, which is asked alone', 'KO', 'own own own', 'KO', 'KO'],
  ['that one also when it did not answer', 'KO', 'own own lost', 'KO lost', 'KO'],
  ['another once no match is left in it', 'KO', 'own own none', 'A', 'KO A B'],
  ['nothing when that other one did not answer', 'KO', 'lost none none', '? lost', 'KO A B'],
  ['another when it is gone', 'C', 'none own none', 'B', 'A B KO'],
])('a tab opens on %s', async (_, last, groups, opensOn, asked) => {
  answers.clear();
  answers.setQueryData(known, last);
  const [A = '', B = '', KO = ''] = groups.split(' ');
  [mockGroups, mockAsked] = [{ A, B, KO }, []];
  const found = await renewed(groupWithOwn, 't', 'c');
  // '?' stands for no group. After a failure the message follows, so 'KO lost' means that the
  // earlier group is still in the cache.
  const group = answers.getQueryData(known) || '?';
  expect([found.ok ? group : `${group} ${found.message}`, mockAsked.join(' ')]).toEqual([opensOn, asked]);
});
