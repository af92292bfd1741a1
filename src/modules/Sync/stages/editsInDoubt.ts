// The server keeps no versions of medications and conditions. So an edit notes what it is sent over, and when its
// answer is lost, a later fetch tells whether sending it again could undo another phone's change.
import type { AppDispatch } from '@/core/store/types';
import { isDuplicateMedication } from '@/modules/Meds/matching';
import { isUnsent, type Medication, type PainCondition, type SyncFlags } from '@/modules/Meds/model';
import { standardStrengthUnit } from '@/modules/Meds/units';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import type { AllRecords } from '../allRecords';
import { copyIn } from './medications';
import type { RunStore } from './stage';

type Item = Medication | PainCondition;

export interface MedsOnServer {
  readonly condition: readonly PainCondition[];
  readonly medications: readonly Medication[];
}

/** Sent over nothing, an edit adds the item anew, and is repeated like any add. */
const NO_COPY = '';

export function isEdit({ flag_updated, flag_created }: SyncFlags): boolean {
  return Boolean(flag_updated && !flag_created);
}

/** An edit that was made after the others were noted waits for the next pass. */
export function lacksNote(item: Item): boolean {
  return isEdit(item) && item.sent_over === undefined;
}

/**
 * The server's copy of an item, in so far as only an edit of that item changes it. Purposes also follow the
 * conditions, and a blank after the strength is this phone's own doing in a swap.
 */
function versionOn({ condition, medications }: MedsOnServer, item: Item): string | undefined {
  const asText = (facts: readonly unknown[]) => JSON.stringify(facts.map((fact) => fact || null));
  if (!('nid' in item)) {
    const copy = condition.find(({ fid }) => fid === item.fid);
    return copy && asText([copy.first_symptom, copy.diagnosed]);
  }
  const copy = copyIn(medications, item);
  return (
    copy &&
    asText([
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
    ])
  );
}

/** Notes on each edit what it is about to overwrite. */
export function noteEdits(items: readonly Item[], onServer: MedsOnServer, dispatch: AppDispatch): void {
  const notes = items.map((item) => [item, { sent_over: versionOn(onServer, item) ?? NO_COPY }] as const);
  dispatch({ type: 'MARK_MEDS', payload: new Map(notes) });
}

/**
 * Gives up the edits that went out over a copy that has changed since: they either arrived or met another
 * phone's change. Tells whether there were any.
 */
export function dropOvertakenEdits({ myProfile, customLists }: AllRecords, store: RunStore): boolean {
  if (!myProfile?.content) return false;
  const { condition, medications } = myProfile.content;
  const onServer = { condition: condition ?? [], medications: medications ?? [] };
  const isOvertaken = (item: Item) =>
    isEdit(item) && Boolean(item.sent_over) && item.sent_over !== versionOn(onServer, item);

  const unsent = selectMedications(store.getState()).filter(isUnsent);
  // The server would join it with the one that takes over what it is still called there.
  const isInTheWay = (medication: Medication) => {
    const copy = copyIn(onServer.medications, medication);
    return copy && unsent.some((other) => other !== medication && isDuplicateMedication(copy, other));
  };
  const overtaken = [
    ...selectPainConditions(store.getState()),
    // An edit has changed the medication's list items too, which only the server's lists put right.
    ...(customLists ? unsent.filter((medication) => !isInTheWay(medication)) : []),
  ].filter(isOvertaken);
  if (overtaken.length === 0) return false;

  const settled = { flag_updated: false, sent_over: undefined };
  store.dispatch({ type: 'MARK_MEDS', payload: new Map(overtaken.map((item) => [item, settled])) });
  return true;
}
