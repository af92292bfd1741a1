/*
 * Forms the body of the calendar section: a line naming the overlays now stored, and a button that
 * opens the screen named reportOverlays. The list comes from the records part of the store, not
 * from the report, and nothing is written here, so a change to the stored overlays reaches the
 * text through the selector.
 */
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { withDecimalMark } from '@/core/numbers';
import { useAppSelector } from '@/core/store/hooks';
import { FieldNames } from '@/modules/Fields/fieldNames';
import { Button, Text } from '@/shared/components';
import { factorText } from '../reportRequest';
import { Report } from '../texts';

export function CalendarViewSectionContent() {
  const overlays = useAppSelector(({ records }) => records.overlays);
  const factors = useAppSelector(({ fields }) => fields.alleviating_factor);
  // Flattening drops the keys the overlays are grouped under but keeps their order, so lists of 2
  // and 1 give 3 names. The FieldNames lookup comes last, on the text already reworded, and an
  // unknown name is shown as it stands. Without overlays the join gives an empty string, which
  // makes the default text appear.
  const names = Object.values(overlays)
    .flat()
    .map((name) => withDecimalMark(factorText(name, factors)))
    .map((name) => FieldNames.find(name) ?? name);
  return (
    <View style={styles.body}>
      <Text medium center textSecondary>
        {Report.text('calendar_section_include_following_overlays')}
      </Text>
      <Text center>
        {names.join(phrase('list_separator')) || Report.text('calendar_section_overlays_default')}
      </Text>
      {names.length === 0 && (
        <Text medium center textSecondary>
          {Report.text('calendar_section_overlays_above_button')}
        </Text>
      )}
      <Button
        tag="overlays"
        text={Report.text('calendar_section_overlays_button')}
        onPress={() => rootNavigation.navigate('common', { screen: 'reportOverlays' })}
        style={styles.button}
      />
    </View>
  );
}

const { heights, paddings } = designConstants;

const styles = StyleSheet.create({
  body: {
    alignItems: 'center',
    gap: paddings.paddingBetweenElementsMedium,
    paddingHorizontal: paddings.edgePadding,
    paddingBottom: paddings.edgePadding,
  },
  button: { minHeight: heights.touchableMinHeight },
});
