/*
 * Lists the sections of a report in a drawer, each with a check box for the section as a whole
 * and, where it has choices, a body to set them in. State comes from the store and goes back as
 * actions: checkSection for a section, checkAllFields for "Select all", while the bodies dispatch
 * their own. The line under a header is worked out from the report on each render, so it follows
 * the ticks made in the body below.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { type ContentBody, Section, SectionDrawer, type SectionProps, Text } from '@/shared/components';
import { checkAllFields, checkSection } from '../actions';
import {
  isFieldName,
  REPORT_FIELDS,
  type ReportSection,
  type ReportState,
  type SectionWithFields,
} from '../model';
import { changeValuesShow, filterApplied } from '../selectors';
import { Report } from '../texts';
import { CalendarViewSectionContent } from './CalendarViewSectionContent';
import { RecordDetailsSectionContent } from './RecordDetailsSectionContent';
import {
  ChartViewSectionContent,
  PainSummarySectionContent,
  PatientProfileSectionContent,
  TimelineViewSectionContent,
} from './sectionContents';

/**
 * The part of a section's props that tells how much of it is chosen.
 */
type SecondLine = Pick<SectionProps, 'secondary' | 'secondaryTextBlue'>;

/** The sections of a report, each with its check box and its choices. */
export function ReportDrawer() {
  const dispatch = useAppDispatch();
  const report = useAppSelector((state) => state.report);
  const canCompare = useAppSelector((state) => changeValuesShow(state));
  const isFiltered = useAppSelector(filterApplied);
  // Kept in state rather than in a ref, because the sections need a new render to receive the
  // scroll body once the drawer has mounted it.
  const [body, setBody] = useState<ContentBody | null>(null);

  // A plain function called during render, not a component: a component defined in here would be a
  // new type each time, and React would remount the sections and lose their state. The extra props
  // are spread last and so win over the ones set before them.
  const section = (
    tag: ReportSection,
    header: string,
    content?: ReactElement<object>,
    more?: Partial<SectionProps>,
  ) => (
    <Section
      tag={tag}
      header={header}
      checked={report[`${tag}_enabled`]}
      onCheckPressed={() => dispatch(checkSection(tag))}
      scroll={body}
      {...more}
    >
      {content}
    </Section>
  );
  // For sections whose fields can be counted; the second line then comes from getSectionChecked.
  const counted = (tag: SectionWithFields, header: string, content: ReactElement<object>) =>
    section(tag, header, content, getSectionChecked(report, tag));

  // The drawer hands back a tag as given to a section, and the cast narrows it for checkAllFields.
  // The pain summary and the calendar hide the button, having no rows of fields to tick together.
  // The filter summary appears only while a filter is applied.
  return (
    <SectionDrawer
      disableSectionParams
      scrollRef={setBody}
      onSelectAllItems={(tag) => dispatch(checkAllFields(tag as SectionWithFields))}
    >
      <Heading directRender />
      {section(
        'pain_summary',
        Report.text('report_drawer_pain_summary_header'),
        <PainSummarySectionContent />,
        {
          first: true,
          hideSelectAllButton: true,
          secondary: canCompare ? changeValuesSubheader(report) : null,
        },
      )}
      {counted(
        'patient_profile',
        Report.text('report_drawer_patient_profile_header'),
        <PatientProfileSectionContent />,
      )}
      {counted(
        'pain_details',
        Report.text('report_drawer_record_details_header'),
        <RecordDetailsSectionContent />,
      )}
      {isFiltered && section('filter_summary', Report.text('report_drawer_filter_summary_header'))}
      {counted('charts_view', Report.text('report_drawer_chart_view_header'), <ChartViewSectionContent />)}
      {counted(
        'timeline_view',
        Report.text('report_drawer_timeline_view_header'),
        <TimelineViewSectionContent />,
      )}
      {section(
        'calendar_view',
        Report.text('report_drawer_calendar_view_header'),
        <CalendarViewSectionContent />,
        {
          last: true,
          hideSelectAllButton: true,
        },
      )}
    </SectionDrawer>
  );
}

/** `directRender` tells the drawer that this child is no section. */
function Heading(_props: { readonly directRender: true }) {
  return (
    <Text large blue style={styles.heading}>
      {Report.text('create_report_basic_sections_header')}
    </Text>
  );
}

/**
 * Derives the second line from the number of ticked fields. With 6 ticked out of 7 it shows the
 * text with both numbers, with 0 the "not included" text, and with 7 the "all sections" text in
 * blue. It tells nothing about whether the section itself is enabled.
 */
function getSectionChecked(report: ReportState, section: SectionWithFields): SecondLine {
  // The list may hold entries that are no fields, such as the sort in pain_details; counted along,
  // they could make a section look full.
  const chosen = report[section].filter(isFieldName).length;
  const all = REPORT_FIELDS[section].length;
  if (chosen === 0) return { secondary: Report.text('report_drawer_not_included_subheader') };
  // Zero has been dealt with above, so what passes this check is a full section.
  if (chosen < all)
    return { secondary: Report.formatString(Report.text('report_drawer_sections_checked'), chosen, all) };
  return { secondary: Report.text('report_drawer_all_sections_subheader'), secondaryTextBlue: true };
}

/**
 * The drawer asks for this just when change values can be shown; otherwise the second line stays
 * null.
 */
function changeValuesSubheader({ pain_summary }: ReportState): string {
  return pain_summary.includes('change_values')
    ? Report.text('report_drawer_change_values_included_subheader')
    : Report.text('report_drawer_change_values_not_included_subheader');
}

const { edgePadding } = designConstants.paddings;

const styles = StyleSheet.create({ heading: { paddingTop: edgePadding, paddingHorizontal: edgePadding } });
