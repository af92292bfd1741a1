/*
 * Shows a single centred line of text in place of an empty list.
 */
import { StyleSheet } from 'react-native';
import { useRedrawOnLanguageChange } from '@/core/catalogs/LanguageProvider';
import { designConstants } from '@/core/designConstants';
import { Text } from '@/shared/components';
import { Records } from '../texts';

/** Stands in for results when the filter lets nothing through. */
export function NoRecords() {
  // The component has no props that could change, so this hook is what brings the text up to date
  // after a change of language.
  useRedrawOnLanguageChange();
  return (
    <Text center textSecondary style={styles.text}>
      {Records.text('charts_tab_nothing_to_show_text')}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { padding: designConstants.paddings.contentDefaultPadding } });
