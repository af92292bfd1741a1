import dayjs from 'dayjs';
import { updateTimeZone } from '@/core/dates';
import { deviceSettings } from '@/platform/fakes/settingsModule';
import { inTimeZone } from '@/testing/inTimeZone';
import { openingDate, pickedDate, zoneOffset } from './pickedDate';

const local = 'YYYY-MM-DD HH:mm';

/** What the dialog returns when its clock, which keeps the offset it opened with, shows this. */
const returned = (opened: Date, shown: string) =>
  new Date(Date.parse(`${shown.replace(' ', 'T')}Z`) - zoneOffset(opened.getTime()));

test.each([
  ['date', '2024-07-01 00:00', '2024-01-15 00:00', '2024-01-15 00:00'],
  ['date', '2024-07-01 10:30', '2024-01-15 10:30', '2024-01-15 10:30'],
  ['date', '2024-01-15 23:30', '2024-07-01 23:30', '2024-07-01 23:30'],
  ['date', '2024-07-01 10:30', '2024-07-02 00:00', '2024-07-02 10:30'],
  ['datetime', '2024-07-01 10:30', '2024-01-15 08:05', '2024-01-15 08:05'],
  ['time', '2024-07-01 10:30', '2024-07-01 08:05', '2024-07-01 08:05'],
  ['time', '2024-03-31 01:30', '2024-03-31 04:00', '2024-03-31 04:00'],
  ['time', '2024-03-31 12:00', '2024-03-31 01:30', '2024-03-31 01:30'],
] as const)('in Berlin a %s dialog opened at %s and set to %s gives %s', (mode, from, shown, expected) => {
  inTimeZone('Europe/Berlin', () => {
    const opened = dayjs(from, local).toDate();
    expect(dayjs(pickedDate(mode, opened, returned(opened, shown))).format(local)).toBe(expected);
  });
});

test('a time that the clock shows twice stays the one it was', () => {
  inTimeZone('Europe/Berlin', () => {
    const second = new Date('2024-10-27T01:30:00Z');
    expect(pickedDate('time', second, second)).toEqual(second);
    expect(pickedDate('date', second, second)).toEqual(second);
  });
});

test('a zone two hours ahead of the device moves picked dates, not picked times', async () => {
  deviceSettings.timeZone = 'Africa/Cairo';
  updateTimeZone();
  await Promise.resolve();
  inTimeZone('UTC', () => {
    const opened = new Date('2024-01-10T09:00:00Z');
    const answer = new Date('2024-01-12T09:00:00Z');
    const later = new Date('2024-01-12T11:00:00Z');
    expect(pickedDate('date', opened, answer)).toEqual(later);
    expect(pickedDate('datetime', opened, answer)).toEqual(later);
    expect(pickedDate('time', opened, answer)).toEqual(answer);
  });
});

describe('the dialog opens', () => {
  const now = new Date(2024, 4, 6, 12, 0);
  const yesterday = new Date(2024, 4, 5);
  const tomorrow = new Date(2024, 4, 7);
  beforeEach(() => jest.useFakeTimers({ now }));
  afterEach(() => jest.useRealTimers());

  test.each([
    ['now without a value', '', 'YYYY-MM-DD', undefined, undefined, now],
    ['now for a text that is no date', 'soon', 'YYYY-MM-DD', undefined, undefined, now],
    ['at the earliest date', null, 'YYYY-MM-DD', tomorrow, undefined, tomorrow],
    ['at the latest date', undefined, 'YYYY-MM-DD', undefined, yesterday, yesterday],
    [
      'at its value, whatever the limits',
      '2024-02-01',
      'YYYY-MM-DD',
      tomorrow,
      undefined,
      new Date(2024, 1, 1),
    ],
    ['at a time of today', '08:05', 'HH:mm', undefined, undefined, new Date(2024, 4, 6, 8, 5)],
    ['at a moment', dayjs(yesterday), 'HH:mm', undefined, undefined, yesterday],
  ] as const)('%s', (_name, value, format, minimum, maximum, expected) => {
    expect(openingDate(value, format, minimum, maximum)).toEqual(expected);
  });
});
