// Imports only go down, types included: start → features → kit → core → platform.

/** The features from the ground up. Each one imports only those before it. */
const floors = [
  'Meds',
  'Profile',
  'Fields',
  'IntroState',
  'Records',
  'Insights',
  'Filter',
  'Results',
  'MedsEditor',
  'Auth',
  'Settings',
  'Report',
  'Questionnaires',
  'PainGuide',
  'Intro',
  'MyProfile',
  'Feed',
  'Navigator',
  'Sync',
];

const layers = [
  { name: 'platform', path: '^src/platform/' },
  { name: 'core', path: '^src/core/' },
  { name: 'kit', path: '^src/shared/' },
  ...floors.map((name) => ({ name, path: `^src/modules/${name}/` })),
  { name: 'start', path: '^(src/start/|index\\.ts$)' },
];

// A test may put together whatever its story needs.
const tests = '\\.test\\.tsx?$';

const onlyDown = layers.slice(0, -1).map(({ name, path }, index) => ({
  name: `${name}-imports-nothing-above`,
  severity: 'error',
  from: { path, pathNot: tests },
  to: { path: layers.slice(index + 1).map((layer) => layer.path) },
}));

module.exports = {
  forbidden: [
    ...onlyDown,
    {
      name: 'every-feature-has-a-floor',
      severity: 'error',
      from: {},
      to: { path: '^src/modules/', pathNot: `^src/modules/(${floors.join('|')})/` },
    },
    { name: 'no-circles', severity: 'error', from: {}, to: { circular: true } },
    {
      name: 'only-tests-use-test-helpers',
      severity: 'error',
      from: { path: '^(src/|index\\.ts$)', pathNot: ['^src/testing/', '^src/platform/fakes/', tests] },
      to: { path: ['^src/testing/', '^src/platform/fakes/'] },
    },
    {
      name: 'the-kit-has-one-door',
      comment: "Import the kit from '@/shared/components'.",
      severity: 'error',
      from: { pathNot: ['^src/shared/', tests] },
      to: { path: '^src/shared/', pathNot: '^src/shared/components/index\\.ts$' },
    },
    {
      name: 'only-platform-touches-the-phone',
      comment: 'Phone services sit behind src/platform, where tests give them a fake.',
      severity: 'error',
      from: { path: '^(src/|index\\.ts$)', pathNot: ['^src/platform/', '^src/testing/', tests] },
      to: {
        path: [
          'node_modules/expo/',
          'node_modules/expo-',
          'node_modules/idb-keyval/',
          'node_modules/react-native-webview/',
          'node_modules/@react-native-community/',
          'node_modules/@react-native-google-signin/',
        ],
      },
    },
    {
      name: 'the-app-imports-no-page',
      comment: 'A page runs in a web view; the app loads its built text through @/platform/loadPage.',
      severity: 'error',
      from: { path: '^(src/|index\\.ts$)' },
      to: { path: '^pages/' },
    },
    {
      name: 'pages-take-only-types-from-the-app',
      comment: 'The few exceptions import nothing themselves.',
      severity: 'error',
      from: { path: '^pages/', pathNot: tests },
      to: {
        path: '^src/',
        pathNot: '/(decimals|meaningOfChange|rounding|seriesColors)\\.ts$',
        dependencyTypesNot: ['type-only'],
      },
    },
    {
      name: 'the-app-never-imports-the-server',
      severity: 'error',
      from: { path: '^(src/|pages/|index\\.ts$)', pathNot: ['^src/testing/', tests] },
      to: { path: '^server/' },
    },
    {
      name: 'the-server-takes-only-pure-code',
      comment: 'It runs in plain Node: nothing that it reaches may need the phone, React or the store.',
      severity: 'error',
      from: { path: '^server/', pathNot: tests },
      to: {
        path: ['^src/(platform|shared|start|testing)/', 'node_modules/(react|redux|expo)'],
        reachable: true,
      },
    },
    {
      name: 'no-missing-modules',
      severity: 'error',
      from: {},
      to: { couldNotResolve: true, pathNot: '\\.generated$' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.generated\\.' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      extensions: ['.android.ts', '.ts', '.tsx', '.web.ts', '.web.tsx', '.js', '.json'],
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'types', 'default'],
    },
  },
};
