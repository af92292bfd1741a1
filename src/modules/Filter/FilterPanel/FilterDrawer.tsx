/*
 * Builds the filter's sections as plain data and then draws them in one drawer. The two check
 * marks for kinds of entry decide which lists are joined: those for pain come first, those for
 * daily reflections after them, and with neither the drawer is empty. Each section pairs a content
 * element, which edits a criterion, with a counter, which shows in the heading what is set. The
 * sliding callback passes through to the severity and score sliders alone.
 */
import type { ReactElement } from 'react';
import { useAppSelector } from '@/core/store/hooks';
import { getSectionHeader } from '@/modules/Fields/display';
import type { FieldType } from '@/modules/Fields/model';
import { type ContentBody, Section, SectionDrawer, type SectionProps } from '@/shared/components';
import { Filter } from '../texts';
import {
  FilterFactorsSectionCounter,
  FilterListSectionCounter,
  FilterMedicationSectionCounter,
  FilterSeveritySectionCounter,
  FilterTimingSectionCounter,
} from './counters';
import { FilterSeveritySectionContent } from './FilterSeveritySectionContent';
import { FilterTimingSectionContent } from './FilterTimingSectionContent';
import {
  FilterFactorsSectionContent,
  FilterListSectionContent,
  FilterMedicationSectionContent,
} from './listSections';

interface Props {
  readonly scroll: ContentBody | null;
  /** Reports whether the user drags a slider, so that the panel doesn't scroll meanwhile. */
  readonly sliding: (flag: boolean) => void;
}

/**
 * All but the content is spread onto Section as it stands; the content becomes its child.
 */
interface FilterSection extends Pick<SectionProps, 'tag' | 'header' | 'secondary' | 'counter'> {
  /**
   * This has to be an element, as the counter gets its properties: a list's counter learns its
   * field from here, and a slider's counter its mode.
   */
  readonly content: ReactElement<object>;
}

/** One section for each criterion of the kinds of entry that the filter includes. */
export function FilterDrawer({ scroll, sliding }: Props) {
  // Two selectors for two flags keep the drawer from rendering again when some other criterion
  // changes.
  const painRecords = useAppSelector(({ filter }) => filter.current.pain_records);
  const reflections = useAppSelector(({ filter }) => filter.current.daily_reflections);
  const sections = [
    ...(painRecords ? painSections(sliding) : []),
    ...(reflections ? reflectionSections(sliding) : []),
  ];
  // The tag is the key, so it has to be unique among the joined sections. When pain records are
  // unchecked, filter_score moves from index 9 to 0 and still keeps its state. The last section is
  // found after joining, so it is right for either kind alone.
  return (
    <SectionDrawer phoneMode plainView disableSectionParams>
      {sections.map(({ content, ...section }, index) => (
        <Section key={section.tag} {...section} scroll={scroll} last={index === sections.length - 1}>
          {content}
        </Section>
      ))}
    </SectionDrawer>
  );
}

function painSections(sliding: Props['sliding']): FilterSection[] {
  return [
    listSection('location'),
    listSection('symptom'),
    listSection('character'),
    listSection('aggravating_factor'),
    {
      tag: 'factors',
      ...heading('factors', 'plural'),
      counter: FilterFactorsSectionCounter,
      content: <FilterFactorsSectionContent />,
    },
    {
      tag: 'filter_medications',
      header: Filter.text('filter_drawer_medication_section_header'),
      secondary: Filter.text('filter_drawer_medication_section_secondary'),
      counter: FilterMedicationSectionCounter,
      content: <FilterMedicationSectionContent />,
    },
    {
      tag: 'filter_timing',
      ...heading('timing'),
      counter: FilterTimingSectionCounter,
      content: <FilterTimingSectionContent />,
    },
    listSection('environment'),
    {
      tag: 'filter_severity',
      ...heading('severity'),
      counter: FilterSeveritySectionCounter,
      content: <FilterSeveritySectionContent mode="severity" sliding={sliding} />,
    },
  ];
}

/**
 * The score uses the same slider and counter as the severity; the mode tells both which pair of
 * criteria to read.
 */
function reflectionSections(sliding: Props['sliding']): FilterSection[] {
  return [
    {
      tag: 'filter_score',
      ...heading('daily_reflection'),
      counter: FilterSeveritySectionCounter,
      content: <FilterSeveritySectionContent mode="DailyReflection" sliding={sliding} />,
    },
    listSection('meaningful_activities'),
  ];
}

/**
 * A section for a field with a list of choices. The field is given to the content only, and
 * reaches the counter from there.
 */
function listSection(field: FieldType): FilterSection {
  return {
    tag: `filter_${field}`,
    ...heading(field, 'plural'),
    counter: FilterListSectionCounter,
    content: <FilterListSectionContent field={field} />,
  };
}

/**
 * The variant affects the header alone; the secondary text is looked up the same way for each
 * type.
 */
function heading(type: string, variant?: 'plural') {
  return { header: getSectionHeader(type, variant), secondary: getSectionHeader(type, 'secondary') };
}
