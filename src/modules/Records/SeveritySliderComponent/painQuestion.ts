import { clockReading, dayOf } from '@/core/dates/clock';

const MINUTE = 60_000;

/** The text that asks about a pain at this time: one that goes on, or one from before. */
export function painQuestion(recordTime: number | undefined, now: number) {
  const minutesAgo = recordTime === undefined ? 0 : Math.trunc((now - recordTime) / MINUTE);
  if (recordTime === undefined || Math.abs(minutesAgo) < 5) {
    return { day: 'now', key: 'severity_slider_how_is_your_pain' } as const;
  }
  const verb = minutesAgo > 5 ? 'was' : 'is';
  const isToday = dayOf(clockReading(recordTime)) === dayOf(clockReading(now));
  return isToday
    ? ({ day: 'today', key: `severity_slider_how_${verb}_your_pain_today` } as const)
    : ({ day: 'other', key: `severity_slider_how_${verb}_your_pain_at_date` } as const);
}
