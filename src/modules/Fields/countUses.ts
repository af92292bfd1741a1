import type { RootState } from '@/core/store/types';
import { type FieldType, withTwin } from './model';

/** How often the diary names a value. Renaming or deleting it reaches both twin lists, so both count. */
export function countUses(entries: RootState['records']['list'], type: FieldType, fieldId: number): number {
  return withTwin(type).reduce(
    (uses, each) => uses + entries.filter(({ fields }) => fields[each]?.includes(fieldId)).length,
    0,
  );
}
