// Articles and modules are written by others. Where they lead is checked here.
import { designConstants } from '@/core/designConstants';
import { parseAddress } from '@/core/parseAddress';
import { openLink } from '@/platform/links';

export const baseAddress = designConstants.localAssetsWebViewPath;

/** Nothing else lies under the base address, so another link there would put an error in the page's place. */
export const staysOnPage = (address: string) => address.startsWith(`${baseAddress}#`);

const harmlessProtocols = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** Hands an address to the system, unless it is one like "intent:" or "file:", by which a script could start apps. */
export function openOutside(address: string): void {
  const target = parseAddress(address);
  if (!target || !harmlessProtocols.has(target.protocol)) return;
  // A script can ask for this without a press, so the user isn't told when no app takes the address.
  void Promise.allSettled([openLink(target.href)]);
}
