// What the presets for component tests leave out.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

// Without these commands, pressing anything with a ripple throws.
const view = require('react-native/Libraries/Components/View/ViewNativeComponent');
view.Commands ??= { hotspotUpdate: () => {}, setPressed: () => {} };
