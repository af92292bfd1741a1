import dayjs from 'dayjs';
import { shouldShowDailyReflection } from '@/core/dates';
import { clockReading, dayOf, dayText } from '@/core/dates/clock';
import { isReflection, ownDay } from '@/modules/Records/joinReflections';
import type { DiaryRecord } from '@/modules/Records/model';
import { reflectionDay } from '@/modules/Records/times';
import type { ReminderNotification } from '@/platform/NotificationService';
import { getThrowTime } from '../getThrowTime';
import type { Reminder } from '../model';
import { Settings } from '../texts';
import { channelOf } from './channels';

/** How many firings of each reminder are scheduled ahead. */
export const notificationsLimit = 10;
/** Over all reminders. Android refuses an app's 501st alarm. */
const alarmsLimit = 400;
/** After so many days in a row with entries, reminders praise instead of asking. */
const keepUpDays = 3;

export interface Firing {
  /** The notification's id. */
  readonly id: number;
  readonly reminder: Reminder;
  readonly throw_at: number;
}

function firingsOf(reminder: Reminder, position: number, now: number): Firing[] {
  const firings: Firing[] = [];
  while (firings.length < notificationsLimit) {
    const throw_at = getThrowTime(reminder, firings.at(-1)?.throw_at ?? now, now);
    if (throw_at === null) break;
    firings.push({ id: position * notificationsLimit + firings.length + 1, reminder, throw_at });
  }
  return firings;
}

/** The next firings of each enabled reminder. Of two at the same time, the one higher in the list is first. */
export function nextFirings(reminders: readonly Reminder[], now: number): Firing[] {
  return reminders
    .flatMap((reminder, position) => (reminder.enabled ? firingsOf(reminder, position, now) : []))
    .sort((a, b) => a.throw_at - b.throw_at || a.id - b.id)
    .slice(0, alarmsLimit);
}

/** Whether an instant lies in an evening that still lacks its reflection. */
export function reflectionDue(list: readonly DiaryRecord[]): (instant: number) => boolean {
  const days = new Set(list.filter(isReflection).map(ownDay));
  return (instant) => shouldShowDailyReflection(dayjs(instant)) && !days.has(reflectionDay(instant));
}

/** Whether each of the days before an instant has an entry. */
function isWriting(list: readonly DiaryRecord[]): (instant: number) => boolean {
  const days = new Set(list.map(ownDay));
  return (instant) => {
    const today = dayOf(clockReading(instant));
    return Array.from({ length: keepUpDays }, (_, place) => today - place - 1).every((day) => days.has(day));
  };
}

function debugLines({ frequency_info }: Reminder): string {
  const lines = Object.entries(frequency_info).map(([field, value]) => `${field}: ${String(value)}\n`);
  return `\n\n\n${lines.join('')}`;
}

/** The words for each firing, chosen by the diary as it stands. */
export function notificationsFor(
  firings: readonly Firing[],
  list: readonly DiaryRecord[],
  debug: boolean,
): ReminderNotification[] {
  const keepsUp = isWriting(list);
  const isReflectionDue = reflectionDue(list);
  return firings.map(({ id, reminder, throw_at }) => {
    const isPraise = keepsUp(throw_at);
    const asksForDay = !isPraise && isReflectionDue(throw_at);
    const title = Settings.text(
      isPraise
        ? 'notifications_keepup_content_text'
        : asksForDay
          ? 'notifications_reflection_content_text'
          : 'notifications_content_text',
    );
    const text = Settings.text(isPraise ? 'notifications_keepup_subtext' : 'notifications_subtext');
    return {
      id,
      time: throw_at,
      title,
      body: debug ? text + debugLines(reminder) : text,
      channel: channelOf(reminder),
      data: { id: String(id), title, ...(asksForDay && { day: dayText(reflectionDay(throw_at)) }) },
    };
  });
}
