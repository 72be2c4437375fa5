const expo = require('eslint-config-expo/flat');

// A file imports from its own folder and from those before it.
const order = ['constants', 'i18n', 'utils', 'api', 'reducers', 'store', 'actions', 'components', 'screens', 'app'];

module.exports = [
  ...expo,
  { ignores: ['dist/**', 'android/**', 'ios/**', '.expo/**', '**/*.json'] },
  // Metro takes files that aren't code this way.
  { files: ['**/*.ts', '**/*.tsx'], rules: { '@typescript-eslint/no-require-imports': ['warn', { allow: ['\\.(wasm|wav|png)$'] }] } },
  {
    files: ['src/**'],
    rules: {
      'import/no-cycle': 'error',
      'import/no-restricted-paths': ['error', {
        zones: order.slice(0, -1).map((folder, place) => ({
          target: `./src/${folder}`,
          from: order.slice(place + 1).map(later => `./src/${later}`),
          message: `${folder} comes before it in the order of folders.`,
        })),
      }],
    },
  },
  {
    files: ['src/screens/**', 'src/actions/**'],
    rules: {
      'no-restricted-imports': ['error', {
        patterns: [{ regex: '^react-native$', importNames: ['Text', 'TextInput', 'Button', 'Alert', 'Platform'], message: 'Use the one in components, or a file in utils/platform.' }],
      }],
    },
  },
];
