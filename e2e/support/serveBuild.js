const path = require('node:path');

module.exports = async () => {
  const { serve } = await import('../../scripts/lib/serve.mjs');
  const { ensureChromium } = await import('../../scripts/lib/browser.mjs');
  const server = await serve(path.join(__dirname, '../../dist/web'));
  const userServer = await serve(path.join(__dirname, '../../dist/web-user'));
  globalThis.closeBuildServer = () => [server, userServer].forEach(({ close }) => close());
  process.env.USER_APP_ADDRESS = userServer.address;
  process.env.APP_ADDRESS = server.address;
  process.env.CHROMIUM = ensureChromium();
};
