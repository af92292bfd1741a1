import { getNothingFieldId } from '@/modules/Fields/display';
import { FIELDS_ALL, type FieldsState, type FieldType, withTwin } from '@/modules/Fields/model';
import type { TimedDraft } from './model';

/**
 * Two versions of an entry that are laid over each other can contradict: "Nothing" was ticked on one device and a
 * value on the other, or an intervention helped here and not there. The value says more than "Nothing" and stays; an
 * intervention has the effect that it hadn't `before`.
 */
export function withoutContradictions<Entry extends TimedDraft>(
  laid: Entry,
  before: TimedDraft,
  lists: FieldsState,
): Entry {
  const settle = (type: FieldType, ids: readonly number[]): readonly number[] => {
    const nothing = getNothingFieldId(lists[type]);
    const types = withTwin(type);
    const hasValues = types.some((each) => laid.fields[each]?.some((id) => id !== nothing));
    const isMoved = (id: number) =>
      types.some(
        (twin) => twin !== type && laid.fields[twin]?.includes(id) && !before.fields[twin]?.includes(id),
      );
    return ids.filter((id) => (id === nothing ? !hasValues : !isMoved(id)));
  };
  const isChanged = (type: FieldType) => laid.fields[type] !== before.fields[type];
  const settled = FIELDS_ALL.flatMap((type) => {
    const ids = laid.fields[type];
    return ids && withTwin(type).some(isChanged) ? [[type, settle(type, ids)] as const] : [];
  });
  const fields = { ...laid.fields, ...Object.fromEntries(settled) };
  if (laid.type !== 'PainRecord' || before.type !== 'PainRecord') return { ...laid, fields };
  const isAsBefore = laid.medications === before.medications && laid.no_medications === before.no_medications;
  const isTaken = Object.keys(laid.medications).length > 0;
  return { ...laid, fields, no_medications: laid.no_medications && (isAsBefore || !isTaken) };
}
