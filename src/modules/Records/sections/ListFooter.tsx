/*
 * Ends a section with the number of values that are not listed, if there are any, and a button
 * that opens the editor named by the caller.
 */
import { StyleSheet } from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { Button, Text } from '@/shared/components';

interface Props {
  readonly hiddenCount: number;
  /** The list's editor. */
  readonly screen: 'editList' | 'editFactorMedicationsList';
  /**
   * Handed to the editor as its parameter. Without it the screen is opened with no parameters at
   * all.
   */
  readonly field?: string;
  readonly tag: string;
}

/** Leads from a section to the editor of its list. */
export function ListFooter({ hiddenCount, screen, field, tag }: Props) {
  // A template into which `formatString` puts the count. With a count of 0 the line is left out.
  const more = SharedStrings.text('list_section_content_additional_values_can_be_shown');
  return (
    <>
      {hiddenCount > 0 && (
        <Text small textSecondary style={styles.more}>
          {SharedStrings.formatString(more, hiddenCount)}
        </Text>
      )}

      <Button
        outlined
        text={SharedStrings.text('list_section_content_add_new_edit_list_button')}
        tag={tag}
        onPress={() => rootNavigation.navigate('common', { screen, params: field ? { field } : undefined })}
        style={styles.button}
      />
    </>
  );
}

const styles = StyleSheet.create({
  more: { marginVertical: 5 },
  button: { minHeight: 48, marginTop: 5 },
});
