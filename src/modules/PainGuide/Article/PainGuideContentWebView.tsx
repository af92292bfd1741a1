import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { HtmlView } from '@/platform/HtmlView';
import type { HtmlViewHandle } from '@/platform/HtmlViewProps';
import { useThemeContext } from '@/shared/components';
import { baseAddress } from '../outsidePages';
import { followLink, measureScript, readMessage, themeScript } from './articlePage';

interface Props {
  readonly body: string;
  readonly label: string;
  readonly fullscreen: boolean;
  /** The height to take in full screen. */
  readonly contentHeight: number;
  readonly onFullscreenRequest: (fullscreen: boolean) => void;
  readonly onWebViewHeightCalculated: (height: number) => void;
  readonly onChangeItemId: (id: number, categoryId?: number) => void;
}

/** An article at its full height, so that it scrolls with what follows it. */
export function PainGuideContentWebView(props: Props) {
  const { colors } = useThemeContext();
  const page = useRef<HtmlViewHandle>(null);
  const [articleHeight, setArticleHeight] = useState<number>();
  const [loads, setLoads] = useState(0);
  const awaitsHeight = useRef(true);
  const { width } = useWindowDimensions();

  useEffect(() => {
    if (loads > 0) page.current?.run(themeScript(colors));
  }, [loads, colors]);

  // Another width or language breaks the lines anew, and what the view cuts off can't be scrolled to.
  useEffect(() => {
    if (loads === 0) return;
    awaitsHeight.current = !props.fullscreen;
    if (!props.fullscreen) page.current?.run(measureScript);
  }, [loads, width, props.fullscreen]);

  const receive = (text: string) => {
    const message = readMessage(text);
    if (!message) return;
    if ('fullscreen' in message) {
      props.onFullscreenRequest(message.fullscreen);
    } else if (awaitsHeight.current) {
      awaitsHeight.current = false;
      setArticleHeight(message.height);
      props.onWebViewHeightCalculated(message.height);
    }
  };

  // A height leaves out the margins of the article's body.
  const height = props.fullscreen ? props.contentHeight : (articleHeight ?? 300) + 32;
  return (
    <View style={[{ height }, !props.fullscreen && designConstants.isTablet() && styles.onTablet]}>
      <HtmlView
        ref={page}
        html={props.body}
        baseAddress={baseAddress}
        label={props.label}
        onLoad={() => setLoads((count) => count + 1)}
        onMessage={receive}
        onNavigate={(address) => followLink(address, props.onChangeItemId)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ onTablet: { marginVertical: 16 } });
