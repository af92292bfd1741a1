/*
 * Arranges the medication form as four sections in one drawer: description, instructions, purposes
 * and notes. The same `medication` goes down to each of them, and their edits go to the buffer
 * without passing through here. The one thing shared between the sections is the scrolling body,
 * which the drawer hands up and each section receives.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch } from '@/core/store/hooks';
import { Meds } from '@/modules/Meds/texts';
import { type ContentBody, FloatingInput, Section, SectionBody, SectionDrawer } from '@/shared/components';
import { editTemporaryMedicationMedNotes } from '../medicationBuffer';
import { MedicationDescription, type MedicationDescriptionProps } from './MedicationDescription';
import { MedicationInstructions } from './MedicationInstructions';
import { MedicationPurposes, MedicationPurposesCounter } from './MedicationPurposes';

export function MedicationSections({ medication, onSearchAgain }: MedicationDescriptionProps) {
  // The setter itself serves as the drawer's `scrollRef`. Keeping the body in state rather than in
  // a ref causes a new render once it is there, so the sections receive it. Until then they get
  // null.
  const [body, setBody] = useState<ContentBody | null>(null);
  // `first` and `last` mark the ends of the drawer, so they must move along if sections are added
  // or reordered. A medication without purposes passes an empty array, since the list calls
  // `includes` on it.
  return (
    <SectionDrawer scrollRef={setBody}>
      <Section
        tag="medication_description"
        header={Meds.text('edit_medication_medication_description_section_header')}
        scroll={body}
        expanded
        first
      >
        <MedicationDescription medication={medication} onSearchAgain={onSearchAgain} />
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

/**
 * Missing notes are shown as empty text. Each change of the text is dispatched at once, so the
 * buffer holds the notes before Apply is pressed.
 */
function MedicationNotes({ medication }: Pick<MedicationDescriptionProps, 'medication'>) {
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
