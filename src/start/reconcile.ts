import type { Findings } from '@/core/persistence/restoreState';
import type { RootState } from '@/core/store/types';
import { FIELDS_ALL } from '@/modules/Fields/model';
import { refillLists, reserveSlots } from '@/modules/Fields/storedShape';
import { selectMedications } from '@/modules/Profile/selectors';
import { withOwnedProgress } from '@/modules/Questionnaires/storedShape';
import { draftsOf } from '@/modules/Records/begun';
import type { RecordDraft } from '@/modules/Records/model';
import { withoutDoubles } from '@/modules/Records/storedShape';
import { withoutGuessedConsent } from '@/modules/Settings/storedShape';

/** The ids of list values that entries and the filter hold. Overlays hold names. */
function heldIds({ records, filter }: RootState) {
  const { fields = [], factors = {} } = filter.current;
  return [
    ...records.list.map((entry) => entry.fields),
    ...records.deleted.map((entry) => entry.fields),
    ...Object.values(records.begun).map((draft: RecordDraft) => draft.fields),
    ...fields.map(({ field, id }) => ({ [field]: [id] })),
    { alleviating_factor: Object.keys(factors).map(Number) },
  ];
}

/**
 * Higher than the ids that a list or the offline medications reach in ordinary use. Drawn by chance, because the
 * entries that can't be read may hold the ids that were handed out after an earlier bad read.
 */
function drawUnusedId(random: () => number): number {
  return 1000 + Math.floor(random() * 4000);
}

/** Whether the wizard would run over an existing diary, and give its medications the ids of the user's. */
function wouldRepeatWizard(state: RootState, { hasGap }: Findings): boolean {
  if (state.intro.wizardSecondStepViewed) return false;
  return state.records.list.length > 0 || selectMedications(state).length > 0 || hasGap('records', 'list');
}

/** Makes the restored slices agree with each other, so that a gap in one makes nothing false in another. */
export function reconcile(state: RootState, findings: Findings, random: () => number): RootState {
  const { hasGap, hasAnyGap, wasRead } = findings;
  const damaged = FIELDS_ALL.filter((type) => hasGap('fields', type));
  const unread = FIELDS_ALL.filter((type) => !wasRead('fields', type));
  // Entries that come back later hold ids too. Where their list is gone as well, nothing tells which.
  const lacksEntries = hasGap('records', 'list');
  const unusedId = lacksEntries ? drawUnusedId(random) : 0;
  const unknownIds = lacksEntries ? damaged.map((type) => ({ [type]: [unusedId] })) : [];
  return {
    ...state,
    records: { ...withoutDoubles(state.records), current: draftsOf(state.records.begun) },
    questionnaires: withOwnedProgress(state.questionnaires),
    fields: reserveSlots(refillLists(state.fields, damaged, unread), [...heldIds(state), ...unknownIds]),
    meds: lacksEntries && hasGap('meds') ? { ...state.meds, offline_nid: -unusedId } : state.meds,
    settings: withoutGuessedConsent(state.settings, findings),
    intro: wouldRepeatWizard(state, findings)
      ? { ...state.intro, wizardFirstStepViewed: true, wizardSecondStepViewed: true, wizardViewed: true }
      : state.intro,
    // The next sync fetches everything, and so brings back what the server has of the loss.
    sync: hasAnyGap ? { ...state.sync, last_updated: 0, merged_until: 0 } : state.sync,
  };
}
