const expo = require('eslint-config-expo/flat');
const { defineConfig } = require('eslint/config');
const globals = require('globals');

const house = require('./scripts/house.js');

const pressables = {
  name: 'react-native',
  importNames: [
    'Pressable',
    'Button',
    'TouchableOpacity',
    'TouchableHighlight',
    'TouchableNativeFeedback',
    'TouchableWithoutFeedback',
  ],
  message: 'Take ui/Pressable: it answers at the touch.',
};
const platform = {
  name: 'react-native',
  importNames: ['Platform'],
  message: 'Only platform and ui know where they run.',
};
const forbid = (...paths) => ({ 'no-restricted-imports': ['error', { paths }] });

module.exports = defineConfig([
  { ignores: ['dist/**', 'android/**', 'ios/**', '.expo/**', 'sandbox/data/**', 'test-results/**'] },
  expo,
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      // The compiler checks these.
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
    },
  },
  {
    files: ['*.js', 'scripts/*.js', 'bench/**/*.js'],
    languageOptions: { globals: { ...globals.node, ...globals.jest } },
  },
  // Playwright's fixtures take `use`, which is no hook, and declare what they need in a pattern that may be empty.
  { files: ['e2e/**'], rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' } },
  { files: ['src/**/*.ts', 'src/**/*.tsx'], plugins: { house }, rules: { 'house/layers': 'error' } },
  { files: ['src/**/*.ts', 'src/**/*.tsx'], rules: forbid(pressables) },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'CallExpression[callee.name=/^use(Service|Paged)Query$/][arguments.0.type=/Function/]',
          message: 'An answer is kept under its function: pass one that stands outside the component.',
        },
      ],
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['src/platform/**', 'src/ui/**'],
    rules: forbid(pressables, platform),
  },
]);
