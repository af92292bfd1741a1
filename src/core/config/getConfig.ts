import { environment } from './buildValues';
import { type ConfigKey, defaults } from './defaults';

/** The build's value for a key: always a text, empty where the build leaves a service out. */
export function getConfig(key: ConfigKey): string {
  return environment[key] ?? defaults[key];
}

/** Builds that show the version and the components gallery. */
export function isDeveloperBuild(): boolean {
  return /\.dev|\.preprod/.test(getConfig('BRV_APPLE_PACKAGE_NAME'));
}

/** Builds whose menu and settings have rows for developers. */
export function hasDeveloperTools(): boolean {
  return !getConfig('BRV_BUGSNAG_STAGE').includes('production');
}
