/*
 * Forms the body of the record details section: two blocks of check boxes, for pain records and
 * daily reflections, then a picker for the sort key and one for the direction. Both blocks write
 * to the same section, pain_details, and the sort is read from there as well. Each choice goes to
 * the store as an action and comes back through the selector, so the pickers hold no state.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { FloatingInput } from '@/shared/components';
import { setSort, setSortOrder } from '../actions';
import { sortOf } from '../model';
import { Report, type ReportText } from '../texts';
import { FieldRows, Group } from './FieldRows';

/**
 * The order here is the order of the picker's items. A stored sort_by need not be among these
 * keys: 'timing_h_m_s' is shown as 'timing_h_m', and another key missing here is shown as
 * 'timing'. That mapping affects just the display; the store keeps its value until the user picks
 * something.
 */
const sortKeys = {
  pain_duration: 'record_details_content_sort_by_duration',
  severity: 'record_details_content_sort_by_severity',
  timing_h_m: 'record_details_content_sort_by_timing_of_day',
  timing: 'record_details_content_sort_by_date_created',
} as const;

const sortOrders = {
  asc: 'record_details_content_sort_order_ascending',
  desc: 'record_details_content_sort_order_descending',
} as const;

export function RecordDetailsSectionContent() {
  const dispatch = useAppDispatch();
  // The sort shares pain_details with the ticked fields, so code that counts or lists the fields
  // has to tell the two apart, as the drawer does with isFieldName.
  const { sort_by, sort_order } = sortOf(useAppSelector(({ report }) => report.pain_details));
  return (
    <>
      <FieldRows
        section="pain_details"
        heading="record_details_content_pain_records_header"
        labels={{
          location: 'record_details_content_locations',
          symptom: 'record_details_content_symptom',
          character: 'record_details_content_character',
          aggravating_factor: 'record_details_content_aggravating_factors',
          ineffective_factor: 'record_details_content_ineffective_factors',
          alleviating_factor: 'record_details_content_alleviating_factors',
          environment: 'record_details_content_environments',
          severity: 'record_details_content_severity',
          notes: 'record_details_content_notes',
        }}
      />
      <FieldRows
        section="pain_details"
        heading="record_details_content_daily_reflections_header"
        labels={{
          reflection_score: 'record_details_content_score',
          meaningful_activities: 'record_details_content_meaningful_activities',
          reflection_notes: 'record_details_content_reflection_notes',
        }}
      />
      <SortPicker
        label={Report.text('record_details_content_sort_by')}
        choices={sortKeys}
        chosen={sort_by === 'timing_h_m_s' ? 'timing_h_m' : sort_by in sortKeys ? sort_by : 'timing'}
        onChoose={(key) => dispatch(setSort(key))}
      />
      <SortPicker
        label={Report.text('record_details_content_sort_order')}
        choices={sortOrders}
        chosen={sort_order}
        onChoose={(order) => dispatch(setSortOrder(order))}
      />
    </>
  );
}

/**
 * Choice is inferred from the keys of choices alone. NoInfer keeps chosen and onChoose from
 * widening it, so a value that is no key of the table fails to compile.
 */
interface PickerProps<Choice extends string> {
  readonly label: string;
  readonly choices: Readonly<Record<Choice, ReportText>>;
  readonly chosen: NoInfer<Choice>;
  readonly onChoose: (choice: NoInfer<Choice>) => void;
}

/**
 * Turns a table of ids and text keys into a picker that shows the text of the chosen id. The
 * picker's id is cast back to Choice, which holds because the items are built from the same table.
 */
function SortPicker<Choice extends string>({ label, choices, chosen, onChoose }: PickerProps<Choice>) {
  const items = Object.entries<ReportText>(choices).map(([id, key]) => ({ id, text: Report.text(key) }));
  return (
    <Group heading={label}>
      <FloatingInput
        picker
        grayBackground
        label={label}
        value={Report.text(choices[chosen])}
        pickerItems={items}
        pickerSelectedId={chosen}
        pickerOnItemPress={(id) => onChoose(id as Choice)}
      />
    </Group>
  );
}
