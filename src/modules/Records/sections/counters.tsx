/*
 * Shows beside each section title how much the edited entry already says there. The components
 * read the entry being edited from the store and hand `Counter` one plain value. Those about the
 * pain record go through `useSummary`, while the reflection's score, the chosen lists and the
 * notes come from selectors that can also reach the reflection.
 */
import { useAppSelector } from '@/core/store/hooks';
import type { RootState } from '@/core/store/types';
import { getNothingFieldId } from '@/modules/Fields/display';
import type { FieldType } from '@/modules/Fields/model';
import { Counter } from '@/shared/components';
import type { PainRecordDraft } from '../model';
import { type NotesMode, selectChosen, selectNote } from './selectEdited';
import { countInterventions, countMedications, hasTiming } from './summaries';

/** Each of these gets the properties of its section's content. */

function useSummary<Value>(
  summarize: (record: PainRecordDraft, state: RootState) => Value,
): Value | undefined {
  // `summarize` runs only when a record is open; without one the counter gets no value.
  return useAppSelector((state) => {
    const { record } = state.records.current;
    return record && summarize(record, state);
  });
}

export function SeveritySliderCounter() {
  const severity = useSummary((record) => record.severity);
  // `severity &&` passes an absent value or 0 on unmultiplied; a severity of 7 becomes 70.
  return <Counter severityMode="severity" value={severity && severity * 10} />;
}

export function ReflectionScoreCounter() {
  const score = useAppSelector(({ records }) => records.current.reflection?.score);
  return <Counter severityMode="DailyReflection" value={score && score * 10} />;
}

export function ListSectionCounter({ field }: { readonly field: FieldType }) {
  return <Counter value={useAppSelector((state) => selectChosen(state, field).length)} />;
}

export function MedicationListSectionCounter() {
  return <Counter value={useSummary(countMedications)} />;
}

export function FactorsListSectionCounter() {
  const count = useSummary((record, { fields }) =>
    countInterventions(record, getNothingFieldId(fields.alleviating_factor)),
  );
  return <Counter value={count} />;
}

export function TimingSectionCounter() {
  // A yes or no instead of a number: `hasTiming` has nothing to count.
  return <Counter value={useSummary(hasTiming)} />;
}

export function NotesSectionCounter({ mode }: { readonly mode: NotesMode }) {
  return <Counter value={useAppSelector((state) => selectNote(state, mode) !== '')} />;
}
