import { Records } from './texts';

/** A duration as a short text, such as "1 h 5 min". Seconds show only when there is nothing longer. */
export function formatTiming(duration: number): string {
  const hours = Math.floor(duration / 3600);
  const minutes = Math.floor((duration % 3600) / 60);
  const seconds = Math.floor(duration % 60);
  const parts: string[] = [];
  if (hours > 0) parts.push(Records.formatString(Records.text('record_card_hours'), hours));
  if (minutes > 0) parts.push(Records.formatString(Records.text('record_card_minutes'), minutes));
  if (seconds > 0 && parts.length === 0)
    parts.push(Records.formatString(Records.text('record_card_seconds'), seconds));
  // A line never ends within it.
  return parts.join(' ').replace(/ /g, '\u00a0');
}
