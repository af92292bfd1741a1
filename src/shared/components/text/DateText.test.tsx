/*
 * Checks which clock the time is read on, in the night when Berlin jumps from 2:00 to 3:00.
 */
import { screen } from '@testing-library/react-native';
import { formatMoment } from '@/core/dates';
import { inTimeZone } from '@/testing/inTimeZone';
import { renderPart } from '@/testing/renderPart';
import { DateText } from './DateText';

const hour = 3_600_000;
/**
 * Months count from zero, so this is 31 March, 2:30 UTC, which is 4:30 in Berlin.
 */
const halfPastTwo = Date.UTC(2024, 2, 31, 2, 30);

test.each([
  ['an instant on the clock of the device', halfPastTwo, '4:30 AM'],
  ['an entry on its own clock', formatMoment(halfPastTwo - 9 * hour, 9 * hour), '2:30 AM'],
])('in the night in which the clock skips an hour it shows %s', async (_case, date, text) => {
  await inTimeZone('Europe/Berlin', () => renderPart(<DateText date={date} timeFormat="short" />));
  // The time is drawn with a no-break space.
  expect(screen.getByText(text.replace(' ', '\u00a0'))).toBeTruthy();
});
