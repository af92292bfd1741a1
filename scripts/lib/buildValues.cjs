// Gives every bundle the build values of its own run, so that several can run side by side.
const { execFileSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const path = require('node:path');
const checkServerSettings = require('./checkServerSettings.cjs');
const writeGenerated = require('./writeGenerated.cjs');

const root = path.join(__dirname, '../..');
/** The module with the defaults, which a bundler replaces. */
const defaultsFile = path.join(root, 'src/core/config/buildValues.ts');

function git(...args) {
  try {
    return execFileSync('git', args, { cwd: root, stdio: ['ignore', 'pipe', 'ignore'] })
      .toString()
      .trim();
  } catch {
    return ''; // an unpacked source archive has no history
  }
}

/** Writes the module for this environment. Its name tells its content, so no cache confuses it with another's. */
function writeBuildValues(changes = {}) {
  const environment = Object.fromEntries(
    Object.entries({ ...process.env, ...changes })
      .filter(([name]) => name.startsWith('BRV_'))
      .sort(),
  );
  checkServerSettings(environment);
  const buildInfo = {
    branch: git('rev-parse', '--abbrev-ref', 'HEAD'),
    commit: git('rev-parse', '--short=8', 'HEAD'),
  };
  const text = `export const environment = ${JSON.stringify(environment, null, 2)};
export const buildInfo = ${JSON.stringify(buildInfo, null, 2)};
`;
  const name = createHash('sha256').update(text).digest('hex').slice(0, 16);
  const file = path.join(root, 'build/values', `${name}.js`);
  writeGenerated(file, text);
  return file;
}

/** For metro: a `resolveRequest`. */
function resolveBuildValues() {
  const file = writeBuildValues();
  return (context, name, platform) => {
    const found = context.resolveRequest(context, name, platform);
    return found.filePath === defaultsFile ? { ...found, filePath: file } : found;
  };
}

/** For esbuild: a plugin. It can change variables of this environment. */
function buildValuesPlugin(changes) {
  const file = writeBuildValues(changes);
  return {
    name: 'build-values',
    setup: (build) => build.onResolve({ filter: /\/buildValues$/ }, () => ({ path: file })),
  };
}

module.exports = { buildValuesPlugin, resolveBuildValues };
