// Names the functions that the React Compiler passes over: it says nothing itself, and they are drawn anew for every
// change around them. `node scripts/compiled.mjs [files]` looks at these files, or else at the whole app.
import { globSync, readFileSync } from 'node:fs';

import { transformSync } from '@babel/core';

const named = process.argv.slice(2);
const files = named.length ? named : globSync('src/**/*.{ts,tsx}').filter(file => !file.includes('.test.'));

function faultsOf(file) {
  const events = [];
  const logger = { logEvent: (_, event) => events.push(event) };
  transformSync(readFileSync(file, 'utf8'), {
    filename: file,
    babelrc: false,
    configFile: false,
    code: false,
    parserOpts: { plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
    plugins: [['babel-plugin-react-compiler', { target: '19', logger }]],
  });
  return events
    .filter(({ kind }) => kind !== 'CompileSuccess')
    .map(({ detail, fnLoc, reason, data }) => {
      const line = (detail?.primaryLocation?.() ?? fnLoc)?.start?.line ?? 1;
      return `${file}:${line}  ${detail?.reason ?? reason ?? data}`;
    });
}

const faults = files.flatMap(faultsOf);
if (faults.length === 0) {
  console.log(`The React Compiler passes over nothing in ${files.length} files`);
} else {
  console.log(`The React Compiler passes over these:\n${faults.join('\n')}
Usual causes: a default value that computes, try without catch, import() in a component, a function used before it is declared.`);
  process.exitCode = 1;
}
