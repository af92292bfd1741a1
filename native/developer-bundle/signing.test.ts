import { createVerify, generateKeyPairSync } from 'node:crypto';

const { mainApplicationFor } = jest.requireActual('./plugin');
const { signBundle } = jest.requireActual('./signature');

const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
const key = publicKey.export({ format: 'der', type: 'spki' }).toString('base64');
const template = 'ExpoReactHostFactory.getDefaultReactHost(\n      context = applicationContext,\n    )';

/** Reads the file as DeveloperBundle.kt does. */
function holds(signed: Buffer, buildNumber: number): boolean {
  const signature = /^\n\/\/([A-Za-z0-9+/=]+) *$/.exec(signed.subarray(-99).toString())![1]!;
  const verifier = createVerify('sha256').update(`${buildNumber}\n`).update(signed.subarray(0, -99));
  return verifier.verify(publicKey, signature, 'base64');
}

test('a signature holds for its bundle and its build only', () => {
  const signed: Buffer = signBundle(Buffer.from('run(1)'), 7, privateKey);
  const changed = Buffer.from(signed.toString().replace('run(1)', 'run(2)'));
  expect([holds(signed, 7), holds(signed, 8), holds(changed, 7)]).toEqual([true, false, false]);
});

test.each([
  { BRV_BUGSNAG_STAGE: 'dev' },
  { BRV_BUNDLE_PUBLIC_KEY: key },
  { BRV_BUNDLE_PUBLIC_KEY: key, BRV_BUGSNAG_STAGE: 'production' },
])('a build without a key, or for production, never looks for a download: case %#', (settings) => {
  const forTesters = mainApplicationFor(template, { BRV_BUNDLE_PUBLIC_KEY: key, BRV_BUGSNAG_STAGE: 'dev' });
  expect(forTesters).toContain(`verifiedPath(applicationContext, "${key}"`);
  expect(mainApplicationFor(forTesters, settings)).toBe(template);
});

test('a setting that is no key stops the build', () => {
  expect(() =>
    mainApplicationFor(template, { BRV_BUNDLE_PUBLIC_KEY: '", evil("', BRV_BUGSNAG_STAGE: 'dev' }),
  ).toThrow();
});
