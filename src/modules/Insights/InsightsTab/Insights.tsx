/*
 * Shows the figures of the filtered records as scrolling cards, or a notice when there are neither
 * pain records nor reflections. The outer component holds the id of the explained section and
 * shares it with its setter through a context, so one explanation at most is open and a drag
 * closes it. The inner component lays out the cards by window width and picks the kind of card for
 * each section.
 */
import { useScrollToTop } from '@react-navigation/native';
import { memo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useRedrawOnLanguageChange } from '@/core/catalogs/LanguageProvider';
import { designConstants } from '@/core/designConstants';
import { NoRecords } from '@/modules/Records/RecordList/NoRecords';
import type { ParsedDate, ParserResult, SectionId } from '../model';
import { sectionColumns } from './columns';
import { ExplainedSection } from './InsightsSection';
import { DurationCard, FunctionCard, PainTypesCard, SeverityCard } from './summaryCards';
import { ValuesCard } from './ValuesCard';

interface Props {
  readonly parserResult: ParserResult;
  readonly date: ParsedDate;
}

/** The figures of the filtered records, as cards in as many columns as fit. */
export const Insights = memo(function Insights({ parserResult, date }: Props) {
  const list = useRef<ScrollView>(null);
  // Pressing the tab that is already active scrolls the list back to its top.
  useScrollToTop(list);
  const [explained, explain] = useState<SectionId>();

  const { painRecords, dailyReflections } = parserResult.processedData;
  // Stays below the hooks, which have to run in the same order on every render.
  if (painRecords.length === 0 && dailyReflections.length === 0) return <NoRecords />;
  return (
    <ScrollView
      ref={list}
      onScrollBeginDrag={() => explain(undefined)}
      contentContainerStyle={styles.content}
    >
      <ExplainedSection value={[explained, explain]}>
        <Cards parserResult={parserResult} date={date} />
      </ExplainedSection>
    </ScrollView>
  );
});

/**
 * Opening an explanation renders the parent again, but these props stay the same, so just the
 * readers of the context follow instead of every card.
 */
const Cards = memo(function Cards({ parserResult, date }: Props) {
  // The memo would keep the old texts after a change of language, because no prop changes with it.
  useRedrawOnLanguageChange();
  const columns = sectionColumns(useWindowDimensions().width);
  // In a single column both wide styles become false, and the two summary cards stand one below
  // the other.
  const isWide = columns.length > 1;

  const renderSection = (id: SectionId) => {
    const { processedData } = parserResult;
    const data = processedData.sections.find((section) => section.id === id);
    // A section that the result lacks leaves out its card, and the others move up.
    if (!data) return null;
    if (id === 'pain_duration') return <DurationCard key={id} data={data} processedData={processedData} />;
    if (id === 'pain_type') return <PainTypesCard key={id} data={data} processedData={processedData} />;
    return <ValuesCard key={id} id={id} data={data} dateMode={date.date_mode} />;
  };
  return (
    <>
      <View style={isWide && styles.row}>
        <View style={isWide && styles.column}>
          <SeverityCard parserResult={parserResult} />
        </View>
        <View style={isWide && styles.column}>
          <FunctionCard parserResult={parserResult} />
        </View>
      </View>
      <View style={styles.row}>
        {columns.map((ids, index) => (
          <View key={index} style={styles.column}>
            {ids.map(renderSection)}
          </View>
        ))}
      </View>
    </>
  );
});

const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({
  content: { paddingHorizontal: edgePadding, paddingVertical: 10 },
  row: { flexDirection: 'row', gap: edgePadding },
  column: { flex: 1 },
});
