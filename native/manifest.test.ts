import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import type { AndroidConfig } from 'expo/config-plugins';

const root = path.join(__dirname, '..');

/** Each permission that the app's manifest or a library's may ask for, and what uses it. */
const used = {
  ACCESS_NETWORK_STATE: 'syncing once the phone is online again',
  CAMERA: 'the profile picture',
  INTERNET: 'the server',
  POST_NOTIFICATIONS: 'reminders and push messages',
  RECEIVE_BOOT_COMPLETED: 'reminders after the phone was off',
  SCHEDULE_EXACT_ALARM: 'reminders on time',
  VIBRATE: 'reminders on Android 7',
  WRITE_EXTERNAL_STORAGE: 'reports and the camera up to Android 9',
};

function appManifest(): AndroidConfig.Manifest.AndroidManifest['manifest'] {
  const command = [require.resolve('expo/bin/cli'), 'config', '--type', 'introspect', '--json'];
  const links = {
    BRV_LINKS_SITE: 'https://diary.example/app/',
    BRV_LINKS_WEB_APP: 'https://diary.example/app/#/',
  };
  const others = Object.entries(process.env).filter(([name]) => !name.startsWith('BRV_'));
  const usual = Object.fromEntries(others) as NodeJS.ProcessEnv;
  const env = { ...usual, ...links, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const config = JSON.parse(execFileSync(process.execPath, command, { cwd: root, env, encoding: 'utf8' }));
  return config._internal.modResults.android.manifest.manifest;
}

/** What Gradle downloads for these libraries brings further manifests, which can't be read here. */
function libraryManifests(): string[] {
  const { packages } = JSON.parse(readFileSync(path.join(root, 'package-lock.json'), 'utf8'));
  return [...Object.keys(packages).filter(Boolean), ...readdirSync(__dirname).map((name) => `native/${name}`)]
    .map((folder) => path.join(root, folder, 'android/src/main/AndroidManifest.xml'))
    .filter((file) => existsSync(file))
    .map((file) => readFileSync(file, 'utf8').replace(/<!--.*?-->/gs, ''));
}

const [app, libraries] = [appManifest(), libraryManifests()];

test('the app asks for no permission that it does not use', () => {
  const own = (app['uses-permission'] ?? []).map(({ $ }) => $);
  const asked = new Set([
    ...own.map((permission) => permission['android:name']),
    ...[...libraries.join('').matchAll(/<uses-permission[^>]*android:name="([^"]+)"/g)].map(
      ([, name]) => name,
    ),
  ]);
  for (const permission of own)
    if (permission['tools:node'] === 'remove') asked.delete(permission['android:name']);
  expect([...asked].sort()).toEqual(Object.keys(used).map((name) => `android.permission.${name}`));
});

test('other apps can open nothing but the main activity, and nothing travels over plain http', () => {
  const { $, activity = [], service = [], receiver = [] } = app.application![0]!;
  const open = [...activity, ...service, ...receiver].filter((part) => part.$['android:exported'] === 'true');
  expect(open.map((part) => part.$['android:name'])).toEqual(['.MainActivity']);
  expect(libraries.filter((manifest) => manifest.includes('android:exported="true"'))).toEqual([]);
  expect($['android:usesCleartextTraffic']).toBe('false');
});

test('of a web address that opens the app, only the pages below its path do so', () => {
  const [main] = app.application![0]!.activity!;
  const data = (main!['intent-filter'] ?? []).flatMap((filter) => filter.data ?? []).map(({ $ }) => $);
  expect(data.filter((each) => each['android:host'])).toEqual([
    { 'android:scheme': 'https', 'android:host': 'diary.example', 'android:pathPrefix': '/app/' },
  ]);
});
