const { withAppBuildGradle } = require('expo/config-plugins');

/** The template signs a release with a key that everyone has: anyone's update could then read the diary. */
function withoutReleaseKey(gradle) {
  const unsigned = gradle.replace(/(\brelease \{[^}]*)\n *signingConfig signingConfigs\.debug/, '$1');
  // The debug build's own use of the key stays.
  if (unsigned.match(/signingConfigs\.debug/g)?.length !== 1)
    throw new Error('build.gradle no longer uses the debug key as expected');
  return unsigned;
}

module.exports = function withUnsignedRelease(config) {
  return withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents = withoutReleaseKey(gradle.modResults.contents);
    return gradle;
  });
};
module.exports.withoutReleaseKey = withoutReleaseKey;
