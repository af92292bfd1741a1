import { spawn, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.join(path.dirname(fileURLToPath(import.meta.url)), '../..');

const quietExpo = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_UNSTABLE_HEADLESS: '1' };

/** The build values that add the version text, the developer rows and the test hook. */
export const developerBuild = { BRV_APPLE_PACKAGE_NAME: 'org.brelvio.diary.dev', BRV_BUGSNAG_STAGE: 'dev' };

/** Runs a command of the project's own packages and stops everything when it fails. */
export function run(command, args, { env, ...options } = {}) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...quietExpo, PATH: withOwnPackages(), ...env },
    ...options,
  });
  if (status !== 0) {
    console.error(`\nFailed: ${command} ${args.join(' ')}`);
    process.exit(status ?? 1);
  }
}

export function start(command, args, options = {}) {
  return spawn(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...quietExpo, PATH: withOwnPackages() },
    ...options,
  });
}

function withOwnPackages() {
  return [path.join(root, 'node_modules/.bin'), process.env.PATH].join(path.delimiter);
}

/** Installs the packages when they are missing or older than the lock file. */
export function ensurePackages() {
  const lock = path.join(root, 'package-lock.json');
  // npm writes this list at the end of every installation.
  const installed = path.join(root, 'node_modules/.package-lock.json');
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return;
  console.log('Installing packages …');
  run('npm', ['ci', '--loglevel=error']);
}
