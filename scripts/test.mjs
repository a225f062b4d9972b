// All that CI checks: the build and the journeys through it, and beside them what needs no browser. Ends with a count of
// the tests.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';

import { hasOneAddress } from './ownAddress.mjs';

const results = 'test-results';
rmSync(results, { recursive: true, force: true });
mkdirSync(results);

const counts = { passed: 0, failed: 0 };
const add = (passed, failed) => {
  counts.passed += passed;
  counts.failed += failed;
};
const read = file => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined);

// What a step says stands together, when it has ended.
async function step(name, command, ...args) {
  const start = Date.now();
  const part = spawn(command, args, { stdio: ['ignore', 'pipe', 'pipe'] });
  let said = '';
  for (const stream of [part.stdout, part.stderr]) stream.on('data', text => (said += text));
  const code = await new Promise(end => part.on('close', end));
  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(`\n— ${name}: ${code === 0 ? 'passed' : 'failed'} in ${seconds} s`);
  if (code !== 0) {
    console.log(said);
    process.exitCode = 1;
  }
  return said;
}

// Takes only what the build and the journeys leave of the machine.
const aside = (name, ...command) => step(name, 'nice', '-n', '19', ...command);

async function nodeTests(name, files) {
  const alone = hasOneAddress ? ['--test-concurrency=1'] : [];
  const said = await aside(name, 'node', '--test', '--test-reporter=tap', ...alone, files);
  const tally = word => Number(said.match(new RegExp(`^# ${word} (\\d+)`, 'm'))?.[1] ?? 0);
  add(tally('pass'), tally('fail'));
}

async function unitTests() {
  await aside('Unit tests', 'npx', 'jest', '--maxWorkers=50%', '--json', `--outputFile=${results}/unit.json`);
  const unit = read(`${results}/unit.json`);
  add(unit?.numPassedTests ?? 0, (unit?.numFailedTests ?? 1) + (unit?.numRuntimeErrorTestSuites ?? 0));
}

const sandboxTests = nodeTests('Sandbox tests', 'sandbox/**/*.test.ts');
const asides = Promise.all([
  sandboxTests,
  unitTests(),
  aside('Types', 'npx', 'tsc', '--noEmit'),
  aside('Types of the sandbox', 'npx', 'tsc', '--noEmit', '--project', 'sandbox'),
  aside('Lint', 'npx', 'eslint', '.', '--max-warnings', '0'),
  aside('React Compiler', 'node', 'scripts/compiled.mjs'),
  nodeTests('Phone projects', 'scripts/phoneProjects.test.mjs'),
]);

await step('Build', 'node', 'scripts/build.mjs');
await step('Start size', 'node', 'scripts/startSize.mjs', 'dist/preview');

await sandboxTests; // over long before, unless both need the machine's only address
console.log('\n— Browser journeys');
const journeysEnd = spawn('npx', ['playwright', 'test'], { stdio: 'inherit' });
if ((await new Promise(end => journeysEnd.on('close', end))) !== 0) process.exitCode = 1;
const journeys = read(`${results}/journeys.json`)?.stats;
add((journeys?.expected ?? 0) + (journeys?.flaky ?? 0), journeys?.unexpected ?? 1);

await asides;

if (process.exitCode && counts.failed === 0) counts.failed = 1; // types, lint, the compiler or the start size
const count = `${counts.passed} passed, ${counts.failed} failed`;
writeFileSync(`${results}/count`, `${count}\n`);
console.log(`\n${count}`);
