import { getLang } from '../../core/catalogs/getLang';
import type { Medication, Translation } from '../Meds/model';
import { Meds } from '../Meds/texts';
import { getStrengthUnits } from '../Meds/units';
import type { FACTOR_FIELDS, NewMedicationFactor } from './model';

/** The entry that stands for a medication in a factor list. */
export function prepareFactor(
  medication: Medication,
  type: (typeof FACTOR_FIELDS)[number],
): NewMedicationFactor {
  const { common_name, brand_name, strength, strength_units } = medication;
  const units = getStrengthUnits(strength_units);
  return {
    fid: medication.fid,
    name: entryName(common_name, brand_name, strength && `${strength}${strength_units}`),
    translations: translationsOf(medication)?.map(({ language, value }) => ({
      language,
      value: entryName(value, brandLabel(brand_name), strength && `${strength}${units}`),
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
        strength: `${strength ?? ''}${units}`,
        units: medication.dosage_units,
        dosages: (medication.dosage ?? []).map(({ value }) => value),
        nid: medication.nid,
        icon_code: null,
        icon_colour: null,
      },
    ],
  };
}

/** The server finds the entry by this text, and the medication display reads it back. */
function entryName(name: string, brand: string, strength?: string | null): string {
  return `${name} (${brand})${strength ? ` - ${strength}` : ''}`;
}

function brandLabel(brand: string): string {
  return brand === 'Generic' ? Meds.text('medication_list_generic_label') : brand;
}

function translationsOf(medication: Medication): readonly Translation[] | undefined {
  if (medication.common_name_translations) return medication.common_name_translations;
  const value = medication.common_name_translation;
  return value ? [{ language: getLang(), value }] : undefined;
}
