// Runs all checks of the project, ordered to fail early.
import { ensureChromium } from './lib/browser.mjs';
import { codeChecks } from './lib/codeChecks.mjs';
import { ensurePackages, run } from './lib/run.mjs';

/**
 * Each step is a title, a command and its arguments, the same shape as in codeChecks, so those can
 * be spread in between.
 */
const steps = [
  ['Generated modules', 'node', ['scripts/generate.cjs']],
  ...codeChecks,
  // A busy machine can slow a test down twentyfold.
  ['Unit tests', 'jest', ['--silent', '--testTimeout=600000']],
  ['Screens on phones', 'node', ['scripts/checkScreens.mjs']],
  ['Browser build', 'node', ['scripts/export.mjs', '--user']],
  ['Developer build', 'node', ['scripts/export.mjs']],
  ['Browser tests', 'jest', ['--config', 'e2e/jest.config.js']],
  ['Android bundle', 'expo', ['export', '--platform', 'android', '--output-dir', 'dist/android']],
  ['Sizes', 'node', ['scripts/checkSizes.mjs']],
];

ensurePackages();
ensureChromium();
const passed = [];
for (const [name, command, args] of steps) {
  console.log(`\n── ${name}`);
  const started = Date.now();
  // run ends the whole process when a command fails. So passed holds finished steps only, and the
  // last line, with its fixed "0 failed", is reached only when every step succeeded.
  run(command, args, { env: { CI: '1' } });
  passed.push(`${name} (${Math.round((Date.now() - started) / 1000)} s)`);
}
console.log(`\nPassed: ${passed.join(', ')}\n\nchecks: ${passed.length} passed, 0 failed`);
