// Signs a developer bundle, or makes the key for it. See docs/developer-bundle.md.
import { generateKeyPairSync } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { signBundle } from '../native/developer-bundle/signature.js';

const [command, keyFile, buildNumber, bundleFile, signedFile] = process.argv.slice(2);

if (command === 'key' && keyFile) {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  // The flag wx makes writing fail when the file exists, so a second run can't replace a key in
  // use. Only the file's owner may read it.
  writeFileSync(keyFile, privateKey.export({ format: 'pem', type: 'pkcs8' }), { flag: 'wx', mode: 0o600 });
  console.log(
    `BRV_BUNDLE_PUBLIC_KEY=${publicKey.export({ format: 'der', type: 'spki' }).toString('base64')}`,
  );
} else if (command === 'sign' && signedFile && /^[1-9]\d*$/.test(buildNumber)) {
  // The signed file is the last argument, so when it is there, so are the others. Build numbers
  // such as 0 or 07 get the usage text instead.
  writeFileSync(signedFile, signBundle(readFileSync(bundleFile), buildNumber, readFileSync(keyFile)));
} else {
  console.error(`Usage: node scripts/signBundle.mjs key <key file>
       node scripts/signBundle.mjs sign <key file> <build number> <bundle> <signed bundle>`);
  process.exit(1);
}
