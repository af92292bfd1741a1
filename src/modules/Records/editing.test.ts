/*
 * Checks how the editor's start, end and length move each other, and on which day a picked time of
 * day falls. The first tests set values in the store directly. `answerDialogs` goes further and
 * replays a written sequence of answers, each of which starts from what the previous one left. The
 * last tests follow "All day" and the length it replaces through opening, switching and saving.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { exampleDevice } from '@/testing/exampleDevice';
import { painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { inTimeZone } from '@/testing/inTimeZone';
import { emptyPainRecord, saveRecord, setRecordToDuplicate, setRecordToEdit } from './actions';
import { hasChanges } from './applyEdits';
import {
  correctDay,
  correctEnd,
  correctStart,
  setCurrentTime,
  setDuration,
  setDurationType,
} from './editing';
import type { DurationType, PainRecord } from './model';

const at = (time: string) => Date.parse(`2024-03-14T${time}Z`);
const hour = 3600;

// The pain first lasts from 10:00 to 12:00. Corrected to 08:30, the start is 3.5 hours before that
// end; corrected to 12:30, it lies behind it, so the two hours are kept and the end moves to
// 14:30.
test.each([
  ['a set end stays when the start is corrected', 'end_date', correctStart, '08:30', 3.5 * hour],
  ['a start behind the end takes it along', 'end_date', correctStart, '12:30', 2 * hour],
  ['a new date takes the end along', 'end_date', setCurrentTime, '08:30', 2 * hour],
  ['a length stays that length', 'duration', correctStart, '08:30', 2 * hour],
] as const)('%s', async (_case, type, move, start, length) => {
  const { dispatch, getState } = exampleStore();
  await dispatch(emptyPainRecord());
  // The odd 42 seconds show that lengths are counted in whole minutes: the result is 12600
  // seconds, not 12642.
  dispatch(setCurrentTime(at('10:00:42')));
  dispatch(setDurationType(type));
  dispatch(setDuration(2 * hour));
  dispatch(move(at(start)) as never);
  expect(getState().records.current.record).toMatchObject({
    recordTime: at(start),
    lengthOfPainValue: length,
  });
});

test('an end stays also when it was set before the start', async () => {
  // No start is chosen here, so `correctStart` reckons the old end from the current time. At 10:00
  // that gives 12:00, which is 3.5 hours after 08:30.
  jest.useFakeTimers({ now: at('10:00') });
  const { dispatch, getState } = exampleStore();
  await dispatch(emptyPainRecord());
  dispatch(setDurationType('end_date'));
  dispatch(setDuration(2 * hour));
  dispatch(correctStart(at('08:30')));
  expect(getState().records.current.record?.lengthOfPainValue).toBe(3.5 * hour);
  jest.useRealTimers();
});

/** Answers the dialogs about a new record, or a stored one. Each opens at what the editor shows. */
function answerDialogs(now: string, answers: string, stored?: PainRecord): string {
  const { dispatch, diary, clock } = exampleDevice();
  clock.time = new Date(now).getTime();
  void dispatch(stored ? setRecordToEdit(stored) : emptyPainRecord());
  dispatch(setDurationType('end_date'));
  const shown = () => {
    // A new record has no `recordTime` until one is chosen; its start is then the current time and
    // moves with the clock.
    const { recordTime = clock.time, lengthOfPainValue } = diary().current.record!;
    return { start: dayjs(recordTime), end: dayjs(recordTime + lengthOfPainValue * 1000) };
  };
  const onDay = (time: Dayjs, day: string) => time.date(Number(day)).valueOf();
  // Unlike the outer `at`, which reads UTC, this one puts a local time of day on the day that is
  // shown.
  const at = (time: Dayjs, text: string) => dayjs(`${time.format('YYYY-MM-DD')}T${text}`).valueOf();
  // The keys are the words used in `answers`. `later` is no dialog: it moves the clock on between
  // two answers.
  const dialogs: Record<string, (answer: string) => unknown> = {
    day: (answer) => dispatch(correctDay(onDay(shown().start, answer))),
    start: (answer) => dispatch(correctStart(at(shown().start, answer))),
    endDay: (answer) => dispatch(correctEnd(onDay(shown().end, answer), 'date')),
    end: (answer) => dispatch(correctEnd(at(shown().end, answer), 'time')),
    later: (answer) => (clock.time = new Date(answer).getTime()),
  };
  // Takes the answers as pairs of word and value, in order. "start 23:00 end 00:10" calls `start`,
  // then `end`, which opens at the end that the new start has led to.
  for (const [, dialog, answer] of answers.matchAll(/(\w+) (\S+)/g)) dialogs[dialog!]!(answer!);
  const { start, end } = shown();
  return `${start.format('D HH:mm')} - ${end.format('D HH:mm')}`;
}

const night = '2024-03-14T00:20';

