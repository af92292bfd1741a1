// Articles and modules are written by others. What they say and where they lead is checked here.
import { designConstants } from '@/core/designConstants';
import { parseAddress } from '@/core/parseAddress';
import { openLink } from '@/platform/links';
import { isObject } from './model';

export const baseAddress = designConstants.localAssetsWebViewPath;

/** The object in a page's message; undefined for anything else. */
export function parseMessage(text: string) {
  try {
    const message: unknown = JSON.parse(text);
    return isObject(message) ? message : undefined;
  } catch {
    return undefined;
  }
}

const harmlessProtocols = new Set(['http:', 'https:', 'mailto:', 'tel:']);

/** Hands an address to the system, unless it is one like "intent:" or "file:", by which a script could start apps. */
export function openOutside(address: string): void {
  const target = parseAddress(address);
  if (!target || !harmlessProtocols.has(target.protocol)) return;
  // A script can ask for this without a press, so the user isn't told when no app takes the address.
  void Promise.allSettled([openLink(target.href)]);
}
