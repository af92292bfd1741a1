import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { callInPage, getWebViewColorSchemeInjection } from '@/core/pageScripts';
import { HtmlView } from '@/platform/HtmlView';
import type { HtmlViewHandle } from '@/platform/HtmlViewProps';
import { useKeyboardOverlap, useThemeContext } from '@/shared/components';
import { LoadingView } from '../LoadingView';
import type { ProgramProgressRecord } from '../model';
import { baseAddress } from '../outsidePages';
import { PainGuide } from '../texts';
import { followLink, type PainGuideProgramPageMessage, readMessage } from './programPage';

interface Props {
  readonly body: string;
  /** Handed to the page after each load; in between the page keeps its own. */
  readonly progress: ProgramProgressRecord;
  readonly onMessage: (message: PainGuideProgramPageMessage) => void;
}

/** How long a page's own scripts get to start, in milliseconds. */
const START_TIME = 100;

/** `HtmlView` runs scripts in the module's own page alone and hears no other, so a video's page gets no answers. */
export function PainGuideProgramWebView({ body, progress, onMessage }: Props) {
  const { colorTheme } = useThemeContext();
  const { overlap, ...area } = useKeyboardOverlap();
  const page = useRef<HtmlViewHandle>(null);
  const [loads, setLoads] = useState(0);

  const handOver = useEffectEvent(() => page.current?.run(callInPage('loadData', progress)));
  useEffect(() => {
    if (loads === 0) return;
    const timer = setTimeout(() => handOver(), START_TIME);
    return () => clearTimeout(timer);
  }, [loads]);

  useEffect(() => {
    if (loads > 0) page.current?.run(getWebViewColorSchemeInjection(colorTheme));
  }, [loads, colorTheme]);

  const receive = (text: string) => {
    const message = readMessage(text);
    if (message) onMessage(message);
  };
  return (
    <View {...area} style={[styles.area, { paddingBottom: overlap }]}>
      <HtmlView
        ref={page}
        html={body}
        baseAddress={baseAddress}
        label={PainGuide.text('pain_guide_program_title')}
        onLoad={() => setLoads((count) => count + 1)}
        onMessage={receive}
        onNavigate={followLink}
      />
      <LoadingView visible={loads === 0} linger={2 * START_TIME} />
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
