import { phrase } from '@/core/catalogs/phrase';
import { withDecimalMark } from '@/core/numbers';
import { formLabel } from '@/modules/Meds/formLabel';
import { defaultDosageUnit, findDosageUnit } from '@/modules/Meds/units';
import { getMedicationNameAndBrand } from './medicationDisplay';
import type { FactorMedication, FieldItem } from './model';

type MedicationItem = FieldItem & {
  readonly medication: readonly [FactorMedication, ...FactorMedication[]];
};

/** The medications of a factor list, hidden ones included, in the list's own order. */
export function medicationsOf(list: readonly (FieldItem | null)[]): MedicationItem[] {
  return list.filter((item): item is MedicationItem => Boolean(item?.medication?.length && !item.deleted));
}

/** One of the forms in which a medication is taken: tablets and drops share an item once the server knows both. */
export interface MedicationForm {
  /** Stays the same when the server gives the medication its id. */
  readonly key: string;
  readonly item: MedicationItem;
  readonly variant: FactorMedication;
  /** Only its form tells it from another one. */
  readonly hasTwin: boolean;
}

export function medicationForms(items: readonly MedicationItem[]): MedicationForm[] {
  const names = items.flatMap(({ name, medication }) => medication.map(() => name));
  return items.flatMap((item) =>
    item.medication.map((variant, index) => ({
      key: `${item.id}-${index}`,
      item,
      variant,
      hasTwin: names.filter((name) => name === item.name).length > 1,
    })),
  );
}

/** What a row that stands for a medication shows of it. */
export function medicationLabels({ item, variant, hasTwin }: Omit<MedicationForm, 'key'>) {
  const { name, brand } = getMedicationNameAndBrand(item, variant);
  const form = findDosageUnit(variant.units || defaultDosageUnit);
  return {
    label: withDecimalMark(name),
    secondaryLabel: hasTwin && form ? [brand, formLabel(form)].join(phrase('list_separator')) : brand,
    brvicon: form?.icon_code,
  };
}
