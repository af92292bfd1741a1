// Writes the modules that are not kept in git. It runs after installing and before every bundle and check.
const buildPages = require('./buildPages.cjs');
const writeBuildValues = require('./writeBuildValues.cjs');

module.exports = function generate() {
  writeBuildValues();
  buildPages();
};

if (require.main === module) module.exports();
