/*
 * Runs withRoundReport and reportRound against fake services and fake time, to pin down when a
 * round's report goes out. A test sends a score with a chosen answer, lets it reach the services
 * at once, later or never, and then runs the clock on. For each report that arrives the services
 * note whether the match was locked by then, so [true] means one report, after its score. The
 * stored notes outlive a test, so each has to end with none left.
 */
import { OUTCOME_UNKNOWN, type ApiResult } from '../../../../services/apiResult';
import { reportRound, withRoundReport } from './reportRound';
import { unreported } from './unreported';

const ok = { ok: true, status: 200, data: undefined } as const;
const lost = { ok: false, code: OUTCOME_UNKNOWN, message: 'No answer' } as const;
const refused = { ok: false, status: 400, code: '', message: 'No' } as const;

// The services: whether they have the score, how many reports get lost, and what each that arrived found.
const mockServices = { isLocked: false, losses: 0, reports: [] as boolean[], userId: 'referee' };

// Jest moves these calls above the imports. The factories may therefore name an outer variable
// only if it starts with mock, and read it only in functions that run later.
jest.mock('../../../../services/tournamentMatches', () => ({
  eyeList: async () => ({
    ok: true,
    data: { match_status: mockServices.isLocked ? 'Completed' : 'Pending' },
  }),
  async isRoundComplete() {
    if (mockServices.losses-- > 0) return { ok: false, code: 'OUTCOME_UNKNOWN' };
    mockServices.reports.push(mockServices.isLocked);
    return { ok: true };
  },
}));
jest.mock('../../../../store/store', () => ({
  store: { getState: () => ({ UserInfo: { user: { _id: mockServices.userId } } }) },
}));
jest.mock('../scoreChanges', () => ({ askAfterScore: async () => {} }));
jest.mock('../../../../platform/storage', () => {
  const kept = new Map<string, string>();
  return { storage: { read: (name: string) => kept.get(name), write: kept.set.bind(kept) } };
});

const about = {
  userId: 'referee',
  matchId: 'm1',
  report: { tournament_id: 't1', category_id: 'c1', round: 1 },
};

// The score reaches the services so many seconds later, or never.
const score = (answer: ApiResult<unknown>, seconds?: number) =>
  withRoundReport(about, async () => {
    // The note is there before the score goes out, and a second try for m1 replaces it instead of
    // adding another.
    expect(unreported.of('referee')).toHaveLength(1);
    if (seconds === 0) mockServices.isLocked = true;
    else if (seconds) setTimeout(() => (mockServices.isLocked = true), seconds * 1000);
    return answer;
  });

async function reportsInTheEnd() {
  // Ten minutes outlast the two that reportRound waits for a score, so one that never arrives ends
  // as [false].
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  expect(unreported.of('referee')).toEqual([]);
  return mockServices.reports;
}

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(mockServices, { isLocked: false, losses: 0, reports: [], userId: 'referee' });
});

test.each([
  ['a saved score is reported once', ok, 0, 0, [true]],
  ['a report is repeated until it is answered', ok, 0, 9, [true]],
  ['a refused score is not reported', refused, undefined, 0, []],
  ['a report waits for a score that is still on its way', lost, 40, 0, [true]],
  ['a gateway that gave up may have passed the score on', { ...refused, status: 504 }, 5, 0, [true]],
  ['a score that never arrives is not waited for for ever', lost, undefined, 0, [false]],
])('%s', async (_, answer, seconds, losses, reports) => {
  mockServices.losses = losses;
  await score(answer, seconds);
  expect(await reportsInTheEnd()).toEqual(reports);
});

// At 5 seconds the first try's note is still open, so owesOne keeps the refusal from forgetting
// it. The match locks at 20 seconds, and the report follows.
test('a second try that is refused does not take the first one’s report along', async () => {
  await score(lost, 20);
  await jest.advanceTimersByTimeAsync(5000);
  await score(refused);
  expect(await reportsInTheEnd()).toEqual([true]);
});

test('a report waits while somebody else is signed in, and goes out in its user’s next session', async () => {
  mockServices.losses = 1;
  await score(ok, 0);
  mockServices.userId = 'another';
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockServices.reports).toEqual([]);
  mockServices.userId = 'referee';
  // The same call as in reportAll. About a minute has passed since the note, less than the two of
  // waiting, so eyeList is asked first and finds the match locked.
  unreported.of('referee').forEach(noted => reportRound(noted, { isSaved: false }));
  expect(await reportsInTheEnd()).toEqual([true]);
});
