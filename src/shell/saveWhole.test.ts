import { answered, givenUp, noReason, type ApiResult, type Failed } from '../services/apiResult';
import { confirm } from './ask';
import { saveWhole } from './saveWhole';

const mockPage = { key: '' };

jest.mock('./ask', () => ({ confirm: jest.fn() }));
jest.mock('../ui/layers/navigation', () => ({ pageInUse: () => [mockPage.key] }));

interface Court {
  name: string;
  fee: number;
}

const failure: Failed = { ok: false, code: '', message: noReason };
const unasked = expect.objectContaining({ ok: false, message: expect.stringContaining('Nothing was saved') });

// The player saw a fee of 100 and wants 200; the services now have what `fees` tell, one look after the other.
test.each<
  [
    string,
    {
      fees: (number | Failed)[];
      agrees?: boolean;
      leaves?: 'the look' | 'the question'; // during which the player goes elsewhere
      outcome: ApiResult<void>;
      asks: string[];
    },
  ]
>([
  ['nothing has changed', { fees: [100], outcome: answered(), asks: [] }],
  ['the newest can not be read', { fees: [failure], outcome: failure, asks: [] }],
  ['another fee', { fees: [150, 150], agrees: true, outcome: answered(), asks: ['150'] }],
  ['another fee, which stays', { fees: [150], agrees: false, outcome: givenUp, asks: ['150'] }],
  ['another fee, after the page was left', { fees: [150], leaves: 'the look', outcome: unasked, asks: [] }],
  [
    'another fee, and the page is left before the question comes up',
    { fees: [150], leaves: 'the question', outcome: unasked, asks: ['150'] },
  ],
  [
    'one more while it was asked',
    { fees: [150, 170, 170], agrees: true, outcome: answered(), asks: ['150', '170'] },
  ],
])('%s', async (_, { fees, agrees = false, leaves, outcome, asks }) => {
  const goElsewhere = () => (mockPage.key += ' elsewhere');
  jest
    .mocked(confirm)
    .mockReset()
    .mockImplementation(async () => {
      if (leaves === 'the question') goElsewhere();
      return agrees;
    });
  const load = async (): Promise<ApiResult<Court>> => {
    const fee = fees.shift()!;
    if (leaves === 'the look') goElsewhere();
    return typeof fee === 'number' ? answered({ name: 'Renamed meanwhile', fee }) : fee;
  };
  const write = jest.fn(async () => answered());
  const answer = await saveWhole(load, [], {
    seen: { name: 'Court 1', fee: 100 },
    conflict: (newest, seen) => (newest.fee === seen?.fee ? undefined : { description: String(newest.fee) }),
    edit: newest => ({ ...newest, fee: 200 }),
    write,
  });

  expect(answer).toEqual(outcome);
  expect(jest.mocked(confirm).mock.calls).toEqual(asks.map(description => [{ description }]));
  expect(write.mock.calls).toEqual(outcome.ok ? [[{ name: 'Renamed meanwhile', fee: 200 }]] : []);
});
