import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import type { EditedMedication } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import { type ContentBody, FloatingInput, Section, SectionBody, SectionDrawer } from '@/shared/components';
import { editTemporaryMedicationMedNotes } from '../medicationBuffer';
import { MedicationDescription } from './MedicationDescription';
import { MedicationInstructions } from './MedicationInstructions';
import { MedicationPurposes, MedicationPurposesCounter } from './MedicationPurposes';

interface Props {
  readonly medication: EditedMedication;
  readonly isNew: boolean;
}

export function MedicationSections({ medication, isNew }: Props) {
  const [body, setBody] = useState<ContentBody | null>(null);
  return (
    <SectionDrawer scrollRef={setBody}>
      <Section
        tag="medication_description"
        header={Meds.text('edit_medication_medication_description_section_header')}
        scroll={body}
        expanded
        first
      >
        <MedicationDescription medication={medication} isNew={isNew} />
      </Section>
      <Section
        tag="medication_instructions"
        header={Meds.text('edit_medication_medication_instructions_section_header')}
        scroll={body}
      >
        <MedicationInstructions medication={medication} />
      </Section>
      <Section
        tag="medication_purposes"
        header={Meds.text('edit_medication_medication_purposes_section_header')}
        counter={MedicationPurposesCounter}
        scroll={body}
      >
        <MedicationPurposes selectedPurposesFids={medication.purpose ?? []} />
      </Section>
      <Section
        tag="medication_notes"
        header={Meds.text('edit_medication_medication_notes_header')}
        scroll={body}
        last
      >
        <MedicationNotes medication={medication} />
      </Section>
    </SectionDrawer>
  );
}

function MedicationNotes({ medication }: Pick<Props, 'medication'>) {
  const dispatch = useAppDispatch();
  return (
    <SectionBody>
      <FloatingInput
        multiline
        label={Meds.text('medication_notes_med_notes_label')}
        value={medication.med_notes ?? ''}
        inputStyle={styles.notes}
        onChangeText={(text) => dispatch(editTemporaryMedicationMedNotes(text))}
      />
    </SectionBody>
  );
}

const styles = StyleSheet.create({ notes: { minHeight: 120 } });
