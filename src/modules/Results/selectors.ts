import { createSelector } from 'reselect';
import type { RootState } from '@/core/store/types';
import { getFieldName } from '@/modules/Fields/display';
import { type FieldsState, isFieldType } from '@/modules/Fields/model';
import type { ParserResult, ParserSection } from '@/modules/Insights/model';

/** Right after the start there is no result yet: "no records" would look like a lost diary. */
export function isAwaitingFirstRun({ filter, records }: RootState): boolean {
  return filter.first_day === undefined && records.list.length > 0;
}

/**
 * A copy of the insights in which the built-in values carry their names in the interface language. A change
 * of the language runs the filter, and so gives a new copy.
 */
export const getLocalizedResult: (state: RootState) => ParserResult | undefined = createSelector(
  [(state: RootState) => state.filter.parsedRecords, (state: RootState) => state.fields],
  (result, fields) => {
    if (!result.processedData) return undefined;
    const { processedData, ...rest } = result as ParserResult;
    const sections = processedData.sections.map((section) => localize(section, fields));
    return { ...rest, processedData: { ...processedData, sections } };
  },
);

function localize(section: ParserSection, fields: FieldsState): ParserSection {
  const type = section.id.replace('_for_calculation', '');
  if (!isFieldType(type)) return section;
  const builtIn = new Set(fields[type].flatMap((item) => (item?.systemDefault ? item.name : [])));
  const items = section.items.map((item) => ({
    ...item,
    name: getFieldName({ name: item.name, systemDefault: builtIn.has(item.name) }),
  }));
  return { ...section, items };
}
