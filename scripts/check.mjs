// A quick check while working. It tests only logic, and of that what the last commit or a change since concerns.
import { once } from 'node:events';
import { codeChecks } from './lib/codeChecks.mjs';
import { ensurePackages, run, start } from './lib/run.mjs';

const tests = ['--selectProjects=logic', '--changedSince=HEAD~1', '--passWithNoTests', '--silent'];

ensurePackages();
run('node', ['scripts/generate.cjs']);
const failures = [];
await Promise.all([...codeChecks, ['Tests of the changes', 'jest', tests]].map(check));
// Jest's lines for passed test files are dropped, so that the failures stand out.
for (const { name, output } of failures) console.log(`\n── ${name}\n${output.replace(/^PASS .*\n/gm, '')}`);
// Gives 0 without failures and 1 otherwise: three failed checks still end in 1.
process.exitCode = failures.length && 1;

async function check([name, command, args]) {
  const started = Date.now();
  const child = start(command, args, { stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  for (const stream of [child.stdout, child.stderr])
    stream.setEncoding('utf8').on('data', (text) => (output += text));
  // "close" comes after both output streams have ended, whereas "exit" could come while text is
  // still on its way. A check killed by a signal has the code null and counts as failed.
  const [code] = await once(child, 'close');
  const seconds = Math.round((Date.now() - started) / 1000);
  console.log(`${code === 0 ? 'passed' : 'FAILED'}  ${name} (${seconds} s)`);
  if (code !== 0) failures.push({ name, output });
}
