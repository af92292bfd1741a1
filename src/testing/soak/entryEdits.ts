/*
 * Random steps that add, open, change and delete diary entries on one phone and report the same to
 * the diary. Each question turns a draft into changes, which `save` merges, sends through the
 * app's own actions and then tells. The editor in the phone's state and `diary.opened` outlive a
 * step, so an entry opened in one step may be saved in a later one. Saving is not awaited, yet the
 * list is read right after it, so an entry has to reach the state at once.
 */
import type { FieldType } from '@/modules/Fields/model';
import { selectMedications } from '@/modules/Profile/selectors';
import {
  clearDailyReflection,
  deleteRecord,
  emptyPainRecord,
  saveDailyReflection,
  saveRecord,
  setRecordToEdit,
} from '@/modules/Records/actions';
import { toDraft } from '@/modules/Records/applyEdits';
import { createEmpty, createEmptyReflection } from '@/modules/Records/entries';
import type { DiaryRecord, PainRecord, RecordDraft } from '@/modules/Records/model';
import * as user from '../server/diaryUser';
import { type Answers, answersOf, nameOf, textOf } from './Diary';
import { medicationLabel, shownEntry, valueLabel } from './labels';
import type { Edit, Writer } from './Writer';

/** Answers as the editor takes them, and as the diary is told of them. */
export interface Changes {
  readonly draft: object;
  readonly answers: Answers;
  readonly labels: readonly string[];
}

const listsOf = {
  PainRecord: ['symptom', 'alleviating_factor', 'ineffective_factor'],
  DailyReflection: ['meaningful_activities'],
} as const satisfies Record<DiaryRecord['type'], readonly FieldType[]>;

/** Ticks one more value or medication, or none. */
function tick({ phone, dice }: Writer, draft: RecordDraft): Changes {
  const value = dice.pick(user.ownValues(phone, dice.pick(listsOf[draft.type])!));
  const { fields } = draft;
  // A value and its twin share one label, so a tick in either list counts. An `alleviating_factor`
  // with id 7 that already stands under `ineffective_factor` is ticked; a symptom with id 7 does
  // not count, as its label differs.
  const isTicked = (type: FieldType) =>
    fields[type]?.some(
      (id) => value && valueLabel({ ...value, type }) === valueLabel(value) && id === value.id,
    );
  const ids =
    value && !listsOf[draft.type].some(isTicked) ? [...(fields[value.type] ?? []), value.id] : undefined;
  const taken =
    draft.type === 'PainRecord' && dice.chance(0.5) ? dice.pick(selectMedications(phone.state)) : undefined;
  const typeOfMedication = dice.pick(['alleviating', 'ineffective', 'aggravating'] as const)!;
  return {
    draft: {
      ...(ids && { fields: { ...fields, [value!.type]: ids } }),
      ...(taken && {
        medications: { ...(draft as PainRecord).medications, [taken.nid]: { typeOfMedication } },
      }),
    },
    answers: {},
    labels: [...(ids ? [valueLabel(value!)] : []), ...(taken ? [medicationLabel(taken)] : [])],
  };
}

/** Adds a text to the note, or puts it in the place of all others. */
function write({ dice }: Writer, { note }: RecordDraft): Changes {
  const texts = note.split('\n\n').filter(Boolean);
  // Either all paragraphs stay or none. If a note of "a" and "b" is replaced by "c", the answers
  // are a gone, b gone and c there.
  const kept = dice.chance(0.5) ? texts : [];
  const text = textOf(dice.fresh());
  const removed = texts.filter((each) => !kept.includes(each)).map((each) => [each, 'gone']);
  return {
    draft: { note: [...kept, text].join('\n\n') },
    answers: { ...Object.fromEntries(removed), [text]: 'there' },
    labels: [],
  };
}

/** Takes a level that the entry never had, so that an old one can be told from a new one. A day has one reflection. */
function rate({ dice, diary }: Writer, draft: RecordDraft): Changes {
  // The remainder keeps levels within 0 to 10: place 8 with a draw of 5 gives 13 % 11 = 2. Each
  // place draws for itself, so a level can occur twice.
  const levels = Array.from({ length: 11 }, (_, level) => String((level + dice.below(11)) % 11));
  const { as_opened } = draft;
  const name = nameOf(as_opened ?? (draft as DiaryRecord));
  const others = levels.filter((each) => each !== (as_opened && answersOf(as_opened).level));
  // Even a new reflection may fall on a day that the diary knows, and then needs an unused level
  // as well. Only an unknown name takes the first one.
  const level = diary.knows(name) ? diary.unused(name, 'level', others) : levels[0];
  if (level === undefined) return { draft: {}, answers: {}, labels: [] };
  const member = draft.type === 'PainRecord' ? 'severity' : 'score';
  return { draft: { [member]: Number(level) }, answers: { level }, labels: [] };
}

