/*
 * Lays out the filter's panel: a header with the count and two buttons, then a scrolling body with
 * the kinds of entry, the way criteria combine, and the drawer of sections. The body reads the
 * current criteria from the store and dispatches an action for each press, so the store is the one
 * place where a choice lives. Local state serves only the scrolling: it hands the scroll body to
 * the drawer and stops the scroll while a slider is dragged.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import {
  Content,
  type ContentBody,
  SquareCheckButton,
  Text,
  TextButton,
  useThemeContext,
} from '@/shared/components';
import { checkType, clearFilter, setMode } from '../actions';
import { Filter } from '../texts';
import { ChoiceInSentence } from './ChoiceInSentence';
import { FilterDrawer } from './FilterDrawer';

/**
 * These names serve both as keys of the criteria and as parts of the text keys, such as
 * filter_screen_pain_records_button. Without "as const" they would widen to string, and neither
 * lookup would be checked by type.
 */
const kinds = ['pain_records', 'daily_reflections'] as const;
/**
 * The drop-down list offers the modes in this order. It is drawn only while at least one kind of
 * entry is checked.
 */
const modes = ['all', 'any', 'none'] as const;

interface Props {
  readonly onClose: () => void;
}

/** There is nothing to apply: each change goes to the store at once, and the count follows. */
export function EditFilterContent({ onClose }: Props) {
  const dispatch = useAppDispatch();
  const criteria = useAppSelector(({ filter }) => filter.current);
  // The body is held in state, not in a ref, because the drawer needs a new render once it exists:
  // on the first render it is still null.
  const [body, setBody] = useState<ContentBody | null>(null);
  // Whatever sets this to true has to set it back when the drag ends or is cancelled, or the panel
  // would no longer scroll.
  const [sliding, setSliding] = useState(false);
  return (
    <>
      <FilterHeader onClose={onClose} />
      <Content scrollRef={setBody} scrollEnabled={!sliding} contentContainerStyle={styles.content}>
        <View style={styles.kinds}>
          <Text style={styles.heading}>{Filter.text('filter_screen_records_types_header')}</Text>
          {kinds.map((kind) => (
            <SquareCheckButton
              key={kind}
              checkbox
              label={Filter.text(`filter_screen_${kind}_button`)}
              checked={criteria[kind]}
              onPress={() => dispatch(checkType(kind))}
            />
          ))}
          {kinds.some((kind) => criteria[kind]) && (
            <ChoiceInSentence
              before={Filter.text('filter_screen_records_criteria_start')}
              after={Filter.text('filter_screen_records_criteria_end')}
              items={modes.map((id) => ({ id, text: Filter.text(`filter_screen_criteria_${id}`) }))}
              selected={criteria.mode}
              onSelect={(mode) => dispatch(setMode(mode))}
            />
          )}
        </View>
        <FilterDrawer scroll={body} sliding={setSliding} />
      </Content>
    </>
  );
}

/**
 * The header has its own selectors, so a new count can redraw it without drawing the sections
 * again.
 */
function FilterHeader({ onClose }: Pick<Props, 'onClose'>) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // Selecting the length and not the array spares a render when the filter yields a new array of
  // the same size.
  const shown = useAppSelector(({ filter }) => filter.filteredRecords.length);
  const all = useAppSelector(({ filter }) => filter.dateRangeRecords);
  // The count is a polite live region: a screen reader announces a new number after a change
  // without interrupting what it is saying.
  return (
    <View style={[styles.header, { borderColor: colors.cardBorder }]}>
      <Text small textSecondary aria-live="polite" style={styles.count}>
        {Filter.plurals.filter_screen_records_count(all, shown, all)}
      </Text>
      <View style={styles.buttons}>
        <TextButton
          text={Filter.text('filter_screen_reset_button')}
          onPress={() => dispatch(clearFilter())}
          style={styles.button}
        />
        <TextButton
          text={Filter.text('filter_screen_close_button')}
          onPress={onClose}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const { heights, onePixel, paddings, webMaxWidth } = designConstants;

const styles = StyleSheet.create({
  header: {
    minHeight: 50,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    paddingLeft: paddings.edgePadding,
    paddingRight: 8,
    borderBottomWidth: onePixel,
  },
  count: { flexShrink: 1, marginVertical: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginLeft: 'auto' },
  button: { minHeight: heights.touchableMinHeight, paddingHorizontal: 8 },
  content: { width: '100%', maxWidth: webMaxWidth, alignSelf: 'center' },
  kinds: { paddingHorizontal: 10 },
  heading: { marginTop: paddings.edgePadding, marginBottom: 10 },
});
