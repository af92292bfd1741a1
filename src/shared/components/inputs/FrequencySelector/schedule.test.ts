/*
 * Checks the rules for a schedule without rendering anything: how a typed count is stored, how
 * days are toggled, what a new schedule starts with and when it may be saved.
 */
import { countFrom, initialSchedule, isComplete, type RequiredFields, toggleDay } from './schedule';

/**
 * Leaves out `time_end`, so an hourly schedule needs only its start time here.
 */
const reminder: RequiredFields = {
  time: true,
  time_start: true,
  repeat_every: true,
  days_of_week: true,
  day_of_month: true,
};
/**
 * Requires no times, so an hourly schedule passes or fails by its count alone.
 */
const dosage: RequiredFields = { repeat_every: true, days_of_week: true };

// Zeros go only when a digit follows: "007" becomes "7", while "0" and "0.5" stay as typed.
test.each([
  ['007', '7', true],
  ['0', '0', false],
  ['', '', false],
  ['1,5', '1,5', false],
  ['0.5', '0.5', false],
  ['4-6', '4-6', false],
  ['1e3', '1e3', false],
])('the typed count "%s" stands as "%s", and can be saved: %p', (text, count, isFine) => {
  expect(countFrom(text)).toBe(count);
  expect(isComplete(initialSchedule({ frequency: 'hourly', repeat_every: count }), dosage)).toBe(isFine);
});

test('chosen weekdays keep the order of the week', () => {
  expect(toggleDay(['Wednesday'], 'Monday')).toEqual(['Monday', 'Wednesday']);
  expect(toggleDay(['Monday', 'Wednesday'], 'Monday')).toEqual(['Wednesday']);
});

test('a new schedule starts on today and the first of the month, one without an owner on no day', () => {
  // Month 2 is March, as months count from zero, and 6 March 2024 is a Wednesday.
  jest.useFakeTimers({ now: new Date(2024, 2, 6, 12) });
  expect(initialSchedule({})).toMatchObject({ days_of_week: ['Wednesday'], day_of_month: 1 });
  expect(initialSchedule(null)).toMatchObject({ days_of_week: [], day_of_month: null });
  // The server may send null for no days, which is read as undefined.
  expect(initialSchedule({ frequency: 'daily', time: '20:00', days_of_week: undefined })).toMatchObject({
    frequency: 'daily',
    repeat_every: 1,
    time: '20:00',
    days_of_week: ['Wednesday'],
  });
  jest.useRealTimers();
});

// A count of zero fails even with nothing required. An absent `day_of_month` becomes 1 and passes,
// whereas an explicit null replaces that default and fails, as does an empty list of days.
test.each([
  [{}, dosage, true],
  [{}, reminder, false],
  [{ time_start: '08:00' }, reminder, true],
  [{ repeat_every: '0' }, {}, false],
  [{ repeat_every: '' }, {}, false],
  [{ frequency: 'daily' }, reminder, false],
  [{ frequency: 'daily', time: '08:00' }, reminder, true],
  [{ frequency: 'weekly', time: '08:00', days_of_week: [] }, reminder, false],
  [{ frequency: 'weekly', days_of_week: ['Monday'] }, dosage, true],
  [{ frequency: 'monthly', time: '08:00', day_of_month: null }, reminder, false],
  [{ frequency: 'monthly', time: '08:00' }, reminder, true],
] as const)('the schedule %j with %j required is complete: %p', (schedule, required, complete) => {
  expect(isComplete(initialSchedule(schedule), required)).toBe(complete);
});
