/*
 * Runs the check of the server settings in a Node process of its own for each row and compares
 * what it writes to stderr; an empty output means that the settings pass.
 */
import { spawnSync } from 'node:child_process';
import { defaults } from './defaults';

const remote = 'https://api.example.org';

test.each([
  [{}, /^$/],
  [{ BRV_API_SERVER: 'http://127.0.0.1:4711/api' }, /^$/],
  [{ BRV_API_SERVER: remote, BRV_PASSWORD_SALT: 'its own' }, /^$/],
  [{ BRV_API_SERVER: remote }, /Error: BRV_PASSWORD_SALT/],
  [{ BRV_API_SERVER: remote, BRV_PASSWORD_SALT: defaults.BRV_PASSWORD_SALT }, /Error: BRV_PASSWORD_SALT/],
  [{ BRV_API_SERVER: 'http://localhost.example.org', BRV_PASSWORD_SALT: 'its own' }, /Error: BRV_API_SERVER/],
  [{ BRV_PASSWORD_DIGEST: 'crc' }, /Error: BRV_PASSWORD_DIGEST/],
])('a build with %j complains %s', (settings, complaint) => {
  // JSON is also valid JavaScript, so the settings can stand as the argument. The relative path
  // starts from the working directory.
  const check = `require('./scripts/lib/checkServerSettings.cjs')(${JSON.stringify(settings)})`;
  expect(spawnSync(process.execPath, ['-e', check], { encoding: 'utf8' }).stderr).toMatch(complaint);
});
