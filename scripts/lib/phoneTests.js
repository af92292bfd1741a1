// In development the database looks for Expo's inspector; a release build never does.
jest.mock('../../node_modules/expo-sqlite/build/SQLiteDevToolsClient');

// Analytics events go to the development console, where they would bury a failure.
console.debug = () => {};
