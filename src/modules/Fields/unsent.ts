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
