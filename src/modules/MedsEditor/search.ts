/*
 * Searches the catalog for brands, medications and conditions, and records the course of each
 * search in the store. The three exported searches supply their server call and actions to one
 * shared routine, which dispatches the start, then either the results or the failure. Callers also
 * get the results directly as the thunk's promise.
 */
import { callServer } from '@/core/server/callServer';
import { toErrorResult } from '@/core/server/failures';
import { latestRequest } from '@/core/server/session';
import type { AppAction, AppThunk } from '@/core/store/types';
import type { MedicationSearchResult, MedsAction, PainConditionSearchResult } from '@/modules/Meds/model';

interface Search<Result> {
  /**
   * Its type also names the kind of search, so a brand search doesn't outdate a medication search.
   */
  readonly started: AppAction;
  /** Null clears the results without asking the server. */
  readonly call: AppThunk<Promise<readonly Result[]>> | null;
  readonly found: (results: readonly Result[]) => AppAction;
  readonly failed: (message: string) => AppAction;
}

/** Only the latest search of a kind counts: an earlier one that ends after it has begun finds nothing. */
function search<Result>({
  started,
  call,
  found,
  failed,
}: Search<Result>): AppThunk<Promise<readonly Result[]>> {
  return async (dispatch) => {
    // This comes before the server call, so that a search begun during the wait outdates this one.
    // After 'migr' and then 'arthritis', only the second may write to the store.
    const isLatest = dispatch(latestRequest(started.type));
    dispatch(started);
    try {
      // Without a call the empty list still goes through found, which replaces the earlier
      // results.
      const results = call ? await dispatch(call) : [];
      if (!isLatest()) return [];
      dispatch(found(results));
      return results;
    } catch (failure) {
      // The failure of an outdated search is swallowed: neither its caller nor the store hears of
      // it, as the later search now owns the state.
      if (!isLatest()) return [];
      dispatch(failed(toErrorResult(failure).result_msg ?? ''));
      // The caller gets the failure itself, while the store keeps only its message.
      throw failure;
    }
  };
}

/**
 * The common name goes to the server along with the typed value; without one, an empty string is
 * sent.
 */
export function searchBrand(value: string | null, common_name = ''): AppThunk<Promise<readonly string[]>> {
  const reason = 'SEARCH_BRANDS_REQUEST';
  return search({
    started: { type: reason },
    call: value === null ? null : callServer('coreFindMedicationBrandPost', { value, common_name }, reason),
    found: (payload) => ({ type: 'SEARCH_BRANDS_SUCCESS', payload }),
    failed: (payload) => ({ type: 'SEARCH_BRANDS_FAILURE', payload }),
  });
}

export function searchMedication(value: string | null): AppThunk<Promise<readonly MedicationSearchResult[]>> {
  const reason = 'SEARCH_MEDICATION_FAILURE';
  return search({
    started: { type: 'SEARCH_MEDICATION_REQUEST' },
    call: value === null ? null : callServer('coreFindMedicationPost', { value }, reason),
    found: (payload) => ({ type: 'SEARCH_MEDICATION_SUCCESS', payload }),
    failed: (payload) => ({ type: reason, payload }),
  });
}

export function searchPainCondition(
  value: string | null,
): AppThunk<Promise<readonly PainConditionSearchResult[]>> {
  const reason = 'SEARCH_CONDITION_FAILURE';
  return search({
    started: { type: 'SEARCH_CONDITION_REQUEST' },
    call: value === null ? null : callServer('coreFindConditionPost', { value }, reason),
    found: (payload) => ({ type: 'SEARCH_CONDITION_SUCCESS', payload }),
    failed: (payload) => ({ type: reason, payload }),
  });
}

export function removeNetworkErrorForMedicationsBrands(): MedsAction {
  return { type: 'REMOVE_NETWORK_ERROR_FOR_MEDICATIONS_BRANDS' };
}
