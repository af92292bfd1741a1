/**
 * Checks the server settings of a build and throws at the first one that doesn't hold. The digest
 * is checked even when no server is set; the other rules concern the server and its salt.
 */
const { readFileSync } = require('node:fs');
const path = require('node:path');

const loopback = new Set(['localhost', '127.0.0.1', '[::1]']);
const digests = ['sha256', 'sha512', 'sha1', 'md5'];

function isDefaultSalt(salt) {
  const defaults = readFileSync(path.join(__dirname, '../../src/core/config/defaults.ts'), 'utf8');
  // Searches the source text, so it depends on how the defaults file writes this line, quotes
  // included.
  return defaults.includes(`BRV_PASSWORD_SALT: '${salt}'`);
}

/** Stops a build that would send passwords in the clear, or salted with a text that anyone can read here. */
module.exports = function checkServerSettings(environment) {
  const { BRV_API_SERVER: server, BRV_PASSWORD_SALT: salt, BRV_PASSWORD_DIGEST: digest } = environment;
  if (digest !== undefined && !digests.includes(digest)) {
    throw new Error(`BRV_PASSWORD_DIGEST must be one of ${digests.join(', ')}`);
  }
  if (server === undefined) return;
  if (!URL.canParse(server)) throw new Error('BRV_API_SERVER must be an address');
  const { hostname, protocol } = new URL(server);
  // A server on this computer needs neither HTTPS nor a salt of its own.
  if (loopback.has(hostname)) return;
  if (protocol !== 'https:')
    throw new Error('BRV_API_SERVER must begin with https://, unless it is this computer');
  if (!salt || isDefaultSalt(salt))
    throw new Error("BRV_PASSWORD_SALT must be set to that server's own salt");
};
