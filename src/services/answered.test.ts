/*
 * Holds the sandbox to the service functions. A child process lists the sandbox's calls, which
 * become patterns, while the functions exported by the service files run against a mocked send
 * that records their requests. A request that fits no pattern is listed with its function's name.
 */
import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';

import { send } from './client';

jest.mock('./client', () => ({ send: jest.fn(async () => ({ ok: false })) }));

// Stands for any argument: a text, a list, a record.
const anything: unknown = new Proxy(() => {}, {
  apply: () => anything,
  // Made into text it gives 'x', so a path still has a part to match, and looping over it ends at
  // once; other properties give the same proxy again.
  get: (_, name) =>
    name === Symbol.toPrimitive
      ? () => 'x'
      : name === Symbol.iterator
        ? () => [][Symbol.iterator]()
        : anything,
});

const listing = `import('./sandbox/services/index.ts').then(({ operations }) => console.log(operations.map(({ call }) => call).join('\\n')))`;

test('the sandbox answers every service function, and each has one name', async () => {
  // A :name matches one part of a path: 'user/:id' takes user/x but not user/x/y.
  const answered = execFileSync(process.execPath, ['--no-warnings', '-e', listing], { encoding: 'utf8' })
    .trim()
    .split('\n')
    .map(call => new RegExp(`^${call.replace(/:\w+/g, '[^/]+').replace('*', '.*').replace(/\/$/, '')}/?$`));

  // Uploads have an address of their own, beside the services.
  const families = readdirSync(__dirname).filter(
    file =>
      !/\.test\.|^uploads/.test(file) && /\boperation\(/.test(readFileSync(`${__dirname}/${file}`, 'utf8')),
  );
  const functions = families
    .flatMap(file => Object.entries(jest.requireActual<object>(`./${file}`)))
    .filter((entry): entry is [string, (...args: unknown[]) => unknown] => typeof entry[1] === 'function');

  let requests = 0;
  const unanswered: string[] = [];
  for (const [name, call] of functions) {
    // Cleared for each function, so that a request is put down to the one that made it.
    jest.mocked(send).mockClear();
    await call(...Array<unknown>(6).fill(anything));
    const asked = jest
      .mocked(send)
      .mock.calls.map(([row, { path }]) => `${row.call} ${path.replace(/^\/|\?.*/g, '')}`);
    for (const one of asked)
      if (!answered.some(pattern => pattern.test(one))) unanswered.push(`${name}: ${one}`);
    requests += asked.length;
  }
  expect(requests).toBeGreaterThan(functions.length * 0.95); // the rest only read answers
  expect(unanswered).toEqual([]);
  // A second name for one function finds the first name instead of its own, and is listed.
  expect(
    functions.filter(([name, call]) => functions.find(([, other]) => other === call)?.[0] !== name),
  ).toEqual([]);
});
