/*
 * Lists the values of a section in a card, five at first, with a button for the rest. The
 * section's id and a value's encoded name give its metric, which decides both the colour of the
 * row and how its change is judged. The surrounding frame shows the coverage, or replaces the rows
 * with a text when the section has no items.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Records } from '@/modules/Records/texts';
import { Text, TextButton, useThemeContext } from '@/shared/components';
import { meaningColors, meaningOfChange, metricOf } from '../meaningOfChange';
import type { DateRangeKey, ListSectionId, ParserSection } from '../model';
import { Indicator } from './Indicator';
import { InsightsSection } from './InsightsSection';

/**
 * With 5 items there is no button; with 6 the last one waits behind it.
 */
const numberOfItemsToShow = 5;

interface Props {
  readonly id: ListSectionId;
  /**
   * The items have to come sorted, since the rows keep their order. A share of 0.4 is shown as
   * "<1%".
   */
  readonly data: ParserSection;
  /**
   * For 'alltime' the changes are left out, as no period comes before it.
   */
  readonly dateMode?: DateRangeKey;
}

/** The values of one list, the most frequent first, each with its share of the records. */
export function ValuesCard({ id, data, dateMode }: Props) {
  const { colors } = useThemeContext();
  const [collapsed, setCollapsed] = useState(true);
  const items = collapsed ? data.items.slice(0, numberOfItemsToShow) : data.items;
  // Every list id needs a header text under a key of this form, such as
  // insights_tab_symptom_header.
  const header = Records.text(`insights_tab_${id}_header`);
  return (
    <InsightsSection header={header} data={data}>
      <View role="list" aria-label={header}>
        {items.map(({ name_encoded, name, percent = 0, prev_percent }) => {
          const metric = metricOf(id, name_encoded);
          // Asks what a rise by 1 would mean, not what the actual change means, so a value keeps
          // its colour even when its share falls.
          const color = meaningColors(colors)[meaningOfChange(metric, 1)];
          return (
            <View key={name_encoded} role="listitem" style={styles.row}>
              <Text style={[styles.name, { color }]}>{name}</Text>
              {dateMode !== 'alltime' && <Indicator of={metric} value={prev_percent} unit="%" />}
              <Text right style={[styles.percent, { color }]}>
                {percent < 1 ? '<1%' : `${percent}%`}
              </Text>
            </View>
          );
        })}
      </View>
      {data.items.length > numberOfItemsToShow && (
        <View style={[styles.footer, { borderColor: colors.gray }]}>
          <TextButton
            text={Records.text(collapsed ? 'insights_tab_more_button_text' : 'insights_tab_less_button_text')}
            tag="insights_toggle_collapsed"
            onPress={() => setCollapsed(!collapsed)}
            style={styles.more}
          />
        </View>
      )}
    </InsightsSection>
  );
}

const { heights, onePixel, paddings } = designConstants;

/**
 * The button's right margin of -12 cancels its padding of 12: its text lines up with the figures,
 * while its touch area reaches further.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: paddings.edgePadding },
  // A browser would let one long word push the figures out of the card.
  name: { flex: 1, minWidth: 0 },
  percent: { minWidth: 44 },
  footer: {
    alignItems: 'flex-end',
    marginTop: paddings.edgePadding,
    marginBottom: -12,
    borderTopWidth: onePixel,
  },
  more: { minHeight: heights.touchableMinHeight, paddingHorizontal: 12, marginRight: -12 },
});
