import { getLang } from '@/core/catalogs/getLang';
import type { PainCondition, PainConditionSearchResult } from '@/modules/Meds/model';

/** A name that the user can choose for a condition. One of their own has no fid. */
export interface ConditionPick {
  readonly fid?: number;
  readonly value: string;
  readonly preferred_language?: string;
}

/** A result is offered under the name that matched and, if it has one, under its name in the user's language. */
export function picksOf(results: readonly PainConditionSearchResult[]): ConditionPick[] {
  const language = getLang();
  return results.flatMap(({ fid, matched_value, matched_language, translated_value, preferred_language }) => [
    {
      fid,
      value: matched_value,
      preferred_language:
        preferred_language ?? (matched_language === language ? undefined : matched_language),
    },
    ...(translated_value ? [{ fid, value: translated_value, preferred_language: language }] : []),
  ]);
}

export function holdsPick(conditions: readonly PainCondition[], pick: ConditionPick): boolean {
  return conditions.some(({ fid, value }) => value === pick.value || fid === pick.fid);
}
