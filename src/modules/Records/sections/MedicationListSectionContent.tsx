/*
 * Brings together the user's list of alleviating factors and the medications held by the edited
 * record. The sorted factors yield an optional nothing item and the known medications, which are
 * spread into one row for each form and matched to the record by `nid`. With no known medication,
 * a button to the search takes the place of the footer.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isNothingNamedField, sortFieldsByPostition } from '@/modules/Fields/display';
import { medicationForms, medicationsOf } from '@/modules/Fields/medicationForms';
import { openMedicationSearch } from '@/modules/Meds/openMedicationSearch';
import { Button, SectionBody, type SectionBodyProps, Text } from '@/shared/components';
import { checkMedication, checkNoMedications } from '../editing';
import type { RecordMedications } from '../model';
import { Records } from '../texts';
import { ListFooter } from './ListFooter';
import { MedicationItem } from './MedicationItem';
import { NothingItem } from './NothingItem';
import { useEverHeld } from './useListedValues';

/**
 * One shared object: a new `{}` from the selector would count as a change each time and cause
 * needless renders.
 */
const noMedications: RecordMedications = {};

/** The user's medications: which were taken, how much, and what they did to the pain. */
export function MedicationListSectionContent({ expanded }: SectionBodyProps) {
  const dispatch = useAppDispatch();
  const list = useAppSelector(({ fields }) => fields.alleviating_factor);
  const items = useMemo(() => sortFieldsByPostition(list), [list]);
  const medications = useAppSelector(({ records }) => records.current.record?.medications ?? noMedications);
  const noneTaken = useAppSelector(({ records }) => Boolean(records.current.record?.no_medications));
  const nothing = items.find(({ name }) => isNothingNamedField(name));
  // These are whole medications, not forms: a hidden one with two forms adds 1 to the hidden
  // count.
  const known = medicationsOf(items);
  // Remembers what was held, so that a hidden medication does not vanish when it is unticked.
  // Object keys are strings, hence the `String` around `nid` in the filter below.
  const held = useEverHeld(Object.keys(medications));

  const pressNothing = () => {
    // `noneTaken` and `medications` are those of the last render, so this dispatch does not change
    // what the next step reads.
    dispatch(checkNoMedications(!noneTaken));
    // A record from elsewhere may hold medications all the same; taking the declaration back keeps them.
    if (noneTaken) Object.keys(medications).forEach((nid) => dispatch(checkMedication({ nid })));
  };
  return (
    <SectionBody expanded={expanded}>
      {nothing && <NothingItem item={nothing} checked={noneTaken} onPress={pressNothing} />}
      {medicationForms(known)
        .filter(({ item, variant }) => item.show || held.includes(String(variant.nid)))
        .map(({ key, ...form }) => (
          <MedicationItem key={key} {...form} taken={medications[form.variant.nid]} noneTaken={noneTaken} />
        ))}
      {known.length === 0 ? (
        <>
          <Text textSecondary center style={styles.empty}>
            {Records.text('medications_section_no_medications')}
          </Text>
          <Button
            outlined
            text={Records.text('medications_section_add_button')}
            tag="medications_add_list"
            onPress={() => dispatch(openMedicationSearch())}
            style={styles.add}
          />
        </>
      ) : (
        <ListFooter
          hiddenCount={known.filter(({ show }) => !show).length}
          screen="editFactorMedicationsList"
          tag="medications_edit_list"
        />
      )}
    </SectionBody>
  );
}

const styles = StyleSheet.create({ empty: { marginVertical: 10 }, add: { minHeight: 48, marginTop: 5 } });
