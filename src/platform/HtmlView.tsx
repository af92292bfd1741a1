import { useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { DEFAULT_BASE_ADDRESS, type HtmlViewProps } from './HtmlViewProps';

// The library hands every address outside this list to the system without asking.
const everyOrigin = ['*'];

/** Android doesn't ask the app about a form that posts, so no page may send one. */
const noForms = "form-action 'none'";
const neitherFormsNorFrames = `${noForms}; frame-src 'none'; object-src 'none'`;

/** After the policy the page's own doctype comes too late, and without one a page is laid out in quirks mode. */
function withPolicy(policy: string, html: string): string {
  return `<!doctype html><meta http-equiv="Content-Security-Policy" content="${policy}">${html}`;
}

/** Shows an HTML text and talks to its scripts. */
export function HtmlView(props: HtmlViewProps) {
  const { ref, html, baseAddress = DEFAULT_BASE_ADDRESS, fixedLayout, onMessage, onNavigate } = props;
  const view = useRef<WebView>(null);
  const [restarts, setRestarts] = useState(0);
  const refused = useRef<string>(undefined);
  const allowedSites = useRef(new Set<string | undefined>());
  const loaded = useRef<object>(undefined);
  const [displaced, setDisplaced] = useState<string>();
  const policy = html === displaced ? neitherFormsNorFrames : noForms;
  const source = useMemo(
    () => ({ html: withPolicy(policy, html), baseUrl: baseAddress }),
    [policy, html, baseAddress],
  );
  const origin = originOf(baseAddress);

  useImperativeHandle(ref, () => ({
    // Android lets a navigation pass when the app is slow to refuse it, so the script checks where it is.
    run: (script) =>
      view.current?.injectJavaScript(`if (self.origin === ${JSON.stringify(origin)}) {\n${script}\n}true;`),
  }));

  // Every frame can post. Android names the sender's origin; old web views name the view's blank address.
  const receive = ({ nativeEvent: { url, data } }: WebViewMessageEvent) => {
    if (originOf(url) === origin || url === 'about:blank') onMessage?.(data);
  };
  const restart = () => {
    refused.current = loaded.current = undefined;
    setRestarts((count) => count + 1);
  };
  const mayLoad = (url: string) => {
    const isAllowed = onNavigate?.(url) ?? false;
    refused.current = isAllowed ? undefined : url;
    if (isAllowed) allowedSites.current.add(originOf(url));
    return isAllowed;
  };
  /** Brings the page back when another site has taken its place. */
  const checkPlace = (url: string) => {
    // Android goes on when a refusal takes it too long.
    if (url === refused.current) return restart();
    const site = originOf(url);
    if (!site || site === origin || allowedSites.current.has(site)) return;
    // A site in a frame has posted a form. It could do so again and again, so the page comes back without frames.
    setDisplaced(html);
    restart();
  };
  const finishLoad = (url: string) => {
    // Android also reports a jump within the page as a finished load.
    if (loaded.current === source && url.includes('#')) return;
    loaded.current = source;
    props.onLoad?.();
  };
  return (
    <WebView
      key={restarts}
      ref={view}
      source={source}
      accessibilityLabel={props.label}
      style={styles.view}
      originWhitelist={everyOrigin}
      overScrollMode="never"
      allowsFullscreenVideo
      setBuiltInZoomControls={!fixedLayout}
      scalesPageToFit={!fixedLayout}
      textZoom={fixedLayout ? 100 : undefined}
      webviewDebuggingEnabled={props.debuggable}
      onLoadStart={({ nativeEvent }) => checkPlace(nativeEvent.url)}
      onLoadEnd={({ nativeEvent }) => finishLoad(nativeEvent.url)}
      onMessage={receive}
      onShouldStartLoadWithRequest={({ url }) => mayLoad(url)}
      onOpenWindow={({ nativeEvent }) => onNavigate?.(nativeEvent.targetUrl)}
      // A view whose process Android has ended stays blank for good.
      onRenderProcessGone={restart}
    />
  );
}

function originOf(address: string): string | undefined {
  return /^https?:\/\/[^/?#]+/.exec(address)?.[0];
}

const styles = StyleSheet.create({
  // Android crashes on a web view that is entirely opaque or has no height while a screen slides in.
  view: { opacity: 0.99, minHeight: 1, backgroundColor: 'transparent' },
});
