import { NETWORK_UNAVAILABLE, OUTCOME_UNKNOWN } from '../../../../services/apiResult';
import { postTournamentForm } from '../../../../services/tournaments';
import { newTournament } from '../formValues';
import { payloadOf } from '../requests';
import { saveEdits } from '../saveEdits';
import type { Unanswered } from '../useSetup';
import { createTournament } from './createTournament';

jest.mock('../../../../services/tournaments', () => ({ postTournamentForm: jest.fn() }));
jest.mock('../saveEdits', () => ({ saveEdits: jest.fn() }));

function press(tournament_name: string, ...categoryIds: string[]): Unanswered {
  const values = { ...newTournament, tournament_name };
  return { values, request: payloadOf(values, categoryIds, 'me'), categories: [] };
}

const [first, second] = [press('First', 'open'), press('Second', 'open', 'mixed')];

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
  expect(saveEdits).toHaveBeenCalledWith(
    'cup',
    { tournament_name: 'Second' },
    { addedIds: ['mixed'], unlisted: [] },
  );
});
