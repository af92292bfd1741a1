/*
 * Makes the two lines of a medication's row and sorts medications into current and previous ones.
 * Both lines ask isGeneric which name goes where, so a generic shows its common name in the title
 * and a label below it.
 */
import { collatorOf } from '@/core/catalogs/collatorOf';
import { isCurrentMedication } from '@/modules/Meds/days';
import type { Medication } from '@/modules/Meds/model';
import { shownName } from '@/modules/Meds/names';
import { Meds } from '@/modules/Meds/texts';
import { formatStrength } from '@/modules/Meds/units';

/**
 * The brand search stores exactly "Generic" when the user's brand is missing from the catalog; it
 * counts the same as an empty brand.
 */
const isGeneric = ({ brand_name }: Medication) => !brand_name || brand_name === 'Generic';

/** "Advil - 200 mg"; without a brand, the common name takes its place. */
export function medicationTitle(medication: Medication, commonName = shownName(medication)): string {
  const { brand_name, strength, strength_units } = medication;
  const name = isGeneric(medication) ? commonName : brand_name;
  // A null or empty strength leaves the name alone, without a dangling dash.
  return strength ? `${name} - ${formatStrength(strength, strength_units, ' ')}` : name;
}

export function medicationSubtitle(medication: Medication): string {
  return isGeneric(medication) ? Meds.text('medication_list_generic_label') : shownName(medication);
}

/**
 * Sorts a copy, since sort works in place and the list comes from the store. Filtering keeps the
 * order, and one value of now puts each medication in exactly one group. A generic is sorted by
 * its stored common name.
 */
export function groupMedications(medications: readonly Medication[], now = Date.now()) {
  const { compare } = collatorOf(Meds.getLanguage());
  const keyOf = (medication: Medication) => medicationTitle(medication, medication.common_name);
  const sorted = [...medications].sort((a, b) => compare(keyOf(a), keyOf(b)));
  return {
    current: sorted.filter((medication) => isCurrentMedication(medication, now)),
    previous: sorted.filter((medication) => !isCurrentMedication(medication, now)),
  };
}
