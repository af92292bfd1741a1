/*
 * Checks the wording that painQuestion picks around its five-minute border, for past and future
 * times and across midnight.
 */
import { painQuestion } from './painQuestion';

const now = new Date(2024, 2, 14, 15, 0).getTime();
/**
 * Counts back from 15:00, so a negative count lies ahead: -120 is 17:00, and 16 * 60 is 23:00 of
 * the day before.
 */
const minutes = (count: number) => now - count * 60_000;

test.each([
  ['without a time', undefined, 'is_your_pain'],
  ['4 minutes ago', minutes(4.9), 'is_your_pain'],
  ['in 4 minutes', minutes(-4.9), 'is_your_pain'],
  ['5 minutes ago', minutes(5.5), 'is_your_pain_today'],
  ['6 minutes ago', minutes(6), 'was_your_pain_today'],
  ['later today', minutes(-120), 'is_your_pain_today'],
  ['yesterday', minutes(16 * 60), 'was_your_pain_at_date'],
  ['tomorrow', minutes(-10 * 60), 'is_your_pain_at_date'],
])('a record %s', (_when, time, ending) => {
  expect(painQuestion(time, now).key).toBe(`severity_slider_how_${ending}`);
});
