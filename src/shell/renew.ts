import { hashKey, type QueryFilters } from '@tanstack/react-query';

import { quietly } from '../services/client';
import { answers } from '../store/answers';

let presses: Promise<unknown> = Promise.resolve();
let underWay = 0;

// A press that pays or saves: what it stands on is not renewed until it has ended.
export function pressing<Outcome>(press: Promise<Outcome>) {
  underWay++;
  presses = Promise.allSettled([presses, press]).then(() => void underWay--); // their outcomes are nobody's
  return press;
}

export const isPressing = () => underWay > 0;

const due = new Set<string>(); // what waits for the end of a press
const latest = new WeakMap<object, unknown>(); // what each query was last asked for here

// Asks again for what is in view, without a sign of it: an answer takes the place of the old one, a failure changes nothing.
export async function renew(which?: QueryFilters) {
  const name = hashKey([which]);
  if (due.has(name)) return;
  due.add(name);
  let earlier;
  do await (earlier = presses);
  while (presses !== earlier);
  due.delete(name);
  const inView = answers.getQueryCache().findAll({ ...which, type: 'active', fetchStatus: 'idle' });
  void answers.invalidateQueries({ ...which, type: 'inactive', refetchType: 'none' }); // a list's pages further on
  await quietly(() =>
    Promise.all(
      inView.map(async query => {
        const { state } = query;
        const ask = query.options.queryFn as () => Promise<unknown>;
        const asking = ask().catch(() => undefined);
        latest.set(query, asking);
        const answer = await asking;
        // It is older than what has come, was changed or asked for meanwhile.
        const isOld = query.state !== state || presses !== earlier || latest.get(query) !== asking;
        if (answer !== undefined && !isOld) query.setData(answer);
      }),
    ),
  );
  if (presses !== earlier) void renew(which);
}
