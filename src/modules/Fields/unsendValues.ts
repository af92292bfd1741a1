import type { SectionField } from '@/core/server/operations/sectionFields';
import { isSameValue } from '@/modules/Meds/matching';
import { withTwinList } from './merge';
import { type FieldItem, FIELDS_ALL, type FieldsState, isPending, noFlags, type ServerLists } from './model';
import { lookBeforeChanges, lookOf, lookOnServer } from './unsent';

/** What a server holds of the value lists. */
export interface ListsOnServer {
  readonly content: ServerLists;
  /** The stamp of their last change, for the items that have none of their own. */
  readonly updated: number;
  /** They are only what a new account begins with. The diary's next account may hold something else. */
  readonly isGuess?: boolean;
}

/**
 * Makes unsent whatever the server's lists lack or show otherwise. An item that was changed there since this device
 * last fetched them stays the server's.
 */
export function unsendValues(
  state: FieldsState,
  { content, updated, isGuess = false }: ListsOnServer,
  since: number,
): FieldsState {
  const unsend = (item: FieldItem, sections: readonly SectionField[]): FieldItem => {
    if (!item.name || item.deleted) return item;
    const isOwn = !item.systemDefault && !item.isMedication;
    const copy =
      sections.find(({ fid }) => item.fid !== undefined && isSameValue(fid, item.fid)) ??
      (isOwn ? undefined : sections.find(({ value }) => value === item.name));
    const unsent = { ...item, ...noFlags, synced: undefined, sent_over: undefined };
    if (!copy) {
      if (!isOwn) return { ...unsent, flag_update_show: true };
      // Its add may be on its way, and doesn't tell that the value was hidden since.
      if (item.fid === undefined)
        return { ...unsent, flag_created: true, flag_update_show: Boolean(item.flag_update_show) };
      // A server that doesn't know its id adds it anew. One that still does gets only what the user has changed, or
      // the whole item if nobody knows what of it has arrived.
      const synced = isPending(item) ? (item.sent_over ? undefined : item.synced) : lookOf(item);
      return { ...unsent, flag_updated: true, flag_update_show: true, synced };
    }
    if ((copy.updated ?? updated) > since) return item;
    const [own, held] = [lookOf(item), lookOnServer(copy)];
    const flag_updated = isOwn && own.name !== held.name;
    const looksOtherwise = own.show !== held.show || own.position !== held.position;
    const flag_update_show = looksOtherwise || (isGuess && isPending(item));
    if (flag_updated || flag_update_show) {
      const marks = isGuess ? { synced: lookBeforeChanges(item), sent_over: held } : { synced: held };
      return { ...unsent, flag_updated, flag_update_show, ...marks };
    }
    // With the marks of an earlier change, the user's next one could count as none.
    return isPending(item) ? unsent : item;
  };
  return FIELDS_ALL.reduce((next, type) => {
    const sections = content[type];
    if (!sections || type === 'ineffective_factor') return next;
    return withTwinList(
      next,
      type,
      next[type].map((item) => item && unsend(item, sections)),
    );
  }, state);
}
