/*
 * Draws pain and reflections in one graph, with switches for its series. Two scripts go to the
 * chart view: one draws the data at a given size, the other sets which series are visible. A
 * switch changes the flags and with them just the second script.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoRecords } from '@/modules/Records/RecordList/NoRecords';
import { Records } from '@/modules/Records/texts';
import { Content, Icon, useThemeContext } from '@/shared/components';
import { chartCall } from '../Chart/chartScripts';
import { ChartView } from '../Chart/ChartView';
import type { Size } from '../Chart/contract';
import type { SeriesKey } from '../Chart/seriesColors';
import type { ParserResult } from '../model';
import { ResultsCard } from '../ResultsCard';
import { type SeriesFlags, SeriesSwitches } from './SeriesSwitches';

/**
 * The daily highs and lows start hidden and wait for their switches.
 */
const shownAtFirst: SeriesFlags = {
  pathline: true,
  trendline: true,
  dailyhighline: false,
  dailylowline: false,
  'secondary-pathline': true,
  'secondary-trendline': true,
};

/** Pain and reflections day by day, in one graph that zooms. */
export function Timeline({ parserResult }: { readonly parserResult: ParserResult }) {
  const { colors } = useThemeContext();
  const [flags, setFlags] = useState(shownAtFirst);
  const { processedData, daterange, severityAndFunctionGraphConfig: options } = parserResult;
  const { severityChartData: pain, functionChartData: reflections } = processedData;

  // The flags are not among the dependencies, so a pressed switch leaves this function the same.
  const draw = useCallback(
    (size: Size) => chartCall('drawTimelineGraph', pain, daterange, size, options, reflections),
    [pain, daterange, options, reflections],
  );
  // One of the two lists is enough for a graph; the notice needs both to be empty.
  if (pain.length === 0 && reflections.length === 0) return <NoRecords />;

  // Makes a call for every series, not just for the pressed one, so the joined script describes
  // the whole state and also suits a new drawing, whatever was hidden before.
  const toggles = Object.entries(flags).map(([key, isShown]) =>
    chartCall('toggleTimelineChart', key as SeriesKey, isShown),
  );
  return (
    <Content grow>
      <ResultsCard style={styles.card}>
        <View>
          <SeriesSwitches flags={flags} onToggle={(key) => setFlags({ ...flags, [key]: !flags[key] })} />
          <Icon name="gesture-pinch" color={colors.buttonBlue} style={styles.pinch} />
        </View>
        <ChartView
          label={Records.text('records_tab_view_timeline_tab_text')}
          draw={draw}
          adjust={toggles.join('')}
          style={styles.chart}
        />
      </ResultsCard>
    </Content>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1 },
  // Only a very low window has to scroll.
  chart: { flex: 1, minHeight: 180 },
  pinch: { position: 'absolute', right: 0, bottom: 0, transform: [{ rotate: '90deg' }] },
});
