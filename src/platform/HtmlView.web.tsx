import { useEffectEvent, useImperativeHandle, useLayoutEffect, useMemo, useRef } from 'react';
import { DEFAULT_BASE_ADDRESS, type HtmlViewProps } from './HtmlViewProps';

/**
 * Runs in the frame before the page's own scripts. App and page talk through a channel that ends with the
 * page, so whatever the frame shows later neither gets scripts nor can post. The key tells the page from those.
 */
const bridge = (key: string) => `(() => {
  const { port1: app, port2 } = new MessageChannel();
  parent.postMessage('${key}', '*', [port2]);
  app.onmessage = ({ data }) => (0, eval)(data);
  window.ReactNativeWebView = { postMessage: (text) => app.postMessage({ message: String(text) }) };
  addEventListener('load', () => app.postMessage({ loaded: true }));
  addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href]');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    const target = link.getAttribute('href');
    if (target.startsWith('#')) document.getElementById(target.slice(1))?.scrollIntoView();
    else app.postMessage({ link: link.href });
  });
})()`;

function withBridge(html: string, baseAddress: string) {
  const key = crypto.getRandomValues(new Uint32Array(4)).join('-');
  const base = new URL(baseAddress).href.replaceAll('&', '&amp;');
  // The parser moves both elements into the page's own head.
  return { key, text: `<!doctype html><base href="${base}"><script>${bridge(key)}</script>${html}` };
}

export function HtmlView(props: HtmlViewProps) {
  const { ref, html, baseAddress = DEFAULT_BASE_ADDRESS } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const channel = useRef<MessagePort>(undefined);
  const { key, text } = useMemo(() => withBridge(html, baseAddress), [html, baseAddress]);

  const run = (script: string) => channel.current?.postMessage(script);
  useImperativeHandle(ref, () => ({ run }));

  const receive = useEffectEvent(({ data }: MessageEvent<Record<string, unknown> | null>) => {
    if (data?.loaded) props.onLoad?.();
    if (typeof data?.message === 'string') props.onMessage?.(data.message);
    if (typeof data?.link === 'string' && props.onNavigate?.(data.link)) {
      run(`location.assign(${JSON.stringify(data.link)})`);
    }
  });

  useLayoutEffect(() => {
    const connect = ({ source, data, ports: [port] }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || data !== key || !port) return;
      channel.current = port;
      port.onmessage = (event) => receive(event);
    };
    window.addEventListener('message', connect);
    return () => {
      window.removeEventListener('message', connect);
      channel.current?.close();
      channel.current = undefined;
    };
  }, [key]);

  return (
    <iframe
      key={key}
      ref={frame}
      title={props.label}
      srcDoc={text}
      // Without `allow-same-origin` the page has no way to the app's storage.
      sandbox="allow-scripts"
      allow="fullscreen *"
      // In the dark theme browsers would paint the frame white until its page has colours of its own.
      style={{ flex: 1, width: '100%', minHeight: 0, border: 0, colorScheme: 'light' }}
    />
  );
}
