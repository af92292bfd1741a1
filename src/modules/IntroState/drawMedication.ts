import { type CatalogMedication, medicationParser } from '@/modules/Meds/medicationParser';
import type { OfflineIds } from '@/modules/Meds/model';
import { defaultDosageUnit, defaultStrengthUnit } from '@/modules/Meds/units';
import type { AddedStrength } from './model';

/** The ids that lie a number of steps further on. */
export function idsAfter(ids: OfflineIds, steps: number): OfflineIds {
  return { id: ids.id + steps, fid: ids.fid - steps, nid: ids.nid - steps };
}

/**
 * A catalog medication as the wizard lists it. Each strength may become a medication of its own, so each one
 * reserves its ids; the medication itself comes after them.
 */
export function drawMedication(source: CatalogMedication, firstIds: OfflineIds) {
  const { dosages, strength_units_in_order, dosage_units_in_order } = medicationParser(source);
  const added_strengths = dosages.map(({ strength_unit, strengths_concatenated }, index): AddedStrength => ({
    id: index + 1,
    strength: strengths_concatenated,
    strength_units: strength_unit,
    selected: false,
    ids: idsAfter(firstIds, index),
  }));
  return {
    medication: {
      ...idsAfter(firstIds, dosages.length),
      strength: null,
      strength_units: strength_units_in_order[0]?.value ?? defaultStrengthUnit,
      dosage_units: dosage_units_in_order[0]?.value ?? defaultDosageUnit,
      purpose: [],
      dosage: [],
      start_date: null,
      end_date: null,
      med_notes: null,
      special_instructions: null,
      flag_created: true,
      added_strengths,
      strength_units_in_order,
      dosage_units_in_order,
    },
    nextIds: idsAfter(firstIds, dosages.length + 1),
  };
}
