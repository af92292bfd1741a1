// Logic runs in plain Node and is quick enough for every save; only the few component tests load React Native.

// Tests write times as UTC has them, and a developer's computer may be anywhere.
process.env.TZ = 'UTC';
// Under "production" React has no helpers for tests.
process.env.NODE_ENV = 'test';

const esmPackages = [
  '(jest-)?react-native(-.*)?',
  '@react-native(-community|-google-signin)?',
  '@react-navigation',
  'expo(nent)?',
  'expo-.*',
  '@expo(nent)?/.*',
  'redux',
  'redux-thunk',
  'react-redux',
  'reselect',
  'immer',
  'make-plural',
  'idb-keyval',
  '@noble',
  'yoga-layout',
];
const transformIgnorePatterns = [`/node_modules/(?!(${esmPackages.join('|')})(/|$))`];
const shared = {
  testRunner: '<rootDir>/scripts/lib/testRunner.js',
  modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/build'],
  // Tests never reach a phone's services: every one of them has its single fake here.
  moduleNameMapper: {
    '^@/platform/([^/]+)$': '<rootDir>/src/platform/fakes/$1',
    '^@/(.*)$': '<rootDir>/src/$1',
  },
};

const logic = {
  ...shared,
  testEnvironment: 'node',
  // Expo's preset writes the second for `import.meta`, which the phone's layout engine reads.
  globals: { __DEV__: false, __ExpoImportMetaRegistry: { url: '' } },
  transform: {
    // Each part of the kit loads on first use, so that logic can show a toast without loading React Native.
    'src[/\\\\]shared[/\\\\]components[/\\\\]index\\.ts$': '<rootDir>/scripts/lib/lazyTransform.js',
    'src[/\\\\]modules[/\\\\]Auth[/\\\\]forcedLogin\\.ts$': '<rootDir>/scripts/lib/lazyTransform.js',
    '\\.[jt]sx?$': 'babel-jest',
  },
  transformIgnorePatterns,
};

const android = { ...require('jest-expo/android/jest-preset') };
// They come with packages of their own and only serve the watch mode.
delete android.watchPlugins;

module.exports = {
  // With a cold cache the first launch compiles the whole app. Only a test that hangs should fail by the clock.
  testTimeout: 180_000,
  projects: [
    {
      ...logic,
      displayName: 'logic',
      testMatch: ['src', 'pages', 'server', 'native'].map((folder) => `<rootDir>/${folder}/**/*.test.ts`),
      testPathIgnorePatterns: ['\\.(phone|slow)\\.test\\.ts$'],
    },
    {
      ...logic,
      // Logic that is tried in hundreds of ways: `npm run check` leaves it out.
      displayName: 'slow',
      testMatch: ['<rootDir>/src/**/*.slow.test.ts'],
    },
    {
      ...android,
      ...shared,
      moduleNameMapper: { ...android.moduleNameMapper, ...shared.moduleNameMapper },
      displayName: 'ui',
      testMatch: ['<rootDir>/src/**/*.test.tsx'],
      setupFilesAfterEnv: ['<rootDir>/scripts/lib/componentTests.js'],
      transformIgnorePatterns,
    },
    {
      ...android,
      ...shared,
      // The whole app with the real platform layer: only the Kotlin side is faked.
      moduleNameMapper: { ...android.moduleNameMapper, '^@/(.*)$': '<rootDir>/src/$1' },
      displayName: 'phone',
      testMatch: ['<rootDir>/src/**/*.phone.test.ts'],
      setupFilesAfterEnv: ['<rootDir>/scripts/lib/componentTests.js', '<rootDir>/scripts/lib/phoneTests.js'],
      transformIgnorePatterns,
    },
  ],
};
