// Builds the app for the browser: the developer build, or with --user the one that a user gets.
import { developerBuild, run } from './lib/run.mjs';

const forUser = process.argv.includes('--user');
const folder = forUser ? 'dist/web-user' : 'dist/web';
run('expo', ['export', '--platform', 'web', '--output-dir', folder], { env: forUser ? {} : developerBuild });
