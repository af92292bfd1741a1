/*
 * Supplies the section bodies and counters of the overlay picker, for plain lists and for
 * medications. Bodies pass a toggle thunk to `useChoose`, which dispatches it and turns a refusal
 * into a toast. Bodies and counters both read `records.overlays`, so they agree without passing
 * anything to each other.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { medicationLabels, medicationsOf } from '@/modules/Fields/medicationForms';
import type { FieldType } from '@/modules/Fields/model';
import { Counter, SectionBody, type SectionBodyProps, Toast } from '@/shared/components';
import { EditListButton } from '../lists/EditListButton';
import { MedicationRow } from '../lists/MedicationRow';
import { ValueRows } from '../lists/ValueRows';
import { Filter } from '../texts';
import { chosenEffects, toggleMedicationOverlay, toggleOverlay } from './overlayActions';

interface ListProps extends SectionBodyProps {
  readonly field: FieldType;
}

/** Makes a choice, and tells the user when the limit stands in its way. */
function useChoose() {
  const dispatch = useAppDispatch();
  return (choice: AppThunk<boolean>) => {
    if (!dispatch(choice))
      Toast.show({ text: Filter.text('overlays_screen_overlays_limit_error_toast_text') });
  };
}

export function OverlayListSectionContent({ field, expanded }: ListProps) {
  const choose = useChoose();
  // Overlays are stored by name and not by id, so the check has to compare names.
  const names = useAppSelector(({ records }) => records.overlays[field]) ?? [];
  return (
    <SectionBody expanded={expanded}>
      <ValueRows
        field={field}
        isChecked={({ name }) => names.includes(name)}
        onPress={(item) => choose(toggleOverlay(field, item))}
      />
      <EditListButton list={field} />
    </SectionBody>
  );
}

/** The factor lists hold medications too, which have a section of their own. */
export function OverlayListSectionCounter({ field }: ListProps) {
  // If Advil is a medication, a list of Advil and Rest counts as 1. The selector returns a number,
  // so the arrays it builds on the way cause no extra renders.
  const count = useAppSelector(({ fields, records }) => {
    const medications = medicationsOf(fields.alleviating_factor).map(({ name }) => name);
    return records.overlays[field]?.filter((name) => !medications.includes(name)).length ?? 0;
  });
  return <Counter value={count} />;
}

/**
 * Gives the list and its counter the same rows. A hidden medication stays while it has a chosen
 * effect, so that it can still be dropped. The rows are built outside the selectors, because a
 * selector that returned a new array would look changed each time.
 */
function useMedicationRows() {
  const overlays = useAppSelector(({ records }) => records.overlays);
  return medicationsOf(useAppSelector(({ fields }) => fields.alleviating_factor))
    .map((item) => ({ item, chosen: chosenEffects(overlays, item) }))
    .filter(({ item, chosen }) => item.show || chosen.length > 0);
}

export function OverlayMedicationListSectionContent({ expanded }: SectionBodyProps) {
  const choose = useChoose();
  // Since overlays go by name, the forms of a medication cannot be told apart here: it gets one
  // row, labelled by its first form.
  return (
    <SectionBody expanded={expanded}>
      {useMedicationRows().map(({ item, chosen }) => (
        <MedicationRow
          key={item.id}
          labels={medicationLabels({ item, variant: item.medication[0], hasTwin: false })}
          chosen={chosen}
          onPress={(effect) => choose(toggleMedicationOverlay(item, effect))}
        />
      ))}
      <EditListButton list="medications" />
    </SectionBody>
  );
}

/**
 * Adds up effects and not rows: two medications with two effects and one effect show 3.
 */
export function OverlayMedicationSectionCounter() {
  return <Counter value={useMedicationRows().reduce((sum, { chosen }) => sum + chosen.length, 0)} />;
}
