import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { getOverlays } from '@/modules/Records/overlays';
import { NoRecords } from '@/modules/Records/RecordList/NoRecords';
import { Records } from '@/modules/Records/texts';
import { Content, TextButton } from '@/shared/components';
import { chartCall } from '../Chart/chartScripts';
import { ChartView } from '../Chart/ChartView';
import type { CalendarMonth, ParserResult } from '../model';
import { ResultsCard } from '../ResultsCard';
import { calendarLegend } from './calendarLegend';
import { MonthRow } from './MonthRow';

interface Props {
  readonly parserResult: ParserResult;
  /** Gets the midnight that begins the day. */
  readonly onDayClicked: (day: Date) => void;
}

/** One month at a time, with each day's pain, reflection and overlays. It ignores the date range. */
export function Calendar({ parserResult, onDayClicked }: Props) {
  const { calendarsData } = parserResult.processedData;
  const overlays = useAppSelector(getOverlays);
  const fields = useAppSelector((state) => state.fields);
  const window = useWindowDimensions();
  const [picked, setPicked] = useState<CalendarMonth>();
  const [isDrawn, setDrawn] = useState(false);

  const months = useMemo(() => [...calendarsData].sort(byDate), [calendarsData]);
  // The month stays when a new result comes: pressing a day or changing the overlays brings one.
  const shown = months.find((month) => picked && byDate(month, picked) === 0) ?? months.at(-1);
  if (!shown) return <NoRecords />;

  const legend = calendarLegend(overlays, fields);
  const isHorizontal = window.width > window.height;
  return (
    <Content>
      <ResultsCard style={styles.card}>
        <View style={isHorizontal && styles.overMonth}>
          <MonthRow months={months} shown={shown} onShow={setPicked} />
        </View>
        <ChartView
          label={Records.text('records_tab_view_calendar_tab_text')}
          draw={({ width }) => chartCall('drawCalendars', shown, width, legend, isHorizontal)}
          onDrawn={() => setDrawn(true)}
          onDayPress={onDayClicked}
        />
        {/* The month is higher than its spinner: a day would slide under the thumb that aims at the button. */}
        {isDrawn && (
          <TextButton
            text={Records.text('calendar_tab_select_overlays_button')}
            onPress={() => rootNavigation.navigate('common', { screen: 'reportOverlays' })}
            style={styles.button}
          />
        )}
      </ResultsCard>
    </Content>
  );
}

function byDate(one: CalendarMonth, other: CalendarMonth): number {
  return one.year - other.year || one.month - other.month;
}

const styles = StyleSheet.create({
  // Seven days share the width, and on a small phone each pixel helps their numbers.
  card: { paddingHorizontal: designConstants.paddings.edgePadding / 2 },
  overMonth: { width: '40%', minWidth: 280 },
  button: { alignSelf: 'flex-end' },
});
