/*
 * Builds the drawer of the overlay picker from one table: an entry of `sections` supplies the key,
 * the tag, both texts and the field of its section. Medications are the exception and get their
 * own body and counter, because they are chosen by effect and not as plain values.
 */
import { useState } from 'react';
import { type ContentBody, Section, SectionDrawer } from '@/shared/components';
import { Filter } from '../texts';
import {
  OverlayListSectionContent,
  OverlayListSectionCounter,
  OverlayMedicationListSectionContent,
  OverlayMedicationSectionCounter,
} from './overlaySections';

/** Each list with its title and its question. */
const sections = [
  ['location', 'location_section_header_plural', 'location_section_header_secondary'],
  ['symptom', 'symptoms_section_header_plural', 'symptoms_section_header_secondary'],
  ['character', 'character_section_header_plural', 'character_section_header_secondary'],
  [
    'aggravating_factor',
    'aggravating_factors_section_header_plural',
    'aggravating_factors_section_header_secondary',
  ],
  ['ineffective_factor', 'ineffective_factors_section_header_plural', 'ineffective_factor_header_secondary'],
  [
    'alleviating_factor',
    'alleviating_factors_section_header_plural',
    'alleviating_factors_section_header_secondary',
  ],
  ['medications', 'medications_section_header_plural', 'medications_section_header_secondary'],
  ['environment', 'environment_section_header_plural', 'environment_section_header_secondary'],
  ['meaningful_activities', 'meaningful_activities_header_text', 'meaningful_activities_header_secondary'],
] as const;

export function OverlayDrawer() {
  // Held in state and not in a plain ref: it is null on the first render, and setting it renders
  // the sections again with the body they need for `scroll`.
  const [body, setBody] = useState<ContentBody | null>(null);
  // The position in the table decides the edges: of nine entries, index 0 is `first` and index 8
  // is `last`. The check for `medications` also narrows `list`, so `field` receives one of the
  // other names.
  return (
    <SectionDrawer scrollRef={setBody}>
      {sections.map(([list, header, secondary], index) => (
        <Section
          key={list}
          tag={`overlay_${list}`}
          header={Filter.text(`overlay_drawer_${header}`)}
          secondary={Filter.text(`overlay_drawer_${secondary}`)}
          counter={list === 'medications' ? OverlayMedicationSectionCounter : OverlayListSectionCounter}
          scroll={body}
          first={index === 0}
          last={index === sections.length - 1}
        >
          {list === 'medications' ? (
            <OverlayMedicationListSectionContent />
          ) : (
            <OverlayListSectionContent field={list} />
          )}
        </Section>
      ))}
    </SectionDrawer>
  );
}
