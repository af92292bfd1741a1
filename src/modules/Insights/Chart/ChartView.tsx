import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { usePage } from '@/core/usePage';
import { HtmlView } from '@/platform/HtmlView';
import type { HtmlViewHandle } from '@/platform/HtmlViewProps';
import { Spinner, useThemeContext } from '@/shared/components';
import { languageScript, readChartMessage, themeScript } from './chartScripts';
import type { Size } from './contract';

interface Props {
  /** What a screen reader calls the chart. */
  readonly label: string;
  /** Gives the `chartCall` that draws into the view's size. Memoize it where the data can be large. */
  readonly draw: (size: Size) => string;
  /** A script that follows each drawing, and runs alone when only it changes. */
  readonly adjust?: string;
  /** Without a height of its own (`height`, `flex` or `aspectRatio`) the view is as high as its drawing. */
  readonly style?: StyleProp<ViewStyle>;
  /** Comes after each drawing, together with the view's new height. */
  readonly onDrawn?: () => void;
  readonly onDayPress?: (day: Date) => void;
}

const HEIGHT_WHILE_LOADING = 200;

/** One chart: it loads the chart page, gives it theme and language, and keeps the drawing up to date. */
export function ChartView({ label, draw, adjust = '', style, onDrawn, onDayPress }: Props) {
  const html = usePage('chart');
  const page = useRef<HtmlViewHandle>(null);
  const { colors } = useThemeContext();
  const isFocused = useIsFocused();
  const [loads, setLoads] = useState(0);
  const [size, setSize] = useState<Size>();
  const [drawnHeight, setDrawnHeight] = useState<number>();

  const drawing = useMemo(() => (size && isFocused ? draw(size) : undefined), [draw, size, isFocused]);
  const language = languageScript();
  const sent = useRef({ loads: 0, language: '', drawing: '' });

  useEffect(() => {
    if (loads > 0) page.current?.run(themeScript(colors));
  }, [loads, colors]);

  useEffect(() => {
    if (loads === 0 || drawing === undefined) return;
    const last = sent.current;
    // Drawing the same again would lose the zoom.
    const isShown = last.loads === loads && last.language === language && last.drawing === drawing;
    sent.current = { loads, language, drawing };
    const script = isShown ? adjust : language + drawing + adjust;
    if (script) page.current?.run(script);
  }, [loads, language, drawing, adjust]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A screen that another one covers has no size in the browser.
    if (layout.width > 0) setSize({ width: Math.floor(layout.width), height: Math.floor(layout.height) });
  };
  const receive = (text: string) => {
    const { height, day } = readChartMessage(text);
    if (height !== undefined) {
      setDrawnHeight(height);
      onDrawn?.();
    }
    if (day) onDayPress?.(day);
  };

  const { height, flex, aspectRatio } = StyleSheet.flatten(style) ?? {};
  const hasOwnHeight = (height ?? flex ?? aspectRatio) !== undefined;
  const isDrawn = drawnHeight !== undefined;
  return (
    <View
      style={[styles.view, style, !hasOwnHeight && { height: drawnHeight ?? HEIGHT_WHILE_LOADING }]}
      onLayout={measure}
    >
      {html !== undefined && (
        <HtmlView
          ref={page}
          html={html}
          label={label}
          fixedLayout
          onLoad={() => setLoads((count) => count + 1)}
          onMessage={receive}
        />
      )}
      {!isDrawn && <Spinner style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ view: { alignSelf: 'stretch' } });
