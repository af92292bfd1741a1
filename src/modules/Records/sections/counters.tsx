import { useSelector } from 'react-redux';
import type { RootState } from '../../../core/store/types';
import { Counter } from '../../../shared/components/Counter';
import { getNothingFieldId } from '../../Fields/display';
import type { FieldType } from '../../Fields/model';
import type { PainRecordDraft } from '../model';
import { selectChosen, selectNote, type NotesMode } from './selectEdited';
import { countInterventions, countMedications, hasTiming } from './summaries';

/** Each of these gets the properties of its section's content. */

function useSummary<Value>(
  summarize: (record: PainRecordDraft, state: RootState) => Value,
): Value | undefined {
  return useSelector((state: RootState) => {
    const { record } = state.records.current;
    return record && summarize(record, state);
  });
}

export function SeveritySliderCounter() {
  const severity = useSummary((record) => record.severity) ?? 0;
  return <Counter severityMode="severity" value={severity * 10} />;
}

export function ReflectionSliderCounter() {
  const score = useSelector(({ records }: RootState) => records.current.reflection?.score ?? 0);
  return <Counter severityMode="DailyReflection" value={score * 10} />;
}

export function ListSectionCounter({ field }: { readonly field: FieldType }) {
  return <Counter value={useSelector((state: RootState) => selectChosen(state, field).length)} />;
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
  return <Counter value={useSummary(hasTiming)} />;
}

export function NotesSectionCounter({ mode }: { readonly mode: NotesMode }) {
  return <Counter value={useSelector((state: RootState) => selectNote(state, mode) !== '')} />;
}
