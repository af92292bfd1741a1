/**
 * What only a build knows: the `BRV_` variables of its environment, and its source. A bundler reads those of its
 * own run in place of this module (scripts/lib/buildValues.cjs); tests keep these and so the defaults.
 */
export const environment: Readonly<Partial<Record<string, string>>> = {};
export const buildInfo = { branch: '', commit: '' };
