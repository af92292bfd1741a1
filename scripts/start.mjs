// Opens the app in the browser as a user gets it. With --dev it is the developer build, which shows changes to
// the code at once. The local server runs beside it, unless BRV_API_SERVER names another.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { startLocalServer } from './lib/localServer.mjs';
import { developerBuild, ensurePackages, start } from './lib/run.mjs';

const forDeveloper = process.argv.includes('--dev');
if (forDeveloper) Object.assign(process.env, { ...developerBuild, ...process.env });

ensurePackages();
const usualPort = Number(process.env.PORT) || 8081;
const port = await firstFreePort(usualPort);
const address = `http://localhost:${port}`;
const hasOwnServer = !process.env.BRV_API_SERVER;
if (hasOwnServer) {
  const localServer = await startLocalServer({
    port: await firstFreePort(8080, port),
    appOrigins: [address, `http://127.0.0.1:${port}`],
    folder: '.local-server',
  }).catch(({ message }) => {
    console.error(message);
    process.exit(1);
  });
  process.env.BRV_API_SERVER = localServer.address;
}
const server = start(
  'expo',
  ['start', '--port', String(port), '--localhost', ...(forDeveloper ? [] : ['--no-dev'])],
  {
    stdio: ['ignore', 'ignore', 'inherit'],
  },
);
server.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => server.kill(signal));

console.log('Preparing the app. The first time takes a minute …');
await answered(address);
console.log(`\n  Brelvio runs at ${address}\n`);
if (port !== usualPort)
  console.log(`  Port ${usualPort} is taken. A diary written there doesn't show at this address.`);
if (hasOwnServer) {
  console.log(`  Its local server runs at ${process.env.BRV_API_SERVER}`);
  console.log('  and keeps its data in .local-server. Its mails appear here.');
}
console.log('  Ctrl+C ends it.');
openBrowser(address);

async function firstFreePort(wanted, reserved) {
  let port = wanted;
  // On a Mac and on Windows a port can pass for free as a whole while somebody listens at this address.
  while (port === reserved || !(await isFree(port)) || !(await isFree(port, '127.0.0.1'))) port++;
  return port;
}

function isFree(port, host) {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, host, () => probe.close(() => resolve(true)));
  });
}

/** Waits for the page and for its script, so that the browser doesn't open on a white page. */
async function answered(url) {
  for (;;) {
    try {
      const page = await (await fetch(url)).text();
      const script = /<script src="([^"]+)"/.exec(page)?.[1];
      if (script) {
        await (await fetch(new URL(script, url))).text();
        return;
      }
    } catch {
      // Nobody listens there yet, and each system has its own word for that. Should Expo end, so does this.
    }
    await new Promise((resolve) => setTimeout(resolve, 300));
  }
}

function openBrowser(url) {
  const [command, ...args] =
    process.platform === 'darwin'
      ? ['open']
      : process.platform === 'win32'
        ? ['cmd', '/c', 'start']
        : ['xdg-open'];
  // A headless machine has none of these commands; the printed address is enough there.
  spawn(command, [...args, url], { stdio: 'ignore', detached: true })
    .on('error', () => undefined)
    .unref();
}
