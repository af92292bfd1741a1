/*
 * Shows an outlined button that opens an editing screen under the `common` route: the one for
 * medications, which gets no parameters, or the one for value lists, which is told the list as
 * `field`.
 */
import type { ViewStyle } from 'react-native';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { FieldType } from '@/modules/Fields/model';
import { Button } from '@/shared/components';

/** Leads to the editor of a value list, or to the user's medications. */
export function EditListButton({ list }: { readonly list: FieldType | 'medications' }) {
  const target =
    list === 'medications'
      ? ({ screen: 'editMedicationsList' } as const)
      : ({ screen: 'editList', params: { field: list } } as const);
  return (
    <Button
      outlined
      text={SharedStrings.text('list_section_content_edit_list_upper_button')}
      onPress={() => rootNavigation.navigate('common', target)}
      style={listButtonStyle}
    />
  );
}

/**
 * Lets the button shrink, so that a long translated text stays within its row, yet keeps the
 * minimum touch height.
 */
export const listButtonStyle: ViewStyle = {
  alignSelf: 'flex-end',
  flexShrink: 1,
  minHeight: designConstants.heights.touchableMinHeight,
  marginTop: 5,
};
