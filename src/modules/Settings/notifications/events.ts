import { dayOf, dayText } from '@/core/dates/clock';
import { leaveOpenEditors } from '@/core/navigation/openEditors';
import { crashReporter } from '@/core/reporting/crashReporter';
import { trackNotificationPressed, trackStartRecordCreation } from '@/core/reporting/tracking';
import { runAfterStart } from '@/core/startTasks';
import { timeOnAnotherDay } from '@/modules/Records/begun';
import { findReflection } from '@/modules/Records/entries';
import type { DiaryRecord, RecordsState } from '@/modules/Records/model';
import { reflectionDay } from '@/modules/Records/times';
import type { NotificationEvent } from '@/platform/NotificationService';
import { Alert } from '@/shared/components';
import { Settings } from '../texts';
import { reflectionDue } from './plan';

export interface Surroundings {
  readonly getDiary: () => Promise<Pick<RecordsState, 'list' | 'begun'>>;
  /** Opens a link, within the app if it is one of ours. */
  readonly followLink: (link: string) => Promise<void>;
  readonly now: () => number;
}

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** Makes the listener for taps and push messages. Whatever comes during the start waits for the first screen. */
export function notificationHandler({ getDiary, followLink, now }: Surroundings) {
  let lastMessageId: unknown;

  async function open({ data }: NotificationEvent, time: number): Promise<void> {
    const { list, begun } = await getDiary();
    trackNotificationPressed(textOf(data.title) ?? '');
    const link = textOf(data.urlToOpen) ?? startEntry(dayToWrite(data.day, list, time));
    // The link would lead on into the open record, and today's answer replace that of another day.
    const isOfAnotherDay = link === newRecordLink && timeOnAnotherDay(begun, time) !== undefined;
    if (isOfAnotherDay && !(await leaveOpenEditors())) return;
    await followLink(link).catch(() => crashReporter.notify(`Device failed to open URL ${link}`));
  }

  function offerReport(event: NotificationEvent): void {
    const { title, message, data } = event;
    const id = data['gcm.message_id'];
    if (id !== undefined && id === lastMessageId) return;
    lastMessageId = id;
    Alert.alert(title ?? textOf(data.title), message ?? textOf(data.message), [
      { text: Settings.text('report_success_alert_open_button'), onPress: () => void open(event, now()) },
      { text: Settings.text('report_success_alert_close_button') },
    ]);
  }

  return (event: NotificationEvent): void => {
    const time = now();
    if (event.isTap) runAfterStart(() => void open(event, time));
    else if (textOf(event.data.urlToOpen)?.includes('report')) runAfterStart(() => offerReport(event));
  };
}

/** The day that still lacks its reflection: the one that the reminder asked for, or else that of the tap. */
function dayToWrite(asked: unknown, entries: readonly DiaryRecord[], time: number): number | undefined {
  const day = dayOf(Date.parse(textOf(asked) ?? ''));
  if (day) return findReflection(entries, day) ? undefined : day;
  return reflectionDue(entries)(time) ? reflectionDay(time) : undefined;
}

const newRecordLink = 'brv:///records/create';

/** Counts the start of an entry and gives the link to its editor: without a day, that of a pain record. */
function startEntry(reflectionDay: number | undefined): string {
  trackStartRecordCreation(reflectionDay === undefined ? 'PainRecord' : 'DailyReflection');
  return reflectionDay === undefined
    ? newRecordLink
    : `brv:///reflections/create?day=${dayText(reflectionDay)}`;
}