// At 00:20 on the 14th, 23:00 means the 13th. `pickedFor` still remembers the 14th, so a second
// answer of 00:10 returns there; choosing another day sets it to null, and from then on times stay
// on the day shown. With the end given first, 23:30 lies on the 14th, 23 hours and 10 minutes
// after the start; once the start is 22:00 on the 13th, the end is taken as 23:30 of that day.
test.each([
  ['was last evening if it is still to come', night, 'start 23:00', '13 23:00 - 13 23:00'],
  ['was so too with the day confirmed', night, 'day 14 start 23:00', '13 23:00 - 13 23:00'],
  ['is of today again once corrected', night, 'start 23:00 start 00:10', '14 00:10 - 14 00:10'],
  ['stays on a chosen day', night, 'day 13 start 23:00 start 00:10', '13 00:10 - 13 00:10'],
  ['stays on today, too, if that was chosen', night, 'start 23:00 day 14 start 22:00', '14 22:00 - 14 22:00'],
  ['may have its end after midnight', night, 'start 23:00 end 00:10', '13 23:00 - 14 00:10'],
  ['may have its end before midnight', night, 'start 23:00 end 00:10 end 23:30', '13 23:00 - 13 23:30'],
  ['may be given after its end', night, 'end 23:30 start 22:00', '13 22:00 - 13 23:30'],
  ['leaves its end on a chosen day', night, 'start 23:00 endDay 14 end 23:30', '13 23:00 - 14 23:30'],
  ['may lie up to an hour ahead', '2024-03-14T15:20', 'start 16:10', '14 16:10 - 14 16:10'],
  ['heeds a night that lacked an hour', '2024-03-31T08:00', 'start 23:00', '30 23:00 - 30 23:00'],
  [
    'keeps the day of an old draft',
    night,
    'start 23:00 later 2024-03-15T09:00 start 08:00',
    '13 08:00 - 13 08:00',
  ],
])('a start that is picked %s', (_what, now, answers, expected) => {
  // Berlin lost an hour on 31 March 2024. Going back 24 hours from 23:00 that day would give 22:00
  // on the 30th, so the step has to be one of the calendar.
  expect(inTimeZone('Europe/Berlin', () => answerDialogs(now, answers))).toBe(expected);
});

// Setting the end also fixes the start at 15:30. Otherwise the start would follow the clock to
// 15:50 and the half hour would end at 16:20.
test('an end that is picked stays, however long the user goes on writing', () => {
  const answers = 'end 16:00 later 2024-03-14T15:50';
  expect(answerDialogs('2024-03-14T15:30', answers)).toBe('14 15:30 - 14 16:00');
});

// In a new record 23:00 would mean the evening before. An entry with a `createDate` takes the
// picked time as it is, even though it lies ahead.
test('a stored record keeps its day, whatever the time', () => {
  const stored = painRecord({ recordTime: new Date('2024-03-14T00:10').getTime(), timeOffset: 0 });
  expect(answerDialogs(night, 'start 23:00', stored)).toBe('14 23:00 - 14 23:00');
});

// The copy is turned into a `duration`. Left as `end_date`, it would hold its end in place and
// grow longer with the earlier start.
test('the copy of a pain whose end was set takes as long, also when its start is corrected', () => {
  const { dispatch, diary, clock } = exampleDevice();
  const stored = painRecord({ durationType: 'end_date', lengthOfPainValue: 2 * hour });
  void dispatch(setRecordToDuplicate(stored));
  dispatch(correctStart(clock.time - 4 * hour * 1000));
  expect(diary().current.record).toMatchObject({ durationType: 'duration', lengthOfPainValue: 2 * hour });
});

const midnight = { recordTime: at('00:00'), timeOffset: 0 };
const allDay = painRecord({ ...midnight, durationType: 'all_day', lengthOfPainValue: 24 * hour });
/**
 * With 24 hours this has the same start and length as `allDay`; only `durationType` tells them
 * apart.
 */
const lasting = (hours: number) =>
  painRecord({ ...midnight, durationType: 'duration', lengthOfPainValue: hours * hour });

// The 24 hours have to go when the type changes. Otherwise the end dialog would open on the 15th,
// and 15:00 would make the pain last 39 hours.
test('"All day", corrected to an end at 15:00, lasts until then', () => {
  expect(answerDialogs('2024-03-14T16:00', 'end 15:00', allDay)).toBe('14 00:00 - 14 15:00');
});

test.each<[string, PainRecord, readonly DurationType[], number]>([
  ['"All day" leaves no length behind', allDay, ['duration', 'end_date'], 0],
  ['"All day" is a whole day again once it is back', allDay, ['end_date', 'all_day'], 24],
  ['two hours outlast "All day"', lasting(2), ['all_day', 'duration'], 2],
  [
    'two hours in a draft of an older app do so, too',
    { ...allDay, lengthOfPainValue: 2 * hour },
    ['duration'],
    2,
  ],
  ['24 hours do so, too', lasting(24), ['all_day', 'duration'], 24],
])('%s, in an entry and in its copy', (_what, entry, types, hours) => {
  const { dispatch, diary } = exampleDevice();
  // Editing comes last because the check after the loop looks at the buffer it leaves, to compare
  // it with the stored entry.
  for (const open of [setRecordToDuplicate, setRecordToEdit]) {
    void dispatch(open(entry));
    for (const type of types) dispatch(setDurationType(type));
    expect(diary().current.record?.lengthOfPainValue).toBe(hours * hour);
  }
  // Leaving asks only when the choice is another one.
  expect(hasChanges(diary().current.record)).toBe(types.at(-1) !== entry.durationType);
});

test('the length that "All day" replaced stays out of the stored entry', () => {
  const { dispatch, diary } = exampleDevice();
  void dispatch(emptyPainRecord());
  // Gives "All day" a length to replace. The buffer may remember it for switching back, but the
  // saved entry has just the 24 hours.
  dispatch(setDuration(2 * hour));
  dispatch(setDurationType('all_day'));
  void dispatch(saveRecord());
  expect(diary().list).toEqual([expect.not.objectContaining({ lengthBeforeAllDay: 2 * hour })]);
  expect(diary().list[0]).toMatchObject({ lengthOfPainValue: 24 * hour });
});
