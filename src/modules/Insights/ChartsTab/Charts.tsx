/*
 * Lets the user pick one list and draws how often each of its values was chosen. The chosen id
 * selects a section of the parsed result, and that section feeds the picker's title, the coverage
 * bar with its explanation, and the script that draws the chart. A section without items gets an
 * empty bar and a note in place of the chart. Choosing another list or starting to scroll closes
 * the explanation.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Records } from '@/modules/Records/texts';
import { Content, Select, Text } from '@/shared/components';
import { chartCall } from '../Chart/chartScripts';
import { ChartView } from '../Chart/ChartView';
import { Coverage } from '../Coverage';
import type { ParsedDate, ParserResult, SectionId } from '../model';
import { RepresentativeBar } from '../RepresentativeBar';
import { ResultsCard } from '../ResultsCard';

interface Props {
  /** With the values' names as they are to be shown. */
  readonly parserResult: ParserResult;
  /**
   * Its mode tells the chart whether the figures cover all time.
   */
  readonly date: ParsedDate;
}

/** How often each value of one list was chosen, and how bad the pain was then. */
export function Charts({ parserResult: { processedData }, date }: Props) {
  const [chosenId, setChosenId] = useState<SectionId>('location');
  const [isExplained, setExplained] = useState(false);
  // Duration and type are drawn as bars by cards of their own, so the picker doesn't offer them.
  const sections = processedData.sections.filter(({ id }) => id !== 'pain_duration' && id !== 'pain_type');
  // Without a section of the chosen id the tab renders nothing, the picker included.
  const section = sections.find(({ id }) => id === chosenId);
  if (!section) return null;

  const { value: title = '', items, representative_bar: bar } = section;
  // Tells two empty states apart: 3 pain records and 0 reflections give 3 > 0, so the note speaks
  // of this section; 0 and 0 give the note for an empty period.
  const hasRecords = processedData.painRecords.length + processedData.dailyReflections.length > 0;
  // The order of the values has to match the places in the text: percent, denominator, title.
  const explanation = Records.formatString(
    Records.text('charts_tab_tool_tip'),
    bar.percent,
    bar.denominator,
    title,
  );
  // An open explanation would otherwise stay open and switch to the new list's figures.
  const choose = (id: SectionId) => {
    setChosenId(id);
    setExplained(false);
  };
  return (
    <Content onScrollBeginDrag={() => setExplained(false)}>
      <ResultsCard>
        <View style={styles.picker}>
          <Select
            label={Records.text('records_tab_view_charts_tab_text')}
            items={sections.map(({ id, value = '' }) => ({ id, text: value }))}
            selectedId={chosenId}
            onItemPress={choose}
          />
        </View>
        {items.length > 0 ? (
          <>
            <Coverage
              percent={bar.percent}
              explanation={explanation}
              isExplained={isExplained}
              onToggle={() => setExplained(!isExplained)}
            />
            <ChartView
              label={title}
              draw={({ width }) =>
                chartCall('drawFrequenciesChart', section, width, date.date_mode === 'alltime')
              }
              style={styles.chart}
            />
          </>
        ) : (
          <>
            <View style={styles.emptyBar}>
              <RepresentativeBar percent={0} />
            </View>
            <Text medium center textSecondary style={styles.note}>
              {Records.text(
                hasRecords ? 'charts_tab_no_records_in_section' : 'charts_tab_nothing_to_show_text',
              )}
            </Text>
          </>
        )}
      </ResultsCard>
    </Content>
  );
}

const { heights, paddings } = designConstants;

const styles = StyleSheet.create({
  picker: { minHeight: heights.touchableMinHeight, flexDirection: 'row', alignItems: 'center' },
  chart: { marginVertical: paddings.paddingBetweenElementsMedium },
  emptyBar: { height: 32, flexDirection: 'row', alignItems: 'center' },
  note: { padding: paddings.paddingBetweenElementsLarge },
});
