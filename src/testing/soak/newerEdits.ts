import { asChanged } from '@/modules/Meds/edits';
import { editMedicationOfflineMeds } from '@/modules/MedsEditor/actions';
import { editOfflinePainCondition } from '@/modules/Profile/actions';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import type { RecordDraft } from '@/modules/Records/model';
import { edits } from './edits';
import { type Changes, questions } from './entryEdits';
import { conditionFacts, conditionLabel, medicationFacts, medicationLabel } from './labels';
import type { Edit, Writer } from './Writer';

/** An answer that only this build knows. */
function giveColour({ dice }: Writer): Changes {
  const colour = `colour ${dice.fresh()}`;
  return { draft: { colour }, answers: { colour }, labels: [] };
}

/** A choice more of an old question. */
function chooseKind({ dice }: Writer, { type }: RecordDraft): Changes {
  if (type === 'DailyReflection') return { draft: {}, answers: {}, labels: [] };
  const kind = `kind ${dice.fresh()}`;
  return { draft: { lengthOfPainType: kind }, answers: { kind }, labels: [] };
}

questions.push(giveColour, chooseKind);

const colourMedication: Edit = ({ phone, dice, writeFacts }) => {
  const stored = dice.pick(selectMedications(phone.state));
  if (!stored) return;
  const edited = { ...stored, colour: `colour ${dice.fresh()}` };
  void phone.dispatch(editMedicationOfflineMeds(edited));
  writeFacts(medicationLabel(stored), medicationFacts(stored), medicationFacts(edited));
};

const colourCondition: Edit = ({ phone, dice, writeFacts }) => {
  const stored = dice.pick(selectPainConditions(phone.state));
  if (!stored) return;
  const edited = { ...stored, original_fid: stored.fid, colour: `colour ${dice.fresh()}` };
  phone.dispatch(editOfflinePainCondition(asChanged(stored, edited)));
  writeFacts(conditionLabel(stored), conditionFacts(stored), conditionFacts(edited));
};

export const newerEdits: typeof edits = [...edits, [3, colourMedication], [3, colourCondition]];
