import type { BrowserContext } from 'playwright-core';
import { Network } from '../../src/testing/server/Network';
import { TestServer } from '../../src/testing/server/TestServer';

/** The local server of this test file. It needs no port: every device's requests are handed to it. */
export const server = new TestServer({
  appOrigins: [process.env.APP_ADDRESS, process.env.USER_APP_ADDRESS].flatMap((origin) => origin ?? []),
});

const networks = new WeakMap<BrowserContext, Network>();

/** For faults that hit one device only. */
export function networkOf(device: BrowserContext): Network {
  const network = networks.get(device) ?? new Network(server.network.fetch);
  networks.set(device, network);
  return network;
}

export async function connect(device: BrowserContext): Promise<void> {
  await device.route(`${server.address}/**`, async (route, request) => {
    const init = { method: request.method(), headers: request.headers(), body: request.postData() };
    const answer = await networkOf(device)
      .fetch(request.url(), init)
      .catch(() => undefined);
    if (!answer) return route.abort('internetdisconnected');
    const body = Buffer.from(await answer.arrayBuffer());
    return route.fulfill({ status: answer.status, headers: Object.fromEntries(answer.headers), body });
  });
}
