const { transformSync } = require('esbuild');

// Only strips types: functions handed to the browser must not call helpers that live on this side.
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
