import { readdirSync } from 'node:fs';
import reactHooks from 'eslint-plugin-react-hooks';
import importSort from 'eslint-plugin-simple-import-sort';
import tseslint from 'typescript-eslint';

const features = readdirSync(new URL('src/modules', import.meta.url)).join('|');

const notInHermes = "Hermes, the phone's JavaScript engine, lacks this.";
const missingMembers = [
  { property: 'toSorted' },
  ...[
    'Object.groupBy',
    'Map.groupBy',
    'Array.fromAsync',
    'RegExp.escape',
    'Intl.PluralRules',
    'Intl.RelativeTimeFormat',
    'Intl.ListFormat',
    'Intl.DisplayNames',
  ].map((name) => ({ object: name.split('.')[0], property: name.split('.')[1] })),
];
const iteratorHelper =
  '[property.name=/^(map|filter|flatMap|reduce|forEach|some|every|find|take|drop|toArray)$/]';
const missingSyntax = [
  'Literal[regex.flags=/v/]',
  ':matches(NewExpression, CallExpression)[callee.name="RegExp"][arguments.1.value=/v/]',
  // Without an argument these return an iterator, unlike Object.keys(object).
  `MemberExpression${iteratorHelper}[object.callee.property.name=/^(keys|values|entries)$/][object.arguments.length=0]`,
  `MemberExpression${iteratorHelper}[object.callee.property.name="matchAll"]`,
];

export default tseslint.config(
  { ignores: ['node_modules/', 'dist/', 'build/', 'android/', '.expo/', '**/*.generated.*'] },
  ...tseslint.configs.recommended,
  {
    plugins: { 'import-sort': importSort },
    rules: {
      // One block: packages, then other folders of ours, then the neighbours.
      'import-sort/imports': [
        'error',
        { groups: [['^\\u0000', '^node:', '^@?\\w', '^@/', '^\\.\\.', '^\\.']] },
      ],
    },
  },
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { 'react-hooks': reactHooks },
    rules: {
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': ['error', { additionalHooks: '^useTextMemo$' }],
      '@typescript-eslint/consistent-type-imports': 'error',
      'no-empty': ['error', { allowEmptyCatch: false }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-globals': ['error', { name: 'Iterator', message: notInHermes }],
      'no-restricted-properties': [
        'error',
        ...missingMembers.map((member) => ({ ...member, message: notInHermes })),
      ],
      'no-restricted-syntax': [
        'error',
        ...missingSyntax.map((selector) => ({ selector, message: notInHermes })),
      ],
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-redux',
              importNames: ['useDispatch', 'useSelector', 'useStore'],
              message: 'Take the typed hooks of @/core/store/hooks.',
            },
          ],
          patterns: [
            {
              regex: `^(\\.\\./)+(core|modules|platform|shared|start|testing|${features})/`,
              message: "What lies outside a file's own feature or layer is imported as '@/…'.",
            },
          ],
        },
      ],
    },
  },
  { files: ['src/core/store/hooks.ts'], rules: { 'no-restricted-imports': 'off' } },
  {
    files: ['**/*.{js,cjs,mjs}'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
);
