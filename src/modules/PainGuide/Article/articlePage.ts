// All that passes between the app and an article. The app sends a style sheet and `measureScript`; the article
// may post `{ fullscreen }` and `{ height }`, and follow links.
import { getWebViewStyleInjection, parseMessage } from '@/core/pageScripts';
import type { ThemeColors } from '@/shared/components';
import { baseAddress, openOutside, staysOnPage } from '../outsidePages';

export function themeScript(colors: ThemeColors): string {
  return getWebViewStyleInjection(`
    body { background: ${colors.defaultBackground}; }
    h1.__painguide_title, h2.__painguide_subtitle, p.__painguide_paragraph, .__painguide_text, li {
      color: ${colors.textPrimary};
    }
    .__painguide_text_secondary { color: ${colors.textSecondary}; }
    a:link { color: ${colors.textLink}; }
    a:visited { color: ${colors.textLinkVisited}; }`);
}

/** Sizes the article's picture, and then posts the size of its body, once. */
export const measureScript = `
  setTimeout(function () {
    var icon = document.querySelector('.__painguide_icon');
    if (icon) icon.style.height = '250px';
  }, 50);
  setTimeout(function () {
    new ResizeObserver(function (entries, observer) {
      observer.disconnect();
      window.ReactNativeWebView.postMessage(JSON.stringify(entries[0].contentRect));
    }).observe(document.body);
  }, 150);`;

type PainGuideContentPageMessage = { readonly fullscreen: boolean } | { readonly height: number };

export function readMessage(text: string): PainGuideContentPageMessage | undefined {
  const message = parseMessage(text);
  if (!message) return undefined;
  if ('fullscreen' in message) return { fullscreen: Boolean(message.fullscreen) };
  const { height } = message;
  return typeof height === 'number' && Number.isFinite(height) && height >= 0 ? { height } : undefined;
}

/** Acts on a link, and tells whether the view may load it. */
export function followLink(address: string, showArticle: (id: number, categoryId?: number) => void): boolean {
  if (!address.startsWith(baseAddress)) {
    openOutside(address);
    return false;
  }
  const path = address.slice(baseAddress.length);
  if (!path.startsWith('guide/content')) return staysOnPage(address);
  const [id, categoryId] = (path.match(/\d+/g) ?? []).map(Number);
  if (id !== undefined) showArticle(id, categoryId);
  return false;
}
