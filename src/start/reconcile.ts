import type { Findings } from '@/core/persistence/restoreState';
import type { RootState } from '@/core/store/types';
import { FIELDS_ALL } from '@/modules/Fields/model';
import { refillLists, reserveSlots } from '@/modules/Fields/storedShape';
import { withoutDoubles } from '@/modules/Records/storedShape';
import { withoutGuessedConsent } from '@/modules/Settings/storedShape';

/** The ids of list values that entries and the filter hold. Overlays hold names. */
function heldIds({ records, filter }: RootState) {
  const { fields = [], factors = {} } = filter.current;
  return [
    ...records.list.map((entry) => entry.fields),
    ...records.deleted.map((entry) => entry.fields),
    ...fields.map(({ field, id }) => ({ [field]: [id] })),
    { alleviating_factor: Object.keys(factors).map(Number) },
  ];
}

/** Makes the restored slices agree with each other, so that a gap in one makes nothing false in another. */
export function reconcile(state: RootState, findings: Findings): RootState {
  const { hasGap, hasAnyGap, wasRead } = findings;
  const damaged = FIELDS_ALL.filter((type) => hasGap('fields', type));
  const unread = FIELDS_ALL.filter((type) => !wasRead('fields', type));
  // The wizard would give its medications the ids of those that the user has.
  const skipsWizard = hasGap('intro') && state.records.list.length > 0;
  return {
    ...state,
    records: withoutDoubles(state.records),
    fields: reserveSlots(refillLists(state.fields, damaged, unread), heldIds(state)),
    settings: withoutGuessedConsent(state.settings, findings),
    intro: skipsWizard
      ? { ...state.intro, wizardFirstStepViewed: true, wizardSecondStepViewed: true, wizardViewed: true }
      : state.intro,
    // The next sync fetches everything, and so brings back what the server has of the loss.
    sync: hasAnyGap ? { ...state.sync, last_updated: 0 } : state.sync,
  };
}
