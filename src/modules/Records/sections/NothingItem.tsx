/*
 * Draws the nothing answer as a checkbox row with an explaining second line. It holds no state:
 * the section around it says whether it is ticked, dispatches the press and disables the other
 * rows.
 */
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { getFieldName } from '@/modules/Fields/display';
import type { FieldItem } from '@/modules/Fields/model';
import { ListSectionItem } from '@/shared/components';

interface Props {
  readonly item: FieldItem;
  readonly checked: boolean;
  readonly onPress: () => void;
}

/** The answer that excludes all others of its list. */
export function NothingItem({ item, checked, onPress }: Props) {
  return (
    <ListSectionItem
      checkbox
      label={getFieldName(item)}
      secondaryLabel={SharedStrings.text('list_section_content_nothing_item_subtitle')}
      brvicon={item.icon_code}
      checked={checked}
      onPress={onPress}
    />
  );
}
