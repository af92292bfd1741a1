const { createPublicKey } = require('node:crypto');
const { withMainApplication } = require('expo/config-plugins');

const hostCall = 'ExpoReactHostFactory.getDefaultReactHost(';
const ourLine = /\n *jsBundleFilePath = org\.brelvio\.bundle\.DeveloperBundle.*/;

/** Reading the key and writing it anew makes sure that nothing but a key reaches the Kotlin source. */
function checkedKey(base64) {
  const key = createPublicKey({ key: Buffer.from(base64, 'base64'), format: 'der', type: 'spki' });
  if (key.asymmetricKeyDetails.namedCurve !== 'prime256v1')
    throw new Error('The bundle key must be of P-256');
  return key.export({ format: 'der', type: 'spki' }).toString('base64');
}

/** MainApplication.kt for a build's settings. In production or without a key it never looks for a download. */
function mainApplicationFor(source, { BRV_BUNDLE_PUBLIC_KEY: key, BRV_BUGSNAG_STAGE: stage = 'production' }) {
  // An earlier build with other settings may have left its line.
  const plain = source.replace(ourLine, '');
  if (!key || stage.includes('production')) return plain;
  if (!plain.includes(hostCall)) throw new Error('MainApplication no longer makes its host as expected');
  const path = `org.brelvio.bundle.DeveloperBundle.verifiedPath(applicationContext, "${checkedKey(key)}", BuildConfig.VERSION_CODE)`;
  return plain.replace(hostCall, `${hostCall}\n      jsBundleFilePath = ${path},`);
}

module.exports = function withDeveloperBundle(config) {
  return withMainApplication(config, (application) => {
    application.modResults.contents = mainApplicationFor(application.modResults.contents, process.env);
    return application;
  });
};
module.exports.mainApplicationFor = mainApplicationFor;
