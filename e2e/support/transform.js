const { transformSync } = require('esbuild');

// Only strips types: functions passed to the browser can't call helpers that exist only in Node.
module.exports = {
  process: (source, file) =>
    transformSync(source, {
      loader: 'ts',
      format: 'cjs',
      target: 'node20',
      sourcefile: file,
      sourcemap: 'inline',
    }),
};
