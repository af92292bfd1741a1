import { isSameJson } from '@/core/isSameJson';
import type { UnknownParts } from './model';

/** What is said by kind, by list, and by value. Deeper down, only a newer app knows what belongs together. */
const LEVELS = 3;

const listOf = (part: unknown): readonly unknown[] => (Array.isArray(part) ? part : []);

/**
 * What was added or changed between `opened` and `edited`, laid over `stored`. Nothing is taken away: this app changes
 * such parts only where it joins two entries. Without a change it returns `stored` itself.
 */
function layParts(opened: unknown, edited: unknown, stored: unknown, levels: number): unknown {
  if (isSameJson(opened, edited) || isSameJson(edited, stored)) return stored;
  if (levels === 0 || typeof edited !== 'object' || edited === null) return edited;
  if (Array.isArray(edited)) {
    const known = [...listOf(opened), ...listOf(stored)];
    const added = edited.filter((item) => !known.some((each) => isSameJson(each, item)));
    return added.length > 0 ? [...listOf(stored), ...added] : stored;
  }
  const [before, now] = [opened, stored].map((part) => Object(part) as Record<string, unknown>);
  const changed = Object.entries(edited)
    .map(([name, part]) => [name, layParts(before![name], part, now![name], levels - 1)] as const)
    .filter(([name, part]) => part !== now![name]);
  return changed.length > 0 ? { ...now, ...Object.fromEntries(changed) } : stored;
}

type Unknown = UnknownParts | undefined;

/** Likewise for all that only a newer app knows of an entry. */
export function layUnknown(opened: Unknown, edited: Unknown, stored: Unknown): Unknown {
  return layParts(opened, edited, stored, LEVELS) as Unknown;
}
