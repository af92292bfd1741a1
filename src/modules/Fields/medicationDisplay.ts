import { getLang } from '@/core/catalogs/getLang';
import { withDecimalMark } from '@/core/numbers';
import { Meds } from '@/modules/Meds/texts';
import type { FactorMedication, FieldItem } from './model';

/** Marks a mixture of several ingredients in a medication's name, by the server's language code. */
export const MIXT_SUFFIX: Readonly<Record<string, string>> = {
  en: 'mixt',
  de: 'Kombi',
  es: 'combinados',
  fr: 'Combi',
  ko: '혼합',
  ru: 'комб.',
  'zh-hans': '的联合用药',
};

type MedicationFactorItem = Partial<Pick<FieldItem, 'name' | 'translations' | 'medication'>>;

function translationOf(factor: MedicationFactorItem): string | undefined {
  return factor.translations?.find(({ language }) => language === getLang())?.value;
}

/** Stored names and the server's translations end in the unit as English writes it. */
function withLocalUnit(text: string): string {
  return text.replace(
    /(\d)(µg|mg|g)$/,
    (_, digit: string, unit: 'µg' | 'mg' | 'g') => digit + Meds.text(`constants_strength_unit_${unit}`),
  );
}

/** A translation reads "Ibuprofeno (Advil) - 200mg"; what it lacks comes from the item itself. */
export function getMedicationNameAndBrand(factor: MedicationFactorItem, item: FactorMedication) {
  const translation = translationOf(factor) ?? '';
  const brandPart = /\((.*?)\)/s.exec(translation);
  const strengthPart = /\) -( .*)/s.exec(translation);
  const ownStrength = /^[0-9\s]/.test(item.strength ?? '') ? ` ${item.strength}` : '';

  const translatedStrength = withLocalUnit(strengthPart?.[1] ?? ownStrength);
  const translatedBrand = brandPart?.[1] || item.brand;
  const translatedName = translation.slice(0, brandPart?.index ?? 0).trim() || item.medication;
  const names =
    item.brand === 'Generic'
      ? {
          name: translatedName + translatedStrength,
          brand: Meds.text('medication_list_generic_label'),
        }
      : { name: translatedBrand + translatedStrength, brand: translatedName };
  return { ...names, translatedName, translatedBrand, translatedStrength };
}

/** One line for a medication, as the screen shows it: in German "Advil (Ibuprofen) - 7,5mg". */
export function formatMedicationField(factor?: MedicationFactorItem | null): string | undefined {
  const line = medicationLine(factor);
  return line && withDecimalMark(line);
}

/** The same line as the server gets it: "Advil (Ibuprofen) - 7.5mg". */
export function medicationLine(factor?: MedicationFactorItem | null): string | undefined {
  const item = factor?.medication?.[0];
  if (!factor || !item) return factor?.name;
  if (item.brand === 'Generic') {
    const generic = Meds.text('medication_list_generic_label');
    const line = translationOf(factor) ?? factor.name;
    return line && withLocalUnit(line.replace('Generic', () => generic));
  }
  const { translatedBrand, translatedName, translatedStrength } = getMedicationNameAndBrand(factor, item);
  return `${translatedBrand} (${translatedName})${translatedStrength && ` -${translatedStrength}`}`;
}

/** The ingredients in the translated name of a mixture. */
export function getMixtNames(text: string): string[] {
  const language = getLang();
  return text
    .replace(MIXT_SUFFIX[language] ?? '', '')
    .trim()
    .split(language === 'zh-hans' ? '、' : '-')
    .map((name) => name.trim());
}
