import { useState } from 'react';
import { WebView } from 'react-native-webview';
import type { WebPageProps } from './WebPageProps';

/** A page of a web site, which may lead to other pages. */
export function WebPage({ address, loading }: WebPageProps) {
  const [restarts, setRestarts] = useState(0);
  // Android crashes on a web view that is entirely opaque or has no height while a screen slides in.
  const style = { opacity: 0.99, minHeight: 1 };
  return (
    <WebView
      key={restarts}
      source={{ uri: address }}
      style={style}
      startInLoadingState
      renderLoading={() => loading}
      // A view whose process Android has ended stays blank for good.
      onRenderProcessGone={() => setRestarts((count) => count + 1)}
    />
  );
}
