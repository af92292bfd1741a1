// Builds the phone made of Node: the Android app, without the bytecode that only a real phone reads, and what runs it.
import path from 'node:path';
import { buildValuesPlugin } from './buildValues.cjs';
import { root, run } from './run.mjs';

export const phoneCommand = (name) => path.join(root, 'build/phone', `${name}.js`);

export async function buildPhone() {
  exportApp();
  await buildProgram();
}

function exportApp() {
  const settings = ['--no-bytecode', '--no-minify', '--output-dir', 'dist/phone/app'];
  run('expo', ['export', '--platform', 'android', ...settings], {
    // This stage opens the test hook, without the version text of the developer build.
    env: { BRV_BUGSNAG_STAGE: 'dev' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

async function buildProgram() {
  const { build } = await import('esbuild');
  await build({
    entryPoints: ['check', 'phone'].map((name) =>
      path.join(root, 'src/testing/screen/commands', `${name}.ts`),
    ),
    outdir: path.join(root, 'build/phone'),
    bundle: true,
    platform: 'node',
    packages: 'external',
    alias: { '@/platform': path.join(root, 'src/platform/fakes') },
    plugins: [buildValuesPlugin()],
    logLevel: 'error',
  });
}
