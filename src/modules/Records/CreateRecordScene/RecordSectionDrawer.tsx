/*
 * Describes the body of the pain record editor as data, a slider and an ordered list of sections,
 * and hands both to EntrySections for display. A section joins two text keys with a counter
 * component and a ready content element. Five sections use the same list content and differ by
 * field, while medications, factors, timing and notes bring their own.
 */
import { type EntrySection, EntrySections } from '../EntryEditor/EntrySections';
import {
  FactorsListSectionCounter,
  ListSectionCounter,
  MedicationListSectionCounter,
  NotesSectionCounter,
  SeveritySliderCounter,
  TimingSectionCounter,
} from '../sections/counters';
import { FactorsListSectionContent } from '../sections/FactorsListSectionContent';
import { ListSectionContent } from '../sections/ListSectionContent';
import { MedicationListSectionContent } from '../sections/MedicationListSectionContent';
import { NotesSectionContent } from '../sections/NotesSectionContent';
import { TimingSectionContent } from '../sections/TimingSectionContent';
import { SeveritySliderComponent } from '../SeveritySliderComponent/SeveritySliderComponent';

/**
 * With as const the strings keep their literal types instead of widening to string, so they still
 * fit where a narrower union is expected.
 */
const slider = {
  tag: 'severity',
  title: 'severity',
  mode: 'severity',
  counter: SeveritySliderCounter,
} as const;

/**
 * The content elements are created once, when the module loads, and the same objects are passed on
 * each render, which lets React skip them while their own state and context stay the same. A
 * counter is a component and not an element, so it gets no field here. In the list sections tag
 * and field are the same string, for example 'symptom', and should be changed together.
 */
const sections: readonly EntrySection[] = [
  {
    tag: 'location',
    header: 'create_record_drawer_location_section_header_secondary',
    secondary: 'create_record_drawer_location_section_header_plural',
    counter: ListSectionCounter,
    content: <ListSectionContent field="location" />,
  },
  {
    tag: 'symptom',
    header: 'create_record_drawer_symptoms_section_header_secondary',
    secondary: 'create_record_drawer_symptoms_section_header_plural',
    counter: ListSectionCounter,
    content: <ListSectionContent field="symptom" />,
  },
  {
    tag: 'character',
    header: 'create_record_drawer_character_section_header_secondary',
    secondary: 'create_record_drawer_character_section_header_plural',
    counter: ListSectionCounter,
    content: <ListSectionContent field="character" />,
  },
  {
    tag: 'aggravating_factor',
    header: 'create_record_drawer_aggravating_factors_section_header_secondary',
    secondary: 'create_record_drawer_aggravating_factors_section_header_plural',
    counter: ListSectionCounter,
    content: <ListSectionContent field="aggravating_factor" />,
  },
  {
    tag: 'medications',
    header: 'create_record_drawer_medication_header',
    secondary: 'create_record_drawer_medication_secondary_header',
    counter: MedicationListSectionCounter,
    content: <MedicationListSectionContent />,
  },
  {
    tag: 'factors',
    header: 'create_record_drawer_factors_header',
    secondary: 'create_record_drawer_factors_secondary_header',
    counter: FactorsListSectionCounter,
    content: <FactorsListSectionContent />,
  },
  {
    tag: 'timing',
    header: 'create_record_drawer_timing_section_header_secondary',
    secondary: 'create_record_drawer_timing_section_header',
    counter: TimingSectionCounter,
    content: <TimingSectionContent />,
  },
  {
    tag: 'environment',
    header: 'create_record_drawer_environment_section_header_secondary',
    secondary: 'create_record_drawer_environment_section_header_plural',
    counter: ListSectionCounter,
    content: <ListSectionContent field="environment" />,
  },
  {
    tag: 'notes',
    header: 'create_record_drawer_notes_section_header_secondary',
    secondary: 'create_record_drawer_notes_section_header',
    counter: NotesSectionCounter,
    content: <NotesSectionContent mode="painrecord" />,
  },
];

/** The parts of a pain record, from how bad it is to the notes. */
export function RecordSectionDrawer() {
  // The slider is passed as a function because it needs the sliding value that EntrySections
  // supplies, whereas the sections need nothing from it.
  return (
    <EntrySections
      slider={slider}
      renderSlider={(sliding) => <SeveritySliderComponent sliding={sliding} />}
      sections={sections}
    />
  );
}
