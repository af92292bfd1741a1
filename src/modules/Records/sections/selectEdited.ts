import type { RootState } from '@/core/store/types';
import type { FieldType } from '@/modules/Fields/model';

const none: readonly number[] = [];

/** The ids chosen from a value list, in the entry being edited that has this list. */
export function selectChosen({ records: { current } }: RootState, type: FieldType): readonly number[] {
  const entry = type === 'meaningful_activities' ? current.reflection : current.record;
  return entry?.fields[type] ?? none;
}

export type NotesMode = 'painrecord' | 'dailyreflection';

export function selectNote({ records: { current } }: RootState, mode: NotesMode): string {
  return (mode === 'painrecord' ? current.record : current.reflection)?.note ?? '';
}
