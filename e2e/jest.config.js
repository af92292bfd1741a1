// The built app in a real Chromium, walked as a person would: by role and visible text.
module.exports = {
  rootDir: '..',
  roots: ['<rootDir>/e2e'],
  testEnvironment: 'node',
  testTimeout: 240_000,
  // The test's own calls to the server go through the app's client, without a phone.
  moduleNameMapper: {
    '^@/platform/([^/]+)$': '<rootDir>/src/platform/fakes/$1',
    '^@/(.*)$': '<rootDir>/src/$1',
  },
  transform: { '\\.ts$|[/\\\\]@noble[/\\\\].*\\.js$': './e2e/support/transform.js' },
  transformIgnorePatterns: ['/node_modules/(?!@noble/)'],
  setupFiles: ['./e2e/support/disposeSymbols.js'],
  globalSetup: './e2e/support/serveBuild.js',
  globalTeardown: './e2e/support/stopServing.js',
  maxWorkers: 4,
};
