/*
 * Checks the draft helpers against a fixed clock, 10:00 on 15 May 2024, so that each reminder
 * differs only in its repeat count, creation day and time.
 */
import { getFrequencyInfo, newReminder, nextReminderText, restartMatters } from './draft';

/**
 * Months count from zero in Date, so 4 is May.
 */
const may = (day: number) => new Date(2024, 4, day, 10).getTime();
const everyDays = (repeat_every: string, created: number, time = '09:00') => ({
  ...newReminder(may(created)),
  frequency_info: { frequency: 'daily', time, repeat_every } as const,
});

test.each([
  [everyDays('1', 15, '20:00'), 'Next Reminder: Today at 8:00 PM'],
  [everyDays('1', 15), 'Next Reminder: Tomorrow at 9:00 AM'],
  [everyDays('6', 15), 'Next Reminder: Tuesday at 9:00 AM'],
  [everyDays('7', 15), 'Next Reminder: 05/22/2024'],
  [everyDays('', 15), undefined],
])('the preview, case %#', (reminder, text) => {
  // Every whitespace character becomes a plain space, so the kind of space before PM cannot fail a
  // case.
  expect(nextReminderText(reminder, may(15))?.replace(/\s/g, ' ')).toBe(text);
});

test('a restart is offered only where it would move the next firing', () => {
  // Every second day from the 14th gives the 16th, from the 15th the 17th; from the 13th it is the
  // 17th either way.
  const reminders = [everyDays('2', 14), everyDays('2', 13), everyDays('1', 14)];
  expect(reminders.map((reminder) => restartMatters(reminder, may(15)))).toEqual([true, false, false]);
});

test('only the fields of the chosen frequency are stored', () => {
  const stored = { frequency: 'weekly', time: '09:00', days_of_week: ['Monday'], repeat_every: '2' } as const;
  expect(getFrequencyInfo({ ...stored, time_start: '08:00', time_end: null, day_of_month: 1 })).toStrictEqual(
    stored,
  );
});
