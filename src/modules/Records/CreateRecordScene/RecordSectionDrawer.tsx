import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '../../../core/designConstants';
import type { ContentBody } from '../../../shared/components/Content';
import { Section, SectionDrawer } from '../../../shared/components/SectionDrawer';
import { useThemeContext } from '../../../shared/components/theme';
import { getSectionHeader } from '../../Fields/display';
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
import { Records } from '../texts';

/** The main line of each section asks; the small one under it names the section. */
const sections = [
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
] as const;

/** The parts of a pain record, from how bad it is to the notes. */
export function RecordSectionDrawer() {
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  const [body, setBody] = useState<ContentBody | null>(null);
  const [sliding, setSliding] = useState(false);

  const slider = <SeveritySliderComponent sliding={setSliding} />;
  return (
    <SectionDrawer scrollEnabled={!sliding} scrollRef={setBody}>
      {isTablet ? (
        <Section
          tag="severity"
          header={getSectionHeader('severity')}
          secondary={getSectionHeader('severity', 'secondary')}
          severityMode="severity"
          counter={SeveritySliderCounter}
          scroll={body}
          first
        >
          {slider}
        </Section>
      ) : (
        <View style={[styles.slider, { backgroundColor: colors.defaultBackground }]}>{slider}</View>
      )}
      {sections.map(({ tag, header, secondary, counter, content }, index) => (
        <Section
          key={tag}
          tag={tag}
          header={Records.text(header)}
          secondary={Records.text(secondary)}
          counter={counter}
          scroll={body}
          first={index === 0 && !isTablet}
          last={index === sections.length - 1}
        >
          {content}
        </Section>
      ))}
    </SectionDrawer>
  );
}

const styles = StyleSheet.create({ slider: { paddingVertical: 20 } });
