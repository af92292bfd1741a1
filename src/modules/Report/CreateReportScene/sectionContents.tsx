/*
 * Supplies the bodies of four report sections. Three of them are plain tables that pair fields
 * with labels and leave reading and ticking to FieldRows. The pain summary builds its single row
 * by hand, because that one can be disabled, has a second label and explains itself when pressed
 * in vain.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ListSectionItem, Toast } from '@/shared/components';
import { checkField } from '../actions';
import { changeValuesShow } from '../selectors';
import { Report } from '../texts';
import { FieldRows, Group } from './FieldRows';

/**
 * Offers the change values option, which depends on changeValuesShow as well as on the stored
 * tick.
 */
export function PainSummarySectionContent() {
  const dispatch = useAppDispatch();
  // The stored tick is left alone while the option is unavailable. The row then shows unticked,
  // and once changeValuesShow turns true again the earlier choice reappears without a press.
  const checked = useAppSelector(({ report }) => report.pain_summary.includes('change_values'));
  // Guards the row twice: it disables the press that would dispatch checkField, and it hides a
  // stored tick. A press on the disabled row brings up a toast with the reason instead.
  const canCompare = useAppSelector((state) => changeValuesShow(state));
  return (
    <Group>
      <ListSectionItem
        noIcon
        checkbox
        label={Report.text('pain_summary_change_values_label')}
        secondaryLabel={Report.text('pain_summary_change_values_secondary_label')}
        checked={canCompare && checked}
        disabled={!canCompare}
        onPress={() => dispatch(checkField('pain_summary', 'change_values'))}
        onDisabledPress={() => Toast.show({ text: Report.text('pain_summary_change_values_disabled_error') })}
      />
    </Group>
  );
}

/**
 * The keys are what checkField stores in patient_profile, and their order is the order of the
 * rows. Renaming a key changes the stored value, whereas changing a label's key affects just the
 * text.
 */
export function PatientProfileSectionContent() {
  return (
    <FieldRows
      section="patient_profile"
      heading="patient_profile_section_content_header"
      labels={{
        name: 'patient_profile_section_content_name',
        gender: 'patient_profile_section_content_gender',
        birth_date: 'patient_profile_section_content_birthday',
        weight: 'patient_profile_section_content_weight',
        height: 'patient_profile_section_content_height',
        condition: 'patient_profile_section_content_pain_conditions',
        medications: 'patient_profile_section_content_medications',
      }}
    />
  );
}

/**
 * Shares many field names with the record details, but ticks are kept per section: location ticked
 * here goes into charts_view and leaves pain_details as it is.
 */
export function ChartViewSectionContent() {
  return (
    <FieldRows
      section="charts_view"
      heading="charts_section_content_header"
      labels={{
        location: 'charts_section_content_locations',
        symptom: 'charts_section_content_symptoms',
        character: 'charts_section_content_character',
        aggravating_factor: 'charts_section_content_aggravating_factors',
        ineffective_factor: 'charts_section_content_ineffective_factors',
        alleviating_factor: 'charts_section_content_alleviating_factors',
        environment: 'charts_section_content_environments',
        meaningful_activities: 'charts_section_content_meaningful_activities',
      }}
    />
  );
}

/**
 * The two fields come from different blocks of the record details, severity from the pain records
 * and reflection_score from the daily reflections, yet here they form one block.
 */
export function TimelineViewSectionContent() {
  return (
    <FieldRows
      section="timeline_view"
      heading="timeline_view_section_content_header"
      labels={{
        severity: 'timeline_view_section_content_pain_severity',
        reflection_score: 'timeline_view_section_content_reflection_score',
      }}
    />
  );
}
