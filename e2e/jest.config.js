// The built app in a real Chromium, walked as a person would: by role and visible text.
module.exports = {
  rootDir: '..',
  roots: ['<rootDir>/e2e'],
  testEnvironment: 'node',
  testTimeout: 90_000,
  transform: { '\\.ts$': './e2e/support/transform.js' },
  setupFiles: ['./e2e/support/disposeSymbols.js'],
  globalSetup: './e2e/support/serveBuild.js',
  globalTeardown: './e2e/support/stopServing.js',
  maxWorkers: 4,
};
