import { FieldNames } from './fieldNames';
import type { FieldItem, FieldList } from './model';

/** What a name may hold, counted as the server does: an emoji has two or more of these letters. */
const longestName = 255;

/** How much a field for a name takes. A name from before there was a limit stays whole. */
export function nameLimit(name = ''): number {
  return Math.max(longestName, name.length);
}

/** Whether a value of the list has the name already, as it is stored or as it is shown. */
export function isNameTaken(list: FieldList, name: string): boolean {
  return list.some((item) => {
    if (!item || item.deleted || item.flag_deleted) return false;
    return item.name === name || FieldNames.find(item.name) === name;
  });
}

/** The user's own value with this id: built-in ones and medications can't be renamed. */
export function findOwnValue(list: FieldList, id: number): FieldItem | undefined {
  const item = list[id];
  return item && !item.systemDefault && !item.medication && !item.deleted ? item : undefined;
}
