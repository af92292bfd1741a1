import type { AppThunk, RootState } from '@/core/store/types';
import { type FieldItem, FIELDS_ALL, type FieldType } from '@/modules/Fields/model';
import type { CalendarOverlays, EffectType } from '@/modules/Records/model';
import { checkOverlay, MAX_OVERLAYS_NUMBER } from '@/modules/Records/overlays';
import { medicationEffects } from '../lists/listedValues';

type Item = Pick<FieldItem, 'id' | 'name'>;

export function countOverlays({ records }: RootState): number {
  return FIELDS_ALL.reduce((sum, type) => sum + (records.overlays[type]?.length ?? 0), 0);
}

/** A medication is an overlay once for each effect that is chosen. */
export function chosenEffects(overlays: CalendarOverlays, { name }: Item): EffectType[] {
  return medicationEffects.filter((effect) => overlays[`${effect}_factor`]?.includes(name));
}

/** Returns false, and changes nothing, when the value would be one overlay too many. */
export function toggleOverlay(field: FieldType, { id, name }: Item): AppThunk<boolean> {
  return (dispatch, getState) => {
    const isChosen = getState().records.overlays[field]?.includes(name);
    if (!isChosen && countOverlays(getState()) >= MAX_OVERLAYS_NUMBER) return false;
    dispatch(checkOverlay(field, id, name));
    return true;
  };
}

/**
 * Without an effect, a medication is chosen as one that helped, or dropped with all its effects. At the limit, a
 * further effect takes the place of the medication's first one. Returns false when nothing could be changed.
 */
export function toggleMedicationOverlay(item: Item, effect?: EffectType): AppThunk<boolean> {
  return (dispatch, getState) => {
    const toggle = (toggled: EffectType) => dispatch(toggleOverlay(`${toggled}_factor`, item));
    const chosen = chosenEffects(getState().records.overlays, item);
    const [first] = chosen;
    if (!first) return toggle(effect ?? 'alleviating');
    if (!effect) return chosen.every(toggle);
    if (toggle(effect)) return true;
    dispatch(checkOverlay(`${first}_factor`, item.id, item.name));
    dispatch(checkOverlay(`${effect}_factor`, item.id, item.name));
    return true;
  };
}
