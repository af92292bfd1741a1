/*
 * Builds the four cards that contain a drawing: two with a graph of daily scores below a count and
 * an average, and two with a bar. Each hands the chart view a function that turns a size into the
 * script for the page. The score cards give their frame no section, so they have no coverage bar
 * and stay visible without any points. The bar cards pass their section on, and the frame replaces
 * the drawing with a text when it has no items.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { withDecimalMark } from '@/core/numbers';
import { Records } from '@/modules/Records/texts';
import { Text } from '@/shared/components';
import { chartCall } from '../Chart/chartScripts';
import { ChartView } from '../Chart/ChartView';
import type { Points, Size } from '../Chart/contract';
import type { Metric } from '../meaningOfChange';
import type { ParserResult, ParserSection, ProcessedData } from '../model';
import { Indicator } from './Indicator';
import { InsightsSection } from './InsightsSection';

interface ScoreProps {
  readonly parserResult: ParserResult;
}

/**
 * The count and the average are judged by different metrics, so a rise in each can have a
 * different meaning.
 */
export function SeverityCard({ parserResult }: ScoreProps) {
  const data = parserResult.processedData;
  const header = Records.text('insights_tab_pain_intensity_graph_header');
  return (
    <InsightsSection header={header}>
      <View style={styles.figures}>
        <Figure
          label={Records.text('insights_tab_pain_records_text')}
          value={data.painRecords.length}
          change={data.painRecordChange}
          changeOf="entries"
        />
        <Figure
          label={Records.text('insights_tab_pain_records_severity_average_text')}
          value={averageText(data.averageSeverity, data.severityChartData)}
          change={data.averageSeverityChange}
          changeOf="severity"
        />
      </View>
      <ScoreGraph label={header} points={data.severityChartData} parserResult={parserResult} />
    </InsightsSection>
  );
}

/**
 * Built like the severity card, but from the reflections; its average is judged as a reflection
 * score, not as a severity.
 */
export function FunctionCard({ parserResult }: ScoreProps) {
  const data = parserResult.processedData;
  const header = Records.text('insights_tab_function_graph_header');
  return (
    <InsightsSection header={header}>
      <View style={styles.figures}>
        <Figure
          label={Records.text('insights_tab_daily_reflections_text')}
          value={data.dailyReflections.length}
          change={data.dailyReflectionChange}
          changeOf="entries"
        />
        <Figure
          label={Records.text('insights_tab_daily_reflections_severity_average_text')}
          value={averageText(data.averageFunction, data.functionChartData)}
          change={data.averageFunctionChange}
          changeOf="reflection score"
        />
      </View>
      <ScoreGraph label={header} points={data.functionChartData} parserResult={parserResult} />
    </InsightsSection>
  );
}

/** Without any severity or score there is no average, not even 0. */
function averageText(average: number, days: Points): string {
  // The list of days decides, not the number: an average of 0 gives "–" without days, but "0.0"
  // with at least one. 3.46 is shortened to "3.5" before it gets its decimal mark.
  return days.length > 0 ? withDecimalMark(average.toFixed(1)) : '–';
}

interface FigureProps {
  readonly label: string;
  readonly value: string | number;
  /**
   * The difference from the period before, shown without a unit; 0 leaves the indicator out.
   */
  readonly change: number;
  readonly changeOf: Metric;
}

/**
 * The value is nested in the label's text, so both wrap together as one sentence. The space
 * between them comes from the catalogue, as it depends on the language.
 */
function Figure({ label, value, change, changeOf }: FigureProps) {
  return (
    <View style={styles.figure}>
      <Text medium style={styles.label}>
        {label + phrase('space_after_colon')}
        <Text medium bold>
          {value}
        </Text>
      </Text>
      <Indicator of={changeOf} value={change} />
    </View>
  );
}

function ScoreGraph({
  label,
  points,
  parserResult,
}: ScoreProps & { readonly label: string; readonly points: Points }) {
  // Both score cards take the same range and options from the result; just the points differ.
  const { daterange, severityAndFunctionGraphConfig: options } = parserResult;
  // Keeps the same function until the points, range or options change, so a render for another
  // reason, such as a new language, doesn't hand the chart a new one.
  const draw = useCallback(
    (size: Size) => chartCall('drawSeverityGraph', points, daterange, size, options),
    [points, daterange, options],
  );
  return <ChartView label={label} draw={draw} style={styles.chart} />;
}

/**
 * The section serves the frame with its coverage and empty state; the counts for the drawing come
 * from the processed data.
 */
interface BarProps {
  readonly data: ParserSection;
  readonly processedData: ProcessedData;
}

/**
 * The script gets the counts of the durations, not the section's items, though it is the items
 * that decide whether the bar is shown.
 */
export function DurationCard({ data, processedData }: BarProps) {
  const header = Records.text('insights_tab_pain_duration_header');
  const draw = (size: Size) => chartCall('drawPainDurationBar', processedData.painDurations, size);
  return (
    <InsightsSection header={header} data={data}>
      <ChartView label={header} draw={draw} style={styles.chart} />
    </InsightsSection>
  );
}

/**
 * Splits its input like the duration card, with the counts of the pain types for the drawing.
 */
export function PainTypesCard({ data, processedData }: BarProps) {
  const header = Records.text('insights_tab_pain_type_header');
  const draw = (size: Size) => chartCall('drawPainTypeBar', processedData.painTypes, size);
  return (
    <InsightsSection header={header} data={data}>
      <ChartView label={header} draw={draw} style={styles.chart} />
    </InsightsSection>
  );
}

/**
 * On a narrow card the second figure wraps below the first, 4 apart. The charts have a fixed
 * height, since the scrolling list gives them none to fill.
 */
const styles = StyleSheet.create({
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 16,
    rowGap: 4,
  },
  figure: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1 },
  chart: { height: 280, marginTop: 10 },
});
