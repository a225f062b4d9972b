// Times of a club are India's wherever the phone is: the tests run far from there.
process.env.TZ = 'Europe/London';

const preset = require('jest-expo/jest-preset');

// The React Compiler is on, as in the app, and import() works.
const source = '\\.[jt]sx?$';
const [transformer, options] = preset.transform[source];
const [ignored, ...others] = preset.transformIgnorePatterns;

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
  transform: {
    ...preset.transform,
    [source]: [
      transformer,
      {
        ...options,
        caller: { ...options.caller, supportsReactCompiler: true },
        plugins: ['babel-plugin-dynamic-import-node'],
      },
    ],
  },
  transformIgnorePatterns: [ignored.replace('(?!(', '(?!(nitro-core|react-redux|'), ...others],
  testTimeout: 30_000, // a suite's first test also waits for its code to be compiled
  setupFiles: ['./jest.setup.js'],
};
