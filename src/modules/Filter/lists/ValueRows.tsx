import type { ReactNode } from 'react';
import { useTextMemo } from '@/core/catalogs/LanguageProvider';
import { useAppSelector } from '@/core/store/hooks';
import { getFieldName } from '@/modules/Fields/display';
import type { FieldItem, FieldType } from '@/modules/Fields/model';
import { ListSectionItem } from '@/shared/components';
import { valuesOf } from './listedValues';

interface Props {
  readonly field: FieldType;
  readonly isChecked: (item: FieldItem) => boolean;
  readonly onPress: (item: FieldItem) => void;
  /** Further controls under a checked row. */
  readonly renderDetails?: (item: FieldItem) => ReactNode;
}

/** The values of a list, to tick. A hidden one is listed for as long as it is ticked. */
export function ValueRows({ field, isChecked, onPress, renderDetails }: Props) {
  const list = useAppSelector(({ fields }) => fields[field]);
  const values = useTextMemo(() => valuesOf(list), [list]);
  return values
    .filter((item) => item.show || isChecked(item))
    .map((item) => (
      <ListSectionItem
        key={item.id}
        checkbox
        label={getFieldName(item)}
        brvicon={item.icon_code}
        checked={isChecked(item)}
        onPress={() => onPress(item)}
      >
        {renderDetails?.(item)}
      </ListSectionItem>
    ));
}
