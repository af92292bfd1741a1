// All that passes between the app and a module. The app calls `window.loadData(record)` and names the colour
// scheme; the module may post the messages below, and follow links.
import { getConfig } from '@/core/config/getConfig';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { parseMessage } from '@/core/pageScripts';
import { parseAddress } from '@/core/parseAddress';
import { isObject } from '@/core/persistence/shape';
import type { ProgramProgressRecord } from '../model';
import { baseAddress, openOutside, staysOnPage } from '../outsidePages';
import { toRecord } from './progress';

export type PainGuideProgramPageMessage =
  | { readonly action: 'PROGRESS_UPDATE'; readonly record: ProgramProgressRecord }
  | { readonly action: 'PREV_MODULE'; readonly backcount: number }
  | { readonly action: 'NEXT_MODULE' | 'SHOW_INTRODUCTION' };

export function readMessage(text: string): PainGuideProgramPageMessage | undefined {
  const message = parseMessage(text);
  if (!message) return undefined;
  const { action, payload } = message;
  switch (action) {
    case undefined:
      return { action: 'PROGRESS_UPDATE', record: toRecord(message) };
    case 'PROGRESS_UPDATE':
      return isObject(payload) ? { action, record: toRecord(payload) } : undefined;
    case 'PREV_MODULE': {
      const count = (isObject(payload) && payload.backcount) || 1;
      const isReadable = typeof count === 'number' || typeof count === 'string';
      return isReadable ? { action, backcount: Number.parseInt(String(count), 10) } : undefined;
    }
    case 'NEXT_MODULE':
    case 'SHOW_INTRODUCTION':
      return { action };
    default:
      return undefined;
  }
}

/** By the host, since any address can have "youtube" somewhere in it. */
function isVideo(address: string): boolean {
  const target = parseAddress(address);
  return (
    target !== null &&
    /^https?:$/.test(target.protocol) &&
    /(^|\.)youtube(-nocookie)?\.com$/.test(target.hostname)
  );
}

/** Acts on a link, and tells whether the view may load it. */
export function followLink(address: string): boolean {
  if (isVideo(address)) return true;
  if (address.startsWith(baseAddress)) return staysOnPage(address);
  if (address === getConfig('BRV_LINK_PRIVACY_FRAME'))
    rootNavigation.navigate('anytime', { screen: 'privacyPolicy' });
  else openOutside(address);
  return false;
}
