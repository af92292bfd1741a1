const { createSign } = require('node:crypto');

const signatureLength = 96;

/**
 * The bundle with one more line: "//" and the signature as base64, filled up with blanks. The signature is
 * ECDSA P-256 over the build number, a line break and the bundle, so that a newer app doesn't run an old bundle.
 */
exports.signBundle = function signBundle(bundle, buildNumber, privateKey) {
  const signature = createSign('sha256').update(`${buildNumber}\n`).update(bundle).sign(privateKey, 'base64');
  if (signature.length > signatureLength) throw new Error('The key is not of the curve P-256');
  return Buffer.concat([bundle, Buffer.from(`\n//${signature.padEnd(signatureLength)}`)]);
};
