import { Feed } from './texts';

/** A duration as a short text, such as "1 h 5 min". Seconds show only when there is nothing longer. */
export function formatTiming(duration: number): string {
  const hours = Math.floor(duration / 3600);
  const minutes = Math.floor((duration % 3600) / 60);
  const seconds = Math.floor(duration % 60);
  const parts: string[] = [];
  if (hours > 0) parts.push(`${hours} ${Feed.text('records_card_hours')}`);
  if (minutes > 0) parts.push(`${minutes} ${Feed.text('records_card_minutes')}`);
  if (seconds > 0 && parts.length === 0) parts.push(`${seconds} ${Feed.text('records_card_seconds')}`);
  return parts.join(' ');
}
