import { answered, NETWORK_UNAVAILABLE, OUTCOME_UNKNOWN } from '../../../../services/apiResult';
import { getAllUTRegistration, getEventList, type Tournament } from '../../../../services/events';
import { getTournamentDetail, postTournamentForm, type Category } from '../../../../services/tournaments';
import { newTournament } from '../formValues';
import { payloadOf } from '../requests';
import { saveEdits } from '../saveEdits';
import type { Unanswered } from '../useSetup';
import { createTournament } from './createTournament';

jest.mock('../../../../services/events', () => ({
  getAllUTRegistration: jest.fn(),
  getEventList: jest.fn(),
}));
jest.mock('../../../../services/tournaments', () => ({
  getTournamentDetail: jest.fn(),
  postTournamentForm: jest.fn(),
}));
jest.mock('../saveEdits', () => ({ saveEdits: jest.fn() }));

function press(tournament_name: string, ...categoryIds: string[]): Unanswered {
  const values = { ...newTournament, tournament_name, start_date: '2030-06-08', start_time: '00:30' };
  const categories = categoryIds.map(_id => ({ _id, category_name: [] }));
  return { values, request: payloadOf(values, categoryIds, 'me'), categories };
}

const [first, second] = [press('First', 'open'), press('Second', 'open', 'mixed')];

beforeEach(() => {
  jest.mocked(getAllUTRegistration).mockResolvedValue(answered([]));
  jest.mocked(getEventList).mockResolvedValue(answered([]));
});

const failure = (code: string, status?: number) => ({ ok: false as const, code, status, message: 'No' });
const answers = {
  made: {
    ok: true as const,
    status: 201,
    data: { _id: 'cup', V3: true as const, tournament_name: '', start_date: '', end_date: '' },
  },
  refused: failure('REFUSED', 404),
  broken: failure('', 504),
  lost: failure(OUTCOME_UNKNOWN),
  offline: failure(NETWORK_UNAVAILABLE),
};

async function evening(earlier: Unanswered | null, ...outcomes: (keyof typeof answers)[]) {
  const post = jest.mocked(postTournamentForm).mockReset();
  outcomes.forEach(outcome => post.mockResolvedValueOnce(answers[outcome]));
  let noted = earlier;
  const { ok } = await createTournament(second, earlier, sent => (noted = sent));
  return { ok, sent: post.mock.calls.map(([request]) => request.tournament_name), noted };
}

test.each<[Unanswered | null, (keyof typeof answers)[], string[], Unanswered | null]>([
  [null, ['refused'], ['Second'], null],
  [null, ['offline'], ['Second'], null],
  [null, ['lost'], ['Second'], second],
  [null, ['broken'], ['Second'], second],
  [first, ['offline'], ['First'], first],
  [first, ['broken'], ['First'], first],
  [first, ['refused', 'lost'], ['First', 'Second'], second],
])(
  'a request stays noted while it may have made a tournament (%#)',
  async (earlier, outcomes, sent, noted) => {
    expect(await evening(earlier, ...outcomes)).toEqual({ ok: false, sent, noted });
  },
);

test('later changes follow as an edit, and nothing is done until that is saved', async () => {
  jest.mocked(saveEdits).mockResolvedValue(answers.lost);
  expect(await evening(first, 'made')).toEqual({ ok: false, sent: ['First'], noted: first });
  expect(saveEdits).toHaveBeenCalledWith('cup', { tournament_name: 'Second' }, ['mixed']);
});

const cup: Tournament & { category_details: Category[] } = {
  _id: 'cup',
  V3: true,
  tournament_name: 'First',
  start_date: '2030-06-07T19:00:00.000Z', // half past midnight in India
  end_date: '',
  category_details: [{ category_id: 'open', category_name: [] }],
};

test.each<[string, Partial<typeof cup>, boolean, boolean]>([
  ['the same', {}, true, true],
  ['of another name', { tournament_name: 'Second' }, true, false],
  ['at another time', { start_date: '2030-06-07T20:00:00.000Z' }, true, false],
  ['of somebody else', {}, false, false],
  [
    'with one category more',
    { category_details: [...cup.category_details, { category_name: [] }] },
    true,
    false,
  ],
])('a tournament %s is listed', async (_, other, isOrgainser, isTaken) => {
  const tournament = { ...cup, ...other };
  jest.mocked(getEventList).mockResolvedValue(answered([tournament]));
  const detail = answered({ tournament, isOrgainser, remaining_tournaments: [] });
  jest.mocked(getTournamentDetail).mockResolvedValue(detail);
  expect((await evening(first, 'lost')).sent).toEqual(isTaken ? [] : ['First']);
});

test('a tournament is found also when one of its categories was deleted since', async () => {
  jest.mocked(getEventList).mockResolvedValue(answered([cup]));
  const detail = answered({ tournament: cup, isOrgainser: true, remaining_tournaments: [] });
  jest.mocked(getTournamentDetail).mockResolvedValue(detail);
  const earlier = { ...press('First', 'open', 'gone'), categories: first.categories };
  expect((await evening(earlier, 'lost')).sent).toEqual([]);
});

test('nothing is sent again before it could be looked for', async () => {
  jest.mocked(getAllUTRegistration).mockResolvedValue(answers.broken);
  expect(await evening(first, 'made')).toEqual({ ok: false, sent: [], noted: first });
});
