const fs = require('node:fs');
const path = require('node:path');

/** An unchanged file keeps its date, so that no cache is thrown away for nothing. */
module.exports = function writeGenerated(file, text) {
  if (fs.existsSync(file) && fs.readFileSync(file, 'utf8') === text) return;
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(file, text);
};
