/*
 * Builds the factor item, still without an id, that stands for a medication in one of the three
 * factor lists. The name is put together from the stored English parts, and each translation goes
 * through the same factorName, so that the display code can take it apart again.
 */
import { getLang } from '@/core/catalogs/getLang';
import type { Medication, Translation } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import { getStrengthUnits } from '@/modules/Meds/units';
import { factorName } from './factorName';
import type { FACTOR_FIELDS, NewMedicationFactor } from './model';

/** The item that stands for a medication in a factor list. */
export function prepareFactor(
  medication: Medication,
  type: (typeof FACTOR_FIELDS)[number],
): NewMedicationFactor {
  const { common_name, brand_name, strength, strength_units } = medication;
  // Without a strength only the unit remains, as in "mg"; the display then shows no strength,
  // since it looks for a leading digit.
  const shownStrength = `${strength ?? ''}${getStrengthUnits(strength_units)}`;
  return {
    fid: medication.fid,
    name: factorName(common_name, brand_name, strength && `${strength}${strength_units}`),
    translations: translationsOf(medication)?.map(({ language, value }) => ({
      language,
      value: factorName(value, brandLabel(brand_name), strength && shownStrength),
    })),
    show: 1,
    position: 0,
    type,
    systemDefault: false,
    isMedication: true,
    medication: [
      {
        medication: common_name,
        brand: brand_name,
        strength: shownStrength,
        units: medication.dosage_units,
        dosages: (medication.dosage ?? []).map(({ value }) => value),
        nid: medication.nid,
        icon_code: null,
        icon_colour: null,
      },
    ],
  };
}

function brandLabel(brand: string): string {
  // Only translations get the local label: name and brand keep "Generic", which the display
  // compares against.
  return brand === 'Generic' ? Meds.text('medication_list_generic_label') : brand;
}

function translationsOf(medication: Medication): readonly Translation[] | undefined {
  // A full set of translations wins; a single one is filed under the current language.
  if (medication.common_name_translations) return medication.common_name_translations;
  const value = medication.common_name_translation;
  return value ? [{ language: getLang(), value }] : undefined;
}
