/*
 * Offers the date ranges as radio rows under a close button and, while the custom one is
 * highlighted, two date fields below them. A press moves a local highlight first and then, from a
 * timeout, dispatches the thunk that changes the filter. The date fields take their values from
 * the days in the store and pass each pick to chooseDay, which can refuse it. Nothing waits for a
 * confirmation, so the close button only calls onPress.
 */
import dayjs from 'dayjs';
import { useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { startOfDay } from '@/core/dates/clock';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { DateRangeKey } from '@/modules/Insights/model';
import {
  FloatingInput,
  HeaderIcon,
  Text,
  Toast,
  TouchableNative,
  useThemeContext,
} from '@/shared/components';
import { shownCriteria } from '../filterRecords';
import type { Days } from '../model';
import { chooseDateRange, chooseDay } from './dateRangeActions';

/**
 * The order of the keys is the order of the rows, and the satisfies clause makes a DateRangeKey
 * without a text a type error.
 */
const ranges = {
  '7days': 'edit_date_range_content_clipboard_header_last_7_days',
  '30days': 'edit_date_range_content_clipboard_header_last_30_days',
  alltime: 'edit_date_range_content_all_time',
  custom: 'edit_date_range_content_custom_time',
} as const satisfies Record<DateRangeKey, string>;

const rangeKeys = Object.keys(ranges) as DateRangeKey[];

export function EditDateRangeContent({ onPress }: { readonly onPress: () => void }) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // This is the same fallback as in chooseDateRange, which ignores a press on the range already in
  // force. With a different one here, the highlighted row and the ignored row could disagree.
  const stored = useAppSelector(({ filter }) => shownCriteria(filter).dateRange ?? '30days');
  const [highlighted, setHighlighted] = useState(stored);

  const choose = (key: DateRangeKey) => {
    setHighlighted(key);
    // The highlight moves before the filter goes through the diary.
    setTimeout(() => dispatch(chooseDateRange(key)));
  };
  return (
    <>
      <View style={styles.close}>
        <HeaderIcon icon="close" gray onPress={onPress} />
      </View>
      <View role="radiogroup">
        {rangeKeys.map((key) => {
          const isChosen = key === highlighted;
          return (
            <TouchableNative
              key={key}
              role="radio"
              aria-checked={isChosen}
              onPress={() => choose(key)}
              style={isChosen && { backgroundColor: colors.buttonBlue }}
              innerStyle={styles.row}
            >
              <Text white={isChosen}>{SharedStrings.text(ranges[key])}</Text>
            </TouchableNative>
          );
        })}
      </View>
      {highlighted === 'custom' && <CustomRange />}
    </>
  );
}

function CustomRange() {
  const dispatch = useAppDispatch();
  // The days can be missing for a moment: the highlight mounts this component before the timeout
  // has dispatched, and both fields then get null.
  const { days } = useAppSelector(({ filter }) => shownCriteria(filter));
  const [, drawAgain] = useReducer((times: number) => times + 1, 0);

  const choose = (edge: keyof Days, day: string) => {
    // A refused day leaves the store as it was, so no selector would bring a new render. With 4
    // February as the last day, picking 5 February as the first returns false, and the counter
    // makes the fields take the stored day again.
    if (dispatch(chooseDay(edge, day))) return;
    Toast.show({ text: SharedStrings.text('edit_date_range_content_start_should_be_greater_toast') });
    // The field already shows what was picked.
    drawAgain();
  };
  return (
    <View style={styles.dates}>
      <FloatingInput
        datePicker
        grayBackground
        label={SharedStrings.text('edit_date_range_content_start_date_label')}
        value={days ? dayjs(startOfDay(days.first)) : null}
        onDateChange={(day) => choose('first', day)}
      />
      <FloatingInput
        datePicker
        grayBackground
        label={SharedStrings.text('edit_date_range_content_end_date_label')}
        value={days ? dayjs(startOfDay(days.last)) : null}
        onDateChange={(day) => choose('last', day)}
      />
    </View>
  );
}

const { heights, paddings } = designConstants;

const styles = StyleSheet.create({
  close: { alignItems: 'flex-end' },
  row: {
    minHeight: heights.touchableMinHeight,
    justifyContent: 'center',
    paddingHorizontal: paddings.edgePadding,
  },
  dates: { paddingTop: paddings.edgePadding, paddingHorizontal: paddings.edgePadding },
});
