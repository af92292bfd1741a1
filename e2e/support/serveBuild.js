const path = require('node:path');

module.exports = async () => {
  const { serve } = await import('../../scripts/lib/serve.mjs');
  const { ensureChromium } = await import('../../scripts/lib/browser.mjs');
  const server = await serve(path.join(__dirname, '../../dist/web'));
  globalThis.closeBuildServer = server.close;
  process.env.APP_ADDRESS = server.address;
  process.env.CHROMIUM = ensureChromium();
};