function time({ dice }: Writer, draft: RecordDraft): Changes {
  if (draft.type === 'DailyReflection') return { draft: {}, answers: {}, labels: [] };
  const lengthOfPainValue = dice.fresh() * 60;
  // A new entry gives no answer here, because `save` reads its answers from the stored entry
  // instead.
  return {
    draft: { lengthOfPainValue, durationType: 'duration' },
    answers: draft.as_opened ? { time: `${draft.as_opened.recordTime} for ${lengthOfPainValue}` } : {},
    labels: [],
  };
}

/** What an editor asks. */
export const questions: ((writer: Writer, draft: RecordDraft) => Changes)[] = [write, rate, time, tick];

/** Saves what an editor holds with some changes, as its user would. */
function save(writer: Writer, draft: RecordDraft): void {
  const { phone, dice, tell } = writer;
  // A new entry is asked everything. For an opened one each question has a chance of 0.4, so about
  // one save in eight (0.6 to the fourth power, 0.13) goes out unchanged.
  const isAsked = questions.map(() => !draft.as_opened || dice.chance(0.4));
  const changes = questions.filter((_, place) => isAsked[place]).map((change) => change(writer, draft));
  const merged: RecordDraft = Object.assign({}, draft, ...changes.map((change) => change.draft));

  // Has to be read before the save: a new entry is recognised below as an object that this list
  // lacks.
  const before = phone.state.records.list;
  const stored = before.find(({ createDate }) => createDate === draft.createDate);
  const isPain = merged.type === 'PainRecord';
  // The saving actions take no argument, so the merged draft must be in the state before them, and
  // the editor may be emptied only afterwards.
  phone.dispatch({
    type: 'PREPARE_NEW_RECORD',
    payload: isPain ? { record: merged } : { reflection: merged },
  });
  void phone.dispatch(isPain ? saveRecord() : saveDailyReflection());
  void phone.dispatch(isPain ? emptyPainRecord() : clearDailyReflection());

  if (stored) {
    // Only what changed is told, beside what the entry showed before this save.
    const answers: Answers = Object.assign({}, ...changes.map((change) => change.answers));
    const labels = changes.flatMap((change) => change.labels);
    tell(nameOf(stored), answers, labels, answersOf(stored));
    return;
  }
  // A new entry, or one that was deleted elsewhere while its editor was open.
  const saved = phone.state.records.list.find((entry) => !before.includes(entry));
  if (!saved) return;
  const { name, answers, links } = shownEntry(phone, saved);
  tell(name, answers, links, {});
}

/** Often the entry whose editor was opened last, on whichever phone. */
function pickEntry({ phone, dice, diary }: Writer): DiaryRecord | undefined {
  const { list } = phone.state.records;
  // If this phone lacks the opened entry, the choice falls back to its last six, and to undefined
  // when the list is empty.
  const opened = dice.chance(0.5) && list.find((entry) => nameOf(entry) === diary.opened);
  return opened || dice.pick(list.slice(-6));
}

export const addRecord: Edit = (writer) => save(writer, createEmpty(writer.phone.now()));

export const addReflection: Edit = (writer) => {
  const { phone, dice } = writer;
  // Phones meet on a few days.
  const recordTime = user.evening(dice.chance(0.3) ? dice.below(10) : dice.fresh());
  save(writer, { ...createEmptyReflection(phone.now()), recordTime });
};

/** The editor stays open, while its phone syncs and others write. */
export const openEntry: Edit = (writer) => {
  const stored = pickEntry(writer);
  if (!stored) return;
  writer.diary.opened = nameOf(stored);
  writer.say(`opens ${nameOf(stored)}`);
  void writer.phone.dispatch(setRecordToEdit(stored, true));
};

export const editEntry: Edit = (writer) => {
  const { record, reflection } = writer.phone.state.records.current;
  const opened = [record, reflection].find((draft) => draft?.as_opened);
  // An open draft mostly stays open for another step, so that changes from elsewhere can arrive
  // beneath it.
  if (opened && writer.dice.chance(0.6)) return;
  const stored = opened ? undefined : pickEntry(writer);
  const draft = opened ?? (stored && toDraft(stored));
  if (draft) save(writer, draft);
};

export const deleteEntry: Edit = (writer) => {
  const stored = pickEntry(writer);
  if (!stored) return;
  writer.remove(shownEntry(writer.phone, stored));
  void writer.phone.dispatch(deleteRecord(stored));
};
