/*
 * Extends the shared edits with ones that write a colour, and the shared questions about an entry
 * with two more answers. Each colour edit picks something the phone holds, changes it through the
 * phone and tells the writer of the same change, so that the expected facts follow the store.
 * Loading the module is enough to add the questions, while the edits reach only callers that take
 * the exported list.
 */
import { asChanged } from '@/modules/Meds/edits';
import { editMedicationOfflineMeds } from '@/modules/MedsEditor/actions';
import { editOfflinePainCondition } from '@/modules/Profile/actions';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import { emptyPainRecord } from '@/modules/Records/actions';
import type { RecordDraft } from '@/modules/Records/model';
import * as user from '../server/diaryUser';
import { edits } from './edits';
import { type Changes, questions } from './entryEdits';
import {
  conditionFacts,
  conditionLabel,
  linksOf,
  medicationFacts,
  medicationLabel,
  shownEntry,
} from './labels';
import type { Facts } from './Model';
import type { Edit, Writer } from './Writer';

/** An answer that only this build knows. */
function giveColour({ dice }: Writer): Changes {
  const colour = `colour ${dice.fresh()}`;
  return { draft: { colour }, answers: { colour }, labels: [] };
}

/** A choice more of an old question. */
function chooseKind({ dice }: Writer, { type }: RecordDraft): Changes {
  // A daily reflection gets empty changes, so neither its draft nor its expected answers gain a
  // kind.
  if (type === 'DailyReflection') return { draft: {}, answers: {}, labels: [] };
  const kind = `kind ${dice.fresh()}`;
  return { draft: { lengthOfPainType: kind }, answers: { kind }, labels: [] };
}

// This changes the array of entryEdits in place, and only in the module instance that loads this
// code. loadNewerBuild does so within isolateModules, which leaves the array of the outer instance
// alone.
questions.push(giveColour, chooseKind);

/** Gives a colour to one of the values and medications that the records name. */
const colourLink: Edit = ({ phone, dice, paint }) => {
  const records = phone.state.records.list.filter((entry) => entry.type === 'PainRecord');
  const links = records.flatMap((record) => linksOf(phone, record).map((link) => ({ record, ...link })));
  // A new medication gets another id once it has been sent.
  const link = dice.pick(links.filter(({ key }) => !key.includes('-')));
  if (!link) return;
  const { record, label, key } = link;
  const colour = `colour ${dice.fresh()}`;
  paint(shownEntry(phone, record), label, colour);
  const { colours } = record as { readonly colours?: Facts };
  // Earlier colours are spread first: { a: 'colour 1' } with key b keeps a, while a new colour for
  // a replaces the old one.
  const changes: object = { colours: { ...colours, [key]: colour } };
  user.writeRecord(phone, changes, record);
  void phone.dispatch(emptyPainRecord());
};

const colourMedication: Edit = ({ phone, dice, writeFacts }) => {
  const stored = dice.pick(selectMedications(phone.state));
  if (!stored) return;
  const edited = { ...stored, colour: `colour ${dice.fresh()}` };
  void phone.dispatch(editMedicationOfflineMeds(edited));
  // Both sets of facts come from the objects at hand, not from the store after the dispatch.
  writeFacts(medicationLabel(stored), medicationFacts(stored), medicationFacts(edited));
};

const colourCondition: Edit = ({ phone, dice, writeFacts }) => {
  const stored = dice.pick(selectPainConditions(phone.state));
  if (!stored) return;
  const edited = { ...stored, original_fid: stored.fid, colour: `colour ${dice.fresh()}` };
  phone.dispatch(editOfflinePainCondition(asChanged(stored, edited)));
  writeFacts(conditionLabel(stored), conditionFacts(stored), conditionFacts(edited));
};

export const newerEdits: typeof edits = [
  ...edits,
  [10, colourLink],
  [3, colourMedication],
  [3, colourCondition],
];
