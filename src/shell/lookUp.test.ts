import type { ApiResult } from '../services/apiResult';
import { lookUp } from './lookUp';

jest.useFakeTimers();

const answers: Record<string, ApiResult<boolean>> = {
  yes: { ok: true, status: 200, data: true },
  no: { ok: true, status: 200, data: false },
  offline: { ok: false, code: 'NETWORK_UNAVAILABLE', message: '' },
  refused: { ok: false, status: 403, code: 'FORBIDDEN', message: '' },
};

// The last answer is repeated.
it.each([
  ['no no yes', true],
  ['offline offline offline offline no yes', true],
  ['no', false],
  ['no offline', undefined],
  ['refused yes', undefined],
])('after "%s" it is %s', async (told, outcome) => {
  const left = told.split(' ');
  const look = async () => answers[left.length > 1 ? left.shift()! : left[0]!]!;
  const looking = lookUp(look, Boolean);
  await jest.runAllTimersAsync();
  expect(await looking).toBe(outcome);
});
