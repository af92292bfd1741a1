/*
 * Renders three section bodies of the filter panel: the values of one field, the alleviating
 * factors and the medications. The choices are not kept in the components. They are read from
 * `filter.current` in the store, and a press dispatches a check action, so a row changes its look
 * only after the store has changed. Each body falls back to an empty list or object when nothing
 * of its kind has been chosen yet.
 */
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getFieldName, isNothingNamedField } from '@/modules/Fields/display';
import { medicationForms, medicationLabels, medicationsOf } from '@/modules/Fields/medicationForms';
import type { FieldType } from '@/modules/Fields/model';
import { openMedicationSearch } from '@/modules/Meds/openMedicationSearch';
import { Records } from '@/modules/Records/texts';
import { Button, SectionBody, type SectionBodyProps } from '@/shared/components';
import { checkFactor, checkField, checkMedication } from '../actions';
import { EditListButton, listButtonStyle } from '../lists/EditListButton';
import { EffectToggles } from '../lists/EffectToggles';
import { MedicationRow } from '../lists/MedicationRow';
import { ValueRows } from '../lists/ValueRows';

export function FilterListSectionContent({
  field,
  expanded,
}: SectionBodyProps & { readonly field: FieldType }) {
  const dispatch = useAppDispatch();
  // Criteria of different fields share this one list, so a row is checked only when both the field
  // and the id match; the id alone could belong to another field's value.
  const chosen = useAppSelector(({ filter }) => filter.current.fields) ?? [];
  return (
    <SectionBody expanded={expanded}>
      <ValueRows
        field={field}
        isChecked={({ id }) => chosen.some((criterion) => criterion.field === field && criterion.id === id)}
        onPress={({ id }) => dispatch(checkField(field, id))}
      />
      <EditListButton list={field} />
    </SectionBody>
  );
}

export function FilterFactorsSectionContent({ expanded }: SectionBodyProps) {
  const dispatch = useAppDispatch();
  // Keyed by factor id. A row counts as checked as soon as its key is present, whatever effects
  // are stored with it, while the toggles read the `type` list.
  const chosen = useAppSelector(({ filter }) => filter.current.factors) ?? {};
  return (
    <SectionBody expanded={expanded}>
      <ValueRows
        field="alleviating_factor"
        isChecked={({ id }) => id in chosen}
        onPress={({ id }) => dispatch(checkFactor(undefined, id))}
        renderDetails={(item) =>
          !isNothingNamedField(item.name) && (
            <EffectToggles
              label={getFieldName(item)}
              effects={['alleviating', 'ineffective']}
              chosen={chosen[item.id]?.type ?? []}
              onPress={(effect) => dispatch(checkFactor(effect, item.id))}
            />
          )
        }
      />
      <EditListButton list="alleviating_factor" />
    </SectionBody>
  );
}

export function FilterMedicationSectionContent({ expanded }: SectionBodyProps) {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(({ filter }) => filter.current.medications) ?? {};
  const medications = medicationsOf(useAppSelector(({ fields }) => fields.alleviating_factor));
  // A hidden medication keeps its row while the filter uses it, or the user could no longer undo
  // that choice. The test is made for each form: of two forms of a hidden medication, only the
  // chosen one is listed.
  const rows = medicationForms(medications).filter(({ item, variant }) => item.show || variant.nid in chosen);

  // With no rows there is nothing to edit, so the edit button is left out and the add button moves
  // to the centre.
  return (
    <SectionBody expanded={expanded}>
      {rows.map((row) => (
        <MedicationRow
          key={row.key}
          labels={medicationLabels(row)}
          chosen={chosen[row.variant.nid]?.type ?? []}
          onPress={(effect) => dispatch(checkMedication(effect, row.variant.nid))}
        />
      ))}
      <View style={[styles.buttons, rows.length === 0 && styles.alone]}>
        <Button
          outlined
          text={Records.text('medications_section_add_button')}
          onPress={() => dispatch(openMedicationSearch())}
          style={listButtonStyle}
        />
        {rows.length > 0 && <EditListButton list="medications" />}
      </View>
    </SectionBody>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  alone: { justifyContent: 'center' },
});
