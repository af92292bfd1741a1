import type { AppThunk } from '@/core/store/types';

/** Only clinics send questionnaires, and no clinic can be joined yet. */
export function retrieveQuestionnaires(): AppThunk<Promise<void>> {
  return () => Promise.resolve();
}
