const { readdirSync } = require('node:fs');
const expo = require('eslint-config-expo/flat');

// A file imports from its own folder and from those before it.
const order = ['constants', 'i18n', 'utils', 'api', 'reducers', 'store', 'actions', 'components', 'screens', 'app'];
const features = readdirSync('src/screens');
// It shows pages of the others.
const home = 'home';

const react = {
  name: 'react',
  importNames: ['memo', 'useCallback', 'useMemo'],
  message: 'The React Compiler does this.',
};

const native = {
  regex: '^react-native$',
  importNames: ['Text', 'TextInput', 'Button', 'Alert', 'Platform'],
  allowTypeImports: true,
  message: 'Use the one in components, or a file in utils/platform.',
};
// React Native passes them on as they are, and phones don't know them. Browsers take both names.
const noAria = [
  {
    propName: 'aria-label',
    disallowedFor: ['ActivityIndicator', 'NativeSwitch', 'Slider'],
    message: 'Phones know it as accessibilityLabel.',
  },
  { propName: 'aria-live', disallowedFor: ['Text'], message: 'Phones know it as accessibilityLiveRegion.' },
];
const noEnum = { selector: 'TSEnumDeclaration', message: 'Use a union of texts.' };
const clock =
  ':matches(NewExpression[callee.name="Date"][arguments.length=0], CallExpression[callee.property.name="fromNow"])';
/** What calls a function that it is given at once, while it draws. */
const atOnce = [
  'CallExpression[callee.name=/^use(AppSelector|State)$/]',
  'CallExpression[callee.property.name=/^(every|filter|find\\w*|flatMap|map|some)$/]',
  'JSXAttribute[name.name="renderItem"] > *',
].join();
// The React Compiler keeps what was drawn until something changes that it is given. What runs later than that, such as the answer
// to a press, is a function in a component, or in one that is called at once.
const noClock = {
  selector: `${clock}:not(:function :function *), :matches(${atOnce}) > :function ${clock}:not(:function :function :function *)`,
  message: 'This could stay as first drawn: take `now`, which components have from useNow().',
};
const noColour = { selector: 'Literal[value=/^#[0-9a-f]{3,8}$/i]', message: 'Colours come from constants/theme.ts.' };
const refuse = (...syntax) => ({ 'no-restricted-syntax': ['error', noEnum, ...syntax] });

// TypeScript knows which names there are. A browser's, over a thousand, would be gone through with each import.
const base = expo.flatMap(({ languageOptions, ...rest }) =>
  Object.keys(languageOptions?.globals ?? {}).length > 1000
    ? [rest, { files: ['**/*.{js,jsx,mjs}'], languageOptions }]
    : { ...rest, ...(languageOptions && { languageOptions }) },
);

/** What browsers and Node.js have, and the phones' engine hasn't. */
const notOnPhones = [{ property: 'toSorted' }, { object: 'Array', property: 'fromAsync' }];

module.exports = [
  ...base,
  { ignores: ['dist/**', 'conference/page.js', 'src/api/shapes.js', 'android/**', 'ios/**', '.expo/**', '**/*.json'] },
  // Metro takes files that aren't code this way.
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-require-imports': ['warn', { allow: ['\\.(wasm|wav|png)$'] }],
      // TypeScript knows what a file exports.
      'import/namespace': 'off',
    },
  },
  {
    files: ['src/**'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      // The React Compiler skips components and hooks in which these find something.
      'react-hooks/todo': 'error',
      'react-hooks/hooks': 'error',
      ...refuse(),
      'react/forbid-component-props': ['error', { forbid: noAria }],
      'import/no-default-export': 'error',
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            ...order.slice(0, -1).map((folder, place) => ({
              target: `./src/${folder}`,
              // Types of the server's records may be named everywhere but in the folders before utils.
              from: order
                .slice(place + 1)
                .filter(later => !(folder === 'utils' && later === 'api'))
                .map(later => `./src/${later}`),
              message: `${folder} comes before it in the order of folders.`,
            })),
            ...features.map(feature => ({
              target: `./src/screens/${feature}`,
              from: './src/screens',
              except: feature === home ? ['.'] : [`./${feature}`],
              message: 'What two features need moves to components, actions or utils.',
            })),
          ],
        },
      ],
      'no-restricted-imports': ['error', { paths: [react] }],
    },
  },
  {
    files: ['src/**', 'modules/**'],
    // Browsers and Node.js run these.
    ignores: ['**/*.web.*', 'src/utils/platform/film.ts', '**/*.test.*'],
    rules: {
      'no-restricted-properties': [
        'error',
        ...notOnPhones.map(missing => ({ ...missing, message: "Phones' engine lacks it." })),
      ],
    },
  },
  {
    files: ['src/utils/**', 'src/store/**', 'src/components/**', 'src/app/**'],
    ignores: ['src/utils/platform/**', 'src/utils/useNow.ts', '**/*.test.*'],
    rules: refuse(noClock),
  },
  {
    files: ['src/utils/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [react],
          patterns: [
            { regex: '^@/api', allowTypeImports: true, message: 'Requests belong to actions; types may be named.' },
          ],
        },
      ],
    },
  },
  {
    files: ['src/screens/**', 'src/actions/**', 'src/components/**'],
    ignores: ['src/components/basics/Text.tsx', 'src/components/form/LabelledInput.tsx', '**/*.test.*'],
    rules: { 'no-restricted-imports': ['error', { paths: [react], patterns: [native] }] },
  },
  {
    files: ['src/screens/**'],
    // Other services have colours of their own.
    ignores: ['src/screens/account/RoundSocialMediaButton.tsx', '**/*.test.*'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [react],
          patterns: [
            native,
            {
              regex: '^@/api(?!/(client|environment)$)',
              allowTypeImports: true,
              message: 'Requests belong to actions.',
            },
          ],
        },
      ],
      ...refuse(noClock, noColour),
    },
  },
];
