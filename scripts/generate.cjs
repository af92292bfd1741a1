// Writes the modules that are not kept in git. Each folder of `pages` becomes one that holds an HTML text: its
// `index.ts` with all that this imports, style sheets included. A page needs no file and no network, and is
// allowed none. It runs after installing and before every bundle and check.
const { createHash } = require('node:crypto');
const fs = require('node:fs');
const path = require('node:path');
const { buildSync } = require('esbuild');
const writeGenerated = require('./lib/writeGenerated.cjs');

const root = path.join(__dirname, '..');

function htmlOf(name) {
  const { outputFiles } = buildSync({
    entryPoints: [path.join(root, 'pages', name, 'index.ts')],
    outdir: name,
    write: false,
    bundle: true,
    minify: true,
    // A phone's web view can be years older than the app: Android 10 came with Chrome 74.
    target: 'chrome71',
    // They would bring letters outside ASCII, which double the size of the text in the phone's bundle.
    legalComments: 'none',
    define: { 'process.env.NODE_ENV': '"production"' },
  });
  const [script, css] = ['.js', '.css'].map(
    (ending) => outputFiles.find((file) => file.path.endsWith(ending))?.text ?? '',
  );
  const hash = createHash('sha256').update(script).digest('base64');
  // In the browser the app's scripts reach the page through `eval`.
  const policy = `default-src 'none'; script-src 'sha256-${hash}' 'unsafe-eval'; style-src 'unsafe-inline'; img-src data:; form-action 'none'`;
  return `<!doctype html><html><head><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${css}</style></head><body><script>${script}</script></body></html>`;
}

module.exports = function generate() {
  for (const folder of fs.readdirSync(path.join(root, 'pages'), { withFileTypes: true })) {
    if (!folder.isDirectory()) continue;
    const file = path.join(root, 'src/platform/pages', `${folder.name}.generated.ts`);
    writeGenerated(file, `export const html: string = ${JSON.stringify(htmlOf(folder.name))};\n`);
  }
};

if (require.main === module) module.exports();
