import { createRequire } from 'node:module';
import path from 'node:path';
import { buildValuesPlugin } from './buildValues.cjs';
import { root } from './run.mjs';

/** Starts the local server in this process; `server/listen.ts` tells the options. */
export async function startLocalServer({ folder, ...options } = {}) {
  const { build } = await import('esbuild');
  const outfile = path.join(root, 'build/server.cjs');
  await build({
    entryPoints: [path.join(root, 'server/listen.ts')],
    outfile,
    bundle: true,
    platform: 'node',
    packages: 'external',
    // It digests passwords with the settings of this build.
    plugins: [buildValuesPlugin()],
    logLevel: 'error',
  });
  const { listen } = createRequire(import.meta.url)(outfile);
  return listen({ ...options, folder: folder && path.resolve(root, folder) });
}
