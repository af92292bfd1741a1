import { memoize } from '@/core/memoize';
import { FACTOR_FIELDS, type FieldType, isFieldType } from '@/modules/Fields/model';
import type { CalendarOverlays } from '@/modules/Records/model';
import type { ParserRecord } from '../model';

/** Finds the overlays that mark a record; bit 0 stands for the first one. */
export type OverlayMatcher = (record: ParserRecord) => number;

/** Every name takes a position of its own, in the order of the settings. */
export function overlayMatcher(settings: CalendarOverlays): OverlayMatcher {
  let position = 0;
  const lists = Object.entries(settings).flatMap(([type, names]) => {
    if (!isFieldType(type)) return [];
    const matches = isFactor(type) ? containsName : isName;
    const bits = names.map((name) => ({ name, bit: 1 << position++ }));
    const marksOf = memoize((text: string) =>
      bits.reduce((marks, { name, bit }) => (matches(text, name) ? marks | bit : marks), 0),
    );
    return names.length > 0 ? [{ type, marksOf }] : [];
  });

  return (record) => {
    let marks = 0;
    for (const { type, marksOf } of lists) {
      for (const text of textsOf(record, type)) marks |= marksOf(text);
    }
    return marks;
  };
}

function isFactor(type: FieldType): boolean {
  return (FACTOR_FIELDS as readonly FieldType[]).includes(type);
}

function containsName(text: string, name: string): boolean {
  return text.includes(name);
}

function isName(text: string, name: string): boolean {
  return text === name;
}

function textsOf(record: ParserRecord, type: FieldType): readonly string[] {
  if (type === 'alleviating_factor') return record.alleviating.effective;
  if (type === 'ineffective_factor') return record.alleviating.ineffective;
  if (type === 'aggravating_factor') return record.aggravating;
  return record[type];
}

/** Whether the overlay at a position marks the day; never false, which the chart doesn't expect. */
export function markAt(marks: number, position: number): true | null {
  return marks & (1 << position) ? true : null;
}
