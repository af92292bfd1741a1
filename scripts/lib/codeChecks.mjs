/** What is checked without running the app: a name, a command and its arguments each. */
export const codeChecks = [
  ['Types for the phone', 'tsc', ['-p', 'tsconfig.json']],
  ['Types for the browser', 'tsc', ['-p', 'tsconfig.web.json']],
  ['Lint', 'eslint', ['--cache', '.']],
  ['Format', 'prettier', ['--check', '--cache', '--log-level=warn', '.']],
  ['Layers', 'depcruise', ['src', 'pages', 'server', 'index.ts', '--output-type', 'err']],
];
