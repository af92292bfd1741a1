/*
 * Draws a checkbox for each series of the timeline, in two titled groups. The colours come from
 * the table that the page draws with, so the rows also serve as the legend. No state is kept here:
 * the ticks follow the given flags, and a press reports the key of its series to the parent.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Records } from '@/modules/Records/texts';
import { Icon, Text, TouchableNative } from '@/shared/components';
import { seriesColors, type SeriesKey } from '../Chart/seriesColors';

/**
 * Needs a flag for every key of the colour table, so a new series fails the type check until it
 * has one.
 */
export type SeriesFlags = Readonly<Record<SeriesKey, boolean>>;

/**
 * Pairs each series with the key of its label, in the order shown. The literal types let the keys
 * index the flags and colours. A new series needs a row here by hand, as no type demands it.
 */
const columns = [
  {
    title: 'timeline_tab_column_pain_severity',
    rows: [
      ['pathline', 'timeline_tab_pain_intensity_graph'],
      ['trendline', 'timeline_tab_pain_record_trendline'],
      ['dailyhighline', 'timeline_tab_pain_intensity_daily_high'],
      ['dailylowline', 'timeline_tab_pain_intensity_daily_low'],
    ],
  },
  {
    title: 'timeline_tab_column_function',
    rows: [
      ['secondary-pathline', 'timeline_tab_function_graph'],
      ['secondary-trendline', 'timeline_tab_daily_reflection_trendline'],
    ],
  },
] as const;

interface Props {
  readonly flags: SeriesFlags;
  readonly onToggle: (series: SeriesKey) => void;
}

/** The graph's legend; each row shows or hides its series. */
export function SeriesSwitches({ flags, onToggle }: Props) {
  // Larger letters need the width of both columns.
  const flexBasis = 110 * useWindowDimensions().fontScale;
  // At a font scale of 1 the columns need 110 + 8 + 110 = 228 and fit side by side; at 2 they need
  // 448, so on a phone the second wraps below.
  return (
    <View style={styles.columns}>
      {columns.map(({ title, rows }) => (
        <View
          key={title}
          role="group"
          aria-label={Records.text(title)}
          style={[styles.column, { flexBasis }]}
        >
          <Text bold medium>
            {Records.text(title)}
          </Text>
          {rows.map(([key, label]) => (
            <TouchableNative
              key={key}
              role="checkbox"
              aria-checked={flags[key]}
              // The rows touch: a larger touch area would reach into the next one.
              hitSlop={0}
              onPress={() => onToggle(key)}
              innerStyle={styles.row}
            >
              <Icon
                name={flags[key] ? 'checkbox-marked-outline' : 'checkbox-blank-outline'}
                size={20}
                color={seriesColors[key]}
              />
              <Text small gray={!flags[key]} style={styles.label}>
                {Records.text(label)}
              </Text>
            </TouchableNative>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  column: { flexGrow: 1 },
  // Lower than other controls, so that a small phone has room for the graph.
  row: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { flexShrink: 1 },
});
