import type { Ref } from 'react';

/** Where a page lives that names no address of its own. Nothing can be loaded from there. */
export const DEFAULT_BASE_ADDRESS = 'https://page.brelvio.invalid/';

export interface HtmlViewHandle {
  /** Runs a script in the page. Before `onLoad`, and after the view has left the page, it is dropped. */
  run(script: string): void;
}

/** The view fills its parent. Its page can reach nothing of the app but `onMessage` and `onNavigate`. */
export interface HtmlViewProps {
  readonly ref?: Ref<HtmlViewHandle>;
  readonly html: string;
  /** The web address that the page's relative links start from. */
  readonly baseAddress?: string;
  /** What a screen reader calls the page. */
  readonly label: string;
  /** For a page that lays itself out to the pixel: it doesn't zoom or follow the phone's text size. */
  readonly fixedLayout?: boolean;
  /** Lets a developer inspect the page on the phone. */
  readonly debuggable?: boolean;
  /** The page is ready for scripts. It comes again when the page had to be loaded anew. */
  readonly onLoad?: () => void;
  /** A text that the page itself, not a frame in it, gave to `window.ReactNativeWebView.postMessage`. */
  readonly onMessage?: (text: string) => void;
  /**
   * Whether the view may go to an address; without it the view goes nowhere. The phone asks for frames within
   * the page too, the browser only for pressed links.
   */
  readonly onNavigate?: (address: string) => boolean;
}
