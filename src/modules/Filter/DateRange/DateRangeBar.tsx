/*
 * Draws a bar with the number of records that pass the filter out of all, and beside it the chosen
 * date range. Both parts are buttons that only call the parent's handlers; the bar reads the store
 * and changes nothing in it. Without the range part, both numbers disregard the date range.
 */
import { StyleSheet, View } from 'react-native';
import { startOfDay } from '@/core/dates/clock';
import { designConstants } from '@/core/designConstants';
import { useAppSelector } from '@/core/store/hooks';
import { Button, DateText, Icon, Text, TouchableNative, useThemeContext } from '@/shared/components';
import { shownCriteria } from '../filterRecords';
import { Filter } from '../texts';

/**
 * A minimum for the bar and its range button, not a fixed height: two dates or large letters can
 * make them taller.
 */
export const dateRangeBarHeight = 36;
/** Both texts stay beside each other, however large the user's letters. */
const maxGrowth = 1.5;

/**
 * There is no entry for 'custom', which is labelled with its dates instead.
 */
const names = {
  '7days': 'daterange_7_days',
  '30days': 'daterange_30_days',
  alltime: 'daterange_all_time',
} as const;

interface Props {
  readonly onFilterPress: () => void;
  readonly onDateRangePress: () => void;
  /** False for views of the whole diary: they show no range, and count all entries. */
  readonly dateChangeVisible?: boolean;
}

export function DateRangeBar({ onFilterPress, onDateRangePress, dateChangeVisible = true }: Props) {
  const { colors } = useThemeContext();
  const shown = useAppSelector(({ filter }) =>
    dateChangeVisible ? filter.filteredRecords.length : filter.filteredWithoutDateRange.length,
  );
  // Has to switch together with the count above, or the two numbers would cover different spans.
  // With 12 records in the range and 5 of them passing the filter, shown is 5 and all is 12.
  const all = useAppSelector(({ filter, records }) =>
    dateChangeVisible ? filter.dateRangeRecords : records.list.length,
  );

  return (
    <View
      style={[styles.bar, { backgroundColor: colors.defaultBackground, borderColor: colors.cardLightBorder }]}
    >
      <Button outlined noBorder tag="date_range_filter" onPress={onFilterPress} style={styles.count}>
        <Text small textSecondary aria-live="polite" maxFontSizeMultiplier={maxGrowth}>
          {Filter.plurals.daterange_records_count(all, shown, all)}
        </Text>
      </Button>
      {dateChangeVisible && (
        <TouchableNative aria-haspopup="dialog" onPress={onDateRangePress} innerStyle={styles.range}>
          <RangeLabel />
          <Icon type="MaterialCommunityIcons" name="menu-down" size={20} color={colors.textPrimary} />
        </TouchableNative>
      )}
    </View>
  );
}

function RangeLabel() {
  const { dateRange = '30days', days } = useAppSelector(({ filter }) => shownCriteria(filter));
  // A custom range without days has no dates to show, so it gets the text for 30 days, as does a
  // missing range.
  if (dateRange !== 'custom' || !days) {
    return (
      <Text small maxFontSizeMultiplier={maxGrowth}>
        {Filter.text(names[dateRange === 'custom' ? '30days' : dateRange])}
      </Text>
    );
  }
  const look = { small: true, maxFontSizeMultiplier: maxGrowth, dateFormat: 'short' } as const;
  // The second date appears only if the last day is later than the first, so a range of one day
  // shows a single date.
  return (
    <View>
      <DateText {...look} date={startOfDay(days.first)} />
      {days.last > days.first && <DateText {...look} date={startOfDay(days.last)} />}
    </View>
  );
}

const { paddings, onePixel } = designConstants;

/**
 * Only the count may shrink. When space is short its text gives way, and the range keeps its
 * width.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: dateRangeBarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: onePixel,
  },
  count: { flexShrink: 1, justifyContent: 'flex-start', paddingHorizontal: paddings.edgePadding },
  range: {
    minHeight: dateRangeBarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: paddings.edgePadding,
    paddingRight: paddings.textFieldHorizontalPadding,
  },
});
