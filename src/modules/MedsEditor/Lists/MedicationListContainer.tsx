/*
 * Draws the profile's medications in two groups and starts adding, editing and deleting from them.
 * groupMedications splits and sorts the list, and one renderRow serves both groups, turning gray
 * for previous medications. Editing and adding leave through dispatched actions; deleting runs in
 * useMedicationDeletion, which also gives a row its message while its medication is being removed.
 */
import { View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Medication } from '@/modules/Meds/model';
import { openMedicationSearch } from '@/modules/Meds/openMedicationSearch';
import { Meds } from '@/modules/Meds/texts';
import { findDosageUnit } from '@/modules/Meds/units';
import { selectMedications } from '@/modules/Profile/selectors';
import { Icon, Text, useThemeContext } from '@/shared/components';
import { openMedicationEditor } from '../openEditors';
import { ItemRow } from '../parts/ItemRow';
import { AddButton, EmptyList, ListHeading } from './listParts';
import { groupMedications, medicationSubtitle, medicationTitle } from './medicationRows';
import { useMedicationDeletion } from './useDeletion';

/** The profile's medications, current ones first. Its host scrolls it and keeps it off the edges. */
export function MedicationListContainer() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // The groups are worked out on each render with the current time. No timer runs, so a medication
  // that ends while the list is open changes groups at the next render.
  const { current, previous } = groupMedications(useAppSelector(selectMedications));
  const { deleteWithDialog, deletingTextOf } = useMedicationDeletion();

  const renderRow = (medication: Medication, isPrevious: boolean) => {
    const { nid, dosage_units } = medication;
    // Units without a known form leave the row without a glyph.
    const form = findDosageUnit(dosage_units);
    const title = medicationTitle(medication);
    const color = isPrevious ? colors.gray : colors.buttonBlue;
    return (
      <ItemRow
        key={nid}
        name={title}
        glyph={
          form && (
            <Icon type="BRVIcon" name={form.icon_code} size={designConstants.icons.size} color={color} />
          )
        }
        deletingText={deletingTextOf(nid)}
        onEdit={() => dispatch(openMedicationEditor(nid))}
        onDelete={() => deleteWithDialog(nid)}
        style={isPrevious && { borderColor: colors.gray, backgroundColor: colors.disabledBackground }}
      >
        <Text textSecondary={isPrevious}>{title}</Text>
        <Text small textSecondary>
          {medicationSubtitle(medication)}
        </Text>
      </ItemRow>
    );
  };
  // The empty text depends on the other group: with no current but two previous medications the
  // key is medication_list_no_current_medications_text, and with none at all it is
  // medication_list_no_medications_text. The heading of the previous group is left out when that
  // group is empty.
  return (
    <View>
      {current.length > 0 ? (
        <ListHeading text={Meds.text('medication_list_current_medications_header')} />
      ) : (
        <EmptyList
          text={Meds.text(`medication_list_no_${previous.length > 0 ? 'current_' : ''}medications_text`)}
        />
      )}
      {current.map((medication) => renderRow(medication, false))}
      {previous.length > 0 && <ListHeading text={Meds.text('medication_list_outdated_medications_header')} />}
      {previous.map((medication) => renderRow(medication, true))}
      <AddButton
        text={Meds.text('medication_list_add_new_button')}
        tag="medications_add_new"
        onPress={() => dispatch(openMedicationSearch())}
      />
    </View>
  );
}
