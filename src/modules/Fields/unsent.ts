import type { SectionField } from '@/core/server/operations/sectionFields';
import { type FieldItem, type FieldLook, isPending } from './model';

export function lookOf({ name, show, position }: FieldLook): FieldLook {
  return { name, show: show ? 1 : 0, position };
}

export function lookOnServer({ value, isShow, position = 0 }: SectionField): FieldLook {
  return { name: value, show: isShow === 0 ? 0 : 1, position };
}

/** The item with a change that is to be sent. It remembers what it was before the first one. */
export function asChanged(item: FieldItem, changes: Partial<FieldItem>): FieldItem {
  return { ...item, synced: item.synced ?? (isPending(item) ? undefined : lookOf(item)), ...changes };
}

/** The item without the changes that the server may not have yet. */
export function lookBeforeChanges(item: FieldItem): FieldLook {
  const own = lookOf(item);
  const before = <Part extends keyof FieldLook>(part: Part) =>
    [item.synced, item.sent_over].find((look) => look && look[part] !== own[part])?.[part] ?? own[part];
  return { name: before('name'), show: before('show'), position: before('position') };
}

/**
 * What the user has changed of an item, laid over what the server holds. What went out without an answer is
 * repeated only where the server still holds what it went out over.
 */
export function layChanges(item: FieldItem, now: FieldLook): FieldLook {
  const own = lookOf(item);
  const { synced, sent_over = synced } = item;
  if (!synced || !sent_over) return own;
  const keepsOwn = (part: keyof FieldLook) => own[part] !== synced[part] || sent_over[part] === now[part];
  return {
    name: keepsOwn('name') ? own.name : now.name,
    show: keepsOwn('show') ? own.show : now.show,
    position: keepsOwn('position') ? own.position : now.position,
  };
}
