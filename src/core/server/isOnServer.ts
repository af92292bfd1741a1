import { getConfig } from '../config/getConfig';
import { parseAddress } from '../parseAddress';

/**
 * Whether an address lies on our server, so that the sign-in token may go there. Compares the parts of the
 * address: as plain text, "https://api.example.org" also begins "https://api.example.org.evil.test".
 */
export function isOnServer(address: string, server: string = getConfig('BRV_API_SERVER')): boolean {
  const target = parseAddress(address);
  const base = parseAddress(server);
  if (!target || !base || target.protocol !== base.protocol || target.host !== base.host) return false;
  const basePath = base.pathname.replace(/\/+$/, '');
  return target.pathname === basePath || target.pathname.startsWith(`${basePath}/`);
}

/** Whether the build talks to the server for trying, on this computer. */
export function isLocalServer(server: string = getConfig('BRV_API_SERVER')): boolean {
  return ['localhost', '127.0.0.1', '[::1]'].includes(parseAddress(server)?.hostname ?? '');
}
