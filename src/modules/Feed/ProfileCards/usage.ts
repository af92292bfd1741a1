import type { MedicationId } from '@/modules/Meds/model';
import type { DiaryRecord, EffectType } from '@/modules/Records/model';

export type Usage = Readonly<Record<EffectType, number>>;

/** How often a medication had each effect, in whole per cent rounded down. Undefined when it never had one. */
export function usageOf(nid: MedicationId, list: readonly DiaryRecord[]): Usage | undefined {
  const counts = { alleviating: 0, ineffective: 0, aggravating: 0 };
  for (const entry of list) {
    const taken = entry.type === 'PainRecord' && entry.medications[nid];
    if (taken) counts[taken.typeOfMedication] += 1;
  }
  const { alleviating, ineffective, aggravating } = counts;
  const total = alleviating + ineffective + aggravating;
  if (total === 0) return undefined;
  // Dividing first would make 28.999… of 29.
  const share = (count: number) => Math.floor((count * 100) / total);
  return {
    alleviating: share(alleviating),
    ineffective: share(ineffective),
    aggravating: share(aggravating),
  };
}
