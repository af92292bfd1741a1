import { collatorOf } from '@/core/catalogs/collatorOf';
import { isNothingNamedField } from '@/core/isNothingNamedField';
import { FieldNames } from './fieldNames';
import { formatMedicationField } from './medicationDisplay';
import type { FieldItem, FieldList, FieldType } from './model';
import { Fields } from './texts';

export { isNothingNamedField };

/** A value that the user named shows as it was typed, even when a built-in one has the same name. */
export function getFieldName(item: Pick<FieldItem, 'name' | 'systemDefault'>): string {
  return (item.systemDefault && FieldNames.find(item.name)) || item.name;
}

/** What the screen calls an item of a list, be it a value or a medication. */
export function getItemLabel(item: FieldItem): string {
  return (item.medication && formatMedicationField(item)) || getFieldName(item);
}

/** The named items in the order in which every list shows them. */
export function sortFieldsByPostition<Item extends FieldItem>(
  items: readonly (Item | null)[],
  nameOf: (item: Item) => string = getFieldName,
): Item[] {
  const { compare } = collatorOf(FieldNames.getLanguage());
  return items
    .filter((item): item is Item => Boolean(item?.name))
    .map((item) => ({ item, nothing: isNothingNamedField(item.name), label: nameOf(item) }))
    .sort(
      (a, b) =>
        Number(b.nothing) - Number(a.nothing) ||
        b.item.position - a.item.position ||
        Number(Boolean(b.item.show)) - Number(Boolean(a.item.show)) ||
        compare(a.label, b.label),
    )
    .map(({ item }) => item);
}

/** The id of a list's "Nothing", or -1. */
export function getNothingFieldId(list: FieldList): number {
  return list.findIndex((item) => item !== null && isNothingNamedField(item.name));
}

/** The title of a list or of an editor's section; `type` itself when there is none. */
export function getSectionHeader(type: string, variant?: 'plural' | 'singular' | 'secondary'): string {
  const ending = variant ? `_section_header_${variant}` : '_section_header';
  return Fields.find(`constants_${type}${ending}`) || Fields.find(`constants_${type}s${ending}`) || type;
}

/** One value of a list, as in "Deleting location". German nouns keep their capital. */
export function getHeaderInSentence(type: FieldType): string {
  const header = getSectionHeader(type, 'singular');
  return Fields.getLanguage() === 'de' ? header : header.toLowerCase();
}
