// Writes what only the build knows (its source and the BRV_ variables of its environment) into a module.
// Metro's configuration runs it, so that every bundle carries the values of its own build.
const { execFileSync } = require('node:child_process');
const path = require('node:path');
const checkServerSettings = require('./lib/checkServerSettings.cjs');
const writeGenerated = require('./lib/writeGenerated.cjs');

const root = path.join(__dirname, '..');
const file = path.join(root, 'src/core/config/build.generated.ts');

function git(...args) {
  try {
    return execFileSync('git', args, { cwd: root, stdio: ['ignore', 'pipe', 'ignore'] })
      .toString()
      .trim();
  } catch {
    return ''; // an unpacked source archive has no history
  }
}

module.exports = function writeBuildValues() {
  const environment = Object.fromEntries(
    Object.entries(process.env)
      .filter(([name]) => name.startsWith('BRV_'))
      .sort(),
  );
  checkServerSettings(environment);
  const buildInfo = {
    branch: git('rev-parse', '--abbrev-ref', 'HEAD'),
    commit: git('rev-parse', '--short=8', 'HEAD'),
  };
  const text = `export const environment: Readonly<Partial<Record<string, string>>> = ${JSON.stringify(environment, null, 2)};
export const buildInfo = ${JSON.stringify(buildInfo, null, 2)};
`;
  writeGenerated(file, text);
};
