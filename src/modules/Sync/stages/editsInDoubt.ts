// The server keeps no versions of medications and conditions. So a change notes what it is sent over, and when its
// answer is lost, a later fetch tells whether sending it again could undo another phone's change.
import type { AppDispatch } from '@/core/store/types';
import { isDuplicateMedication, isUnansweredAddOf } from '@/modules/Meds/matching';
import { isEdited, type Medication, type PainCondition } from '@/modules/Meds/model';
import { standardStrengthUnit } from '@/modules/Meds/units';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import type { AllRecords } from '../allRecords';
import { conditionIn, settleCondition } from './conditions';
import { copyIn } from './medications';
import { type RunStore, tryToStore } from './stage';

type Item = Medication | PainCondition;

export interface MedsOnServer {
  readonly condition: readonly PainCondition[];
  readonly medications: readonly Medication[];
}

const NO_COPY = '';

/** A new medication needs none: its add is always repeated, for the entries that name it wait for its id. */
export function needsNote(item: Item): boolean {
  return isEdited(item) && !('nid' in item && item.flag_created);
}

/** A change that was made after the others were noted waits for the next pass. */
export function lacksNote(item: Item): boolean {
  return needsNote(item) && item.sent_over === undefined;
}

/**
 * The server's copy of an item, in so far as only an edit of that item changes it. Purposes also follow the
 * conditions, and a blank after the strength is this phone's own doing in a swap.
 */
function versionOn({ condition, medications }: MedsOnServer, item: Item): string {
  const asText = (facts: readonly unknown[]) => JSON.stringify(facts.map((fact) => fact || null));
  if (!('nid' in item)) {
    const copy = conditionIn(condition, item);
    return copy ? asText([copy.fid, copy.first_symptom, copy.diagnosed]) : NO_COPY;
  }
  const copy = copyIn(medications, item);
  if (!copy) return NO_COPY;
  return asText([
    copy.common_name,
    copy.brand_name,
    String(copy.strength ?? '').trim(),
    standardStrengthUnit(copy.strength_units),
    copy.dosage_units,
    copy.dosage?.length && copy.dosage,
    copy.take_as_value,
    copy.start_date,
    copy.end_date,
    copy.med_notes,
    copy.special_instructions,
  ]);
}

/** Stores with each item what it is about to overwrite. */
export function noteChanges(items: readonly Item[], onServer: MedsOnServer, dispatch: AppDispatch) {
  const notes = items.map((item) => {
    const isAdd = !('nid' in item) && item.fid < 0;
    return [item, { sent_over: versionOn(onServer, item), ...(isAdd && { was_sent: true }) }] as const;
  });
  dispatch({ type: 'MARK_MEDS', payload: new Map(notes) });
  return tryToStore(dispatch);
}

/** It went out over a copy that has changed since: it either arrived or met another phone's change. */
function isOvertaken(item: Item, onServer: MedsOnServer): boolean {
  return item.sent_over !== undefined && item.sent_over !== versionOn(onServer, item);
}

/** A condition that was deleted after its add lost its answer is deleted under the id that the server gave it. */
export function identifyDeletions({ myProfile }: AllRecords, { dispatch, getState }: RunStore): void {
  const held = new Set(selectPainConditions(getState()).map(({ fid }) => fid));
  for (const item of getState().meds.deleted?.condition ?? []) {
    const copy = myProfile?.content?.condition?.find((each) => isUnansweredAddOf(each, item));
    if (!copy || held.has(copy.fid)) continue;
    const payload = { old_fid: item.fid, new_fid: copy.fid };
    dispatch({ type: 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID', payload });
  }
}

/** Gives up the overtaken changes in favour of what the server holds. Tells whether there were any. */
export function dropOvertakenChanges({ myProfile, customLists }: AllRecords, store: RunStore): boolean {
  if (!myProfile?.content) return false;
  const { condition, medications } = myProfile.content;
  const onServer = { condition: condition ?? [], medications: medications ?? [] };
  const dropped = [
    ...dropDeletions(onServer, store),
    ...dropConditions(onServer, store),
    // An edit has changed the medication's list items too, which only the server's lists put right.
    ...(customLists ? dropMedications(onServer, store) : []),
  ];
  return dropped.length > 0;
}

/** A condition of the catalog has the same id when another phone adds it again. */
function dropDeletions(onServer: MedsOnServer, { dispatch, getState }: RunStore): Item[] {
  const overtaken = (getState().meds.deleted?.condition ?? []).filter((item) => isOvertaken(item, onServer));
  for (const { fid } of overtaken) dispatch({ type: 'REMOVE_DELETED_PAIN_CONDITION', payload: fid });
  return overtaken;
}

function dropConditions(onServer: MedsOnServer, { dispatch, getState }: RunStore): Item[] {
  const deleted = getState().meds.deleted?.condition ?? [];
  const condition = onServer.condition.filter(({ fid }) => !deleted.some((each) => each.fid === fid));
  const isNew = (item: PainCondition) => item.flag_created || item.fid < 0;
  const overtaken = selectPainConditions(getState())
    .filter((item) => needsNote(item) && isOvertaken(item, { ...onServer, condition }))
    .filter((item) => conditionIn(condition, item) || !isNew(item));
  for (const item of overtaken) {
    const copy = conditionIn(condition, item);
    if (copy) settleCondition(item, copy, dispatch);
    else unflag([item], dispatch);
  }
  return overtaken;
}

function dropMedications(onServer: MedsOnServer, { dispatch, getState }: RunStore): Item[] {
  const unsent = selectMedications(getState()).filter(isEdited);
  // The server would join it with the one that takes over what it is still called there.
  const isInTheWay = (medication: Medication) => {
    const copy = copyIn(onServer.medications, medication);
    return copy && unsent.some((other) => other !== medication && isDuplicateMedication(copy, other));
  };
  const overtaken = unsent.filter(
    (item) => needsNote(item) && isOvertaken(item, onServer) && !isInTheWay(item),
  );
  if (overtaken.length > 0) unflag(overtaken, dispatch);
  return overtaken;
}

/** The next profile that is merged takes the place of an item without flags. */
function unflag(items: readonly Item[], dispatch: AppDispatch): void {
  const settled = { flag_updated: false, sent_over: undefined };
  dispatch({ type: 'MARK_MEDS', payload: new Map(items.map((item) => [item, settled])) });
}
