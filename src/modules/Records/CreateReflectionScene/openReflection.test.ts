/*
 * Checks which day a reflection gets when its editor opens, waits or comes back into view, and
 * when that day counts as taken. Each case sets up an example device, dispatches the thunks as the
 * app would, and reads the current reflection from the diary. Where the hour matters, the device's
 * clock is moved by hand between the steps and the time zone is fixed to Berlin.
 */
import { clockReading, dayOf, dayText } from '@/core/dates/clock';
import { exampleDevice } from '@/testing/exampleDevice';
import { dailyReflection } from '@/testing/exampleRecords';
import { inTimeZone } from '@/testing/inTimeZone';
import { clearDailyReflection, setRecordToDuplicate } from '../actions';
import { setReflectionNote, setReflectionTime } from '../editing';
import { ownDay } from '../joinReflections';
import { isDayTaken } from './isDayTaken';
import { askAboutToday, openReflection, prepareReflectionOn } from './openReflection';

/**
 * A text without an offset is read in the zone in force at the call, so the Berlin cases call this
 * within `inTimeZone`.
 */
const local = (text: string) => new Date(text).getTime();
/**
 * Months count from 0, so the 2 is March.
 */
const march = (day: number) => dayOf(Date.UTC(2024, 2, day));
/**
 * Its local number 3 is what the route parameter '-3' names, and its `createDate` marks it as
 * already in the diary.
 */
const stored = dailyReflection({ id: 3, createDate: 1, recordTime: Date.parse('2024-03-10T20:00Z') });

// The reflection made at 08:00 on the 14th is dated 12 hours back, to 20:00 on the 13th, and
// `isUntouched` accepts that gap as well as none. Left alone, it is therefore dated anew at 19:00.
// A chosen or proposed day changes the gap, while a note or being a duplicate rules it out
// directly, so those four keep their dates.
describe('a reflection that has waited since 8 in the morning, opened at 19', () => {
  test.each([
    ['is of today', () => undefined, '2024-03-14T19:00'],
    ['keeps its chosen day', () => setReflectionTime(local('2024-03-12T08:00')), '2024-03-12T12:00'],
    [
      'keeps its proposed day',
      () => prepareReflectionOn(dayOf(Date.parse('2024-03-12'))),
      '2024-03-12T23:59:59.999',
    ],
    ['keeps its day once it was written into', () => setReflectionNote('x'), '2024-03-13T20:00'],
    ['keeps its day as a duplicate', () => setRecordToDuplicate(stored), '2024-03-13T20:00'],
  ])('%s', (_what, change, time) => {
    inTimeZone('Europe/Berlin', () => {
      const { dispatch, diary, clock } = exampleDevice([stored]);
      clock.time = local('2024-03-14T08:00');
      void dispatch(clearDailyReflection());
      const action = change();
      if (action) void dispatch(action as never);
      clock.time = local('2024-03-14T19:00');
      dispatch(openReflection(undefined));
      expect(diary().current.reflection?.recordTime).toBe(local(time));
    });
  });
});

// At 09:00 on the 15th the day to reflect on is still the 14th, so the second case keeps its date,
// while at 20:00 the first moves on. The reminder's reflection ends at 23:59:59.999 on the 14th
// but was made at 09:00 on the 15th: a gap of about 9 hours, so it doesn't count as untouched and
// stays.
test.each([
  ['new', '2024-03-14T20:00', () => openReflection(undefined), '2024-03-15T20:00', '2024-03-15'],
  ['new', '2024-03-14T20:00', () => openReflection(undefined), '2024-03-15T09:00', '2024-03-14'],
  ['today’s', '2024-03-14T20:00', () => prepareReflectionOn(march(14)), '2024-03-15T20:00', '2024-03-15'],
  ['today’s', '2024-03-14T09:00', () => prepareReflectionOn(march(14)), '2024-03-14T20:00', '2024-03-14'],
  [
    'reminder’s',
    '2024-03-15T09:00',
    () => openReflection(undefined, '2024-03-14'),
    '2024-03-15T13:00',
    '2024-03-14',
  ],
])('a %s reflection, opened at %s and left untouched, asks about its day', (_what, at, open, back, day) => {
  inTimeZone('Europe/Berlin', () => {
    const { dispatch, diary, clock } = exampleDevice([]);
    clock.time = local(at);
    void dispatch(clearDailyReflection());
    void dispatch(open() as never);
    // Opening again without an id must not undo the day that was just prepared.
    dispatch(openReflection(undefined));
    clock.time = local(back);
    dispatch(askAboutToday());
    expect(dayText(dayOf(clockReading(diary().current.reflection!.recordTime)))).toBe(day);
  });
});

// No reflection is put into the editor first, so `openNamedEntry` has to find the stored one by
// itself.
test('a link opens its reflection, also when nothing was being edited', () => {
  const { dispatch, diary } = exampleDevice([stored]);
  dispatch(openReflection('-3'));
  expect(diary().current.reflection?.createDate).toBe(stored.createDate);
});

// A day is used if it is before today. 'soon' parses to NaN, which compares as false, and so ends
// at today like a day to come. With a note written, the thunk returns before it looks at the day.
test.each([
  ['that day', '2024-03-12', undefined, '2024-03-12'],
  ['today', '2024-03-14', undefined, '2024-03-14'],
  ['today instead of a day to come', '2024-03-20', undefined, '2024-03-14'],
  ['today instead of nonsense', 'soon', undefined, '2024-03-14'],
  ['the reflection that was being written', '2024-03-12', setReflectionNote('x'), '2024-03-14'],
])('a reminder’s link opens %s', (_what, asked, edit, day) => {
  const { dispatch, diary } = exampleDevice([]);
  void dispatch(clearDailyReflection());
  if (edit) dispatch(edit);
  dispatch(openReflection(undefined, asked));
  expect(dayText(ownDay(diary().current.reflection!))).toBe(day);
});

// A new reflection has no `createDate`, so it differs from the stored one's 1 and the day is
// taken. With '-3' both are 1, and a reflection doesn't block its own day.
test.each([
  ['another reflection', undefined, true],
  ['the edited one itself', '-3', false],
])('a day is taken by %s: %s', (_whose, id, taken) => {
  const { dispatch, diary } = exampleDevice([stored]);
  dispatch(openReflection(id));
  expect(isDayTaken(diary(), local('2024-03-10T00:00'))).toBe(taken);
  expect(isDayTaken(diary(), local('2024-03-11T00:00'))).toBe(false);
});
