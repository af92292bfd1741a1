const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const generate = require('./scripts/generate.cjs');
const { resolveBuildValues } = require('./scripts/lib/buildValues.cjs');

generate();

// The browser build has the app's configuration compiled into a library's file. Left in the cache, that file
// would keep telling the old build number, and no upgrade step would run.
const { exp } = getConfig(__dirname, { isPublicConfig: true, skipSDKVersionRequirement: true });
const cacheVersion = createHash('sha256').update(JSON.stringify(exp)).digest('hex');

const config = getDefaultConfig(__dirname);
// Written as escapes, a Russian letter takes six bytes instead of two, and a Korean or Chinese one instead of three.
config.transformer.minifierConfig.output.ascii_only = false;
config.resolver.resolveRequest = resolveBuildValues();

module.exports = { ...config, cacheVersion };
