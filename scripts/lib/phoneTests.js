// With a cold cache the first launch compiles the whole app, which takes minutes on a busy machine.
jest.setTimeout(600_000);

// In development the database looks for Expo's inspector; a release build never does.
jest.mock('../../node_modules/expo-sqlite/build/SQLiteDevToolsClient');

// Analytics events go to the development console, where they would bury a failure.
console.debug = () => {};
