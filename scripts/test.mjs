// All that CI checks, in the order in which a fault is found fastest. Ends with a count of the tests.
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';

import { build } from './build.mjs';

const results = 'test-results';
rmSync(results, { recursive: true, force: true });
mkdirSync(results);

const counts = { passed: 0, failed: 0 };
const add = (passed, failed) => {
  counts.passed += passed;
  counts.failed += failed;
};
const read = file => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined);

function step(name, command, args, env = {}) {
  console.log(`\n— ${name}`);
  const { status } = spawnSync(command, args, { stdio: 'inherit', env: { ...process.env, ...env } });
  if (status !== 0) process.exitCode = 1;
  return status === 0;
}

function nodeTests(name, files) {
  const { status, stdout, stderr } = spawnSync('node', ['--test', '--test-reporter=tap', files], {
    encoding: 'utf8',
  });
  console.log(`\n— ${name}\n${status === 0 ? 'passed' : stdout + stderr}`);
  if (status !== 0) process.exitCode = 1;
  const tally = word => Number(stdout.match(new RegExp(`^# ${word} (\\d+)`, 'm'))?.[1] ?? 0);
  add(tally('pass'), tally('fail'));
}

step('Types', 'npx', ['tsc', '--noEmit']);
step('Types of the sandbox', 'npx', ['tsc', '--noEmit', '--project', 'sandbox']);
step('Lint', 'npx', ['eslint', '.', '--max-warnings', '0']);
step('React Compiler', 'node', ['scripts/compiled.mjs']);

step('Unit tests', 'npx', ['jest', '--json', `--outputFile=${results}/unit.json`]);
const unit = read(`${results}/unit.json`);
add(unit?.numPassedTests ?? 0, (unit?.numFailedTests ?? 1) + (unit?.numRuntimeErrorTestSuites ?? 0));

nodeTests('Sandbox tests', 'sandbox/**/*.test.ts');
nodeTests('Phone projects', 'scripts/phoneProjects.test.mjs');

console.log('\n— Browser journeys');
build('web', { sandbox: true, output: 'dist/preview', stdio: ['ignore', 'ignore', 'inherit'] });
step('Start size', 'node', ['scripts/startSize.mjs', 'dist/preview']);
step('Journeys', 'npx', ['playwright', 'test']);
const journeys = read(`${results}/journeys.json`)?.stats;
add((journeys?.expected ?? 0) + (journeys?.flaky ?? 0), journeys?.unexpected ?? 1);

if (process.exitCode && counts.failed === 0) counts.failed = 1; // types, lint, the compiler or the start size
const count = `${counts.passed} passed, ${counts.failed} failed`;
writeFileSync(`${results}/count`, `${count}\n`);
console.log(`\n${count}`);
