/*
 * Supplies the numbers beside the headers of the two lists.
 */
import { useAppSelector } from '@/core/store/hooks';
import { isCurrentMedication } from '@/modules/Meds/days';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import { Counter } from '@/shared/components';

export function PainConditionsCounter() {
  return <Counter value={useAppSelector(selectPainConditions).length} />;
}

export function MedicationListCounter() {
  // Medications that are not current are left out, so the number can be lower than the list is
  // long.
  const current = useAppSelector(selectMedications).filter((medication) => isCurrentMedication(medication));
  return <Counter value={current.length} />;
}
