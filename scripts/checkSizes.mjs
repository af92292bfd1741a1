// Fails when the exported app has grown too heavy for a quick start. `npm test` builds what it weighs.
import { readFileSync, statSync } from 'node:fs';
import path from 'node:path';
import { root } from './lib/run.mjs';

const built = (...parts) => path.join(root, 'dist', ...parts);

/** What the page itself names; the rest is fetched on first use. */
function firstScripts() {
  const page = readFileSync(built('web-user/index.html'), 'utf8');
  return [...page.matchAll(/<script src="([^"]+)"/g)].map(([, file]) => built('web-user', file));
}

function bytecode() {
  const { fileMetadata } = JSON.parse(readFileSync(built('android/metadata.json'), 'utf8'));
  return [built('android', fileMetadata.android.bundle)];
}

const limits = [
  { name: "The script for the browser's first screen", files: firstScripts(), megabytes: 4 },
  { name: 'The Android bytecode', files: bytecode(), megabytes: 10 },
];

for (const { name, files, megabytes } of limits) {
  if (files.length === 0) throw new Error(`${name} was not found`);
  const size = files.reduce((sum, file) => sum + statSync(file).size, 0) / 1e6;
  console.log(`${name}: ${size.toFixed(2)} MB, and it must stay under ${megabytes} MB`);
  if (size >= megabytes) process.exitCode = 1;
}
