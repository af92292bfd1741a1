// Imports only go down: start → modules → kit → core → platform. Type-only imports vanish in the build
// and may go up, which is how the core knows the whole state without knowing the features.
const layers = [
  { name: 'platform', path: '^src/platform/' },
  { name: 'core', path: '^src/core/(?!start/)' },
  { name: 'kit', path: '^src/shared/' },
  { name: 'features', path: '^src/modules/' },
  { name: 'start', path: '^(src/core/start/|index\\.ts$)' },
];

const onlyDown = layers.slice(0, -1).map(({ name, path }, index) => ({
  name: `${name}-imports-nothing-above`,
  severity: 'error',
  from: { path, pathNot: '\\.test\\.tsx?$' },
  to: {
    path: layers.slice(index + 1).map((layer) => layer.path),
    dependencyTypesNot: ['type-only'],
  },
}));

module.exports = {
  forbidden: [
    ...onlyDown,
    {
      name: 'no-circles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    {
      name: 'only-platform-touches-the-phone',
      comment: 'Phone services sit behind src/platform, where tests give them a fake.',
      severity: 'error',
      from: { path: '^(src/|index\\.ts$)', pathNot: ['^src/platform/', '\\.test\\.tsx?$'] },
      to: {
        path: [
          'node_modules/expo/',
          'node_modules/expo-',
          'node_modules/idb-keyval/',
          'node_modules/react-native-webview/',
          'node_modules/@react-native-community/',
        ],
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
    },
  },
};
