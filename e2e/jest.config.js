// The built app in a real Chromium, walked as a person would: by role and visible text.
module.exports = {
  rootDir: __dirname,
  testEnvironment: 'node',
  testTimeout: 60_000,
  transform: { '\\.[jt]sx?$': 'babel-jest' },
  globalSetup: './support/serveBuild.js',
  maxWorkers: 4,
};
