// Compiles a module so that each of its imports loads on first use.
module.exports = require('babel-jest').createTransformer({
  configFile: false,
  presets: [['babel-preset-expo', { lazyImports: () => true }]],
});
