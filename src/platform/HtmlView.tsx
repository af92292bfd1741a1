import { useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { DEFAULT_BASE_ADDRESS, type HtmlViewProps } from './HtmlViewProps';

// The library hands every address outside this list to the system without asking.
const everyOrigin = ['*'];

/** Shows an HTML text and talks to its scripts. */
export function HtmlView(props: HtmlViewProps) {
  const { ref, html, baseAddress = DEFAULT_BASE_ADDRESS, fixedLayout, onMessage, onNavigate } = props;
  const view = useRef<WebView>(null);
  const [restarts, setRestarts] = useState(0);
  const refused = useRef<string>(undefined);
  const loaded = useRef<object>(undefined);
  const source = useMemo(() => ({ html, baseUrl: baseAddress }), [html, baseAddress]);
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
    return isAllowed;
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
      // Where a refusal came too late, the page comes back in place of the other site.
      onLoadStart={({ nativeEvent }) => nativeEvent.url === refused.current && restart()}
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
