import type { RootState } from '@/core/store/types';
import { type FieldItem, FIELDS_ALL, isPending } from '@/modules/Fields/model';
import { isUnsent } from '@/modules/Meds/model';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';

function hasUnsentEntries({ records, sync }: RootState): boolean {
  return (
    records.list.some((entry) => entry.flag_updated) ||
    records.deleted.some((entry) => entry.flag_updated && (entry.idOnServer || sync.creations_in_doubt))
  );
}

function hasUnsentValues({ fields }: RootState): boolean {
  const isOwn = (item: FieldItem) => !item.systemDefault && !item.isMedication;
  // The ineffective list only mirrors the alleviating one.
  return FIELDS_ALL.filter((type) => type !== 'ineffective_factor').some((type) =>
    fields[type].some((item) => item && isOwn(item) && isPending(item)),
  );
}

/** Facts about the user, medications and conditions. */
export function hasUnsentProfile(state: RootState): boolean {
  const { condition = [], medications = [] } = state.meds.deleted ?? {};
  const items = [...selectMedications(state), ...selectPainConditions(state)];
  const isDeletionWaiting = condition.length + medications.length > 0;
  return Boolean(state.profile.unsent) || isDeletionWaiting || items.some(isUnsent);
}

/** Whether the server lacks something of what it makes reports from. */
export function hasUnsentDiary(state: RootState): boolean {
  const { is_server_behind = false } = state.sync;
  return is_server_behind || hasUnsentEntries(state) || hasUnsentValues(state) || hasUnsentProfile(state);
}

/** Whether a logout now would lose something that the user wrote or deleted. */
export function hasUnsentData(state: RootState): boolean {
  return hasUnsentDiary(state) || Object.keys(state.answers).length > 0;
}

/** Whether the device holds a diary that belongs to no account, and so will go to the first one that logs in. */
export function hasOwnerlessDiary(state: RootState): boolean {
  return !state.auth.user && state.sync.owner_id === undefined && hasUnsentDiary(state);
}
