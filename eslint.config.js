const { readdirSync } = require('node:fs');
const expo = require('eslint-config-expo/flat');

// A file imports from its own folder and from those before it.
const order = ['constants', 'i18n', 'utils', 'api', 'reducers', 'store', 'actions', 'components', 'screens', 'app'];
const features = readdirSync('src/screens');

const react = {
  name: 'react',
  importNames: ['memo', 'useCallback', 'useMemo'],
  message: 'The React Compiler does this.',
};

module.exports = [
  ...expo,
  { ignores: ['dist/**', 'android/**', 'ios/**', '.expo/**', '**/*.json'] },
  // Metro takes files that aren't code this way.
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: { '@typescript-eslint/no-require-imports': ['warn', { allow: ['\\.(wasm|wav|png)$'] }] },
  },
  {
    files: ['src/**'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      'no-restricted-syntax': ['error', { selector: 'TSEnumDeclaration', message: 'Use a union of texts.' }],
      'import/no-default-export': 'error',
      'import/no-cycle': 'error',
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            ...order.slice(0, -1).map((folder, place) => ({
              target: `./src/${folder}`,
              from: order.slice(place + 1).map(later => `./src/${later}`),
              message: `${folder} comes before it in the order of folders.`,
            })),
            ...features.map(feature => ({
              target: `./src/screens/${feature}`,
              from: './src/screens',
              except: [`./${feature}`],
              message: 'What two features need moves to components, actions or utils.',
            })),
          ],
        },
      ],
      'no-restricted-imports': ['error', { paths: [react] }],
    },
  },
  {
    files: ['src/screens/**', 'src/actions/**', 'src/components/**'],
    ignores: ['src/components/Text.tsx', 'src/components/LabelledInput.tsx', '**/*.test.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [react],
          patterns: [
            {
              regex: '^react-native$',
              importNames: ['Text', 'TextInput', 'Button', 'Alert', 'Platform'],
              allowTypeImports: true,
              message: 'Use the one in components, or a file in utils/platform.',
            },
          ],
        },
      ],
    },
  },
];
