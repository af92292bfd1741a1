import { getOffset, wallTime } from '@/core/dates/clock';
import { getCurrentScreen } from '@/core/navigation/rootNavigation';
import { navigators } from '@/core/navigation/screens';
import type { PersistedStore } from '@/core/store/createPersistedStore';
import type { AppStore } from '@/core/store/types';
import { clearDailyReflection } from '@/modules/Records/actions';
import { keepsShownTime } from '@/modules/Records/begun';
import { isUntouched } from '@/modules/Records/CreateReflectionScene/openReflection';
import { isEmpty } from '@/modules/Records/entries';
import { onForeground } from '@/platform/appState';
import { deviceItems } from '@/platform/deviceItems';
import { timeZoneName } from '@/platform/locale';
import { reloadApp } from '@/platform/reloadApp';

/** The zone that the app was last reloaded for. */
const itemKey = 'reloadedForTimeZone';

/** The zone's offset from UTC, in ms. It comes from the phone, not from the JavaScript engine's own clock. */
function offsetIn(timeZone: string, instant: number): number {
  const clock = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  });
  const [month = 1, day = 1, year = 1970, hour, minute] = clock.format(instant).match(/\d+/g)!.map(Number);
  return Date.UTC(year, month - 1, day, hour, minute) - Math.floor(instant / 60_000) * 60_000;
}

/** Whether nothing is being written: a tab is shown, and the home screen's slider wasn't moved. */
function isIdle({ store }: PersistedStore): boolean {
  const { record, reflection } = store.getState().records.current;
  const screen = getCurrentScreen();
  return navigators.tab.some((tab) => tab === screen) && isEmpty(record) && isEmpty(reflection);
}

/**
 * Editors hold the time that the device's clock shows. In a browser that clock changes under an open editor: what isn't
 * an instant then stays as it was shown. A reflection that nobody has begun asks about the new zone's day.
 */
function keepShownTimes({ getState, dispatch }: AppStore, zoneBefore: string): void {
  const { record, reflection } = getState().records.current;
  const asShown = (time: number) => wallTime(time + offsetIn(zoneBefore, time));
  if (record?.recordTime !== undefined && keepsShownTime(record)) {
    const payload = { record: { ...record, recordTime: asShown(record.recordTime) } };
    dispatch({ type: 'PREPARE_NEW_RECORD', payload });
  }
  if (reflection && isUntouched(reflection)) void dispatch(clearDailyReflection());
  else if (reflection) {
    const payload = { reflection: { ...reflection, recordTime: asShown(reflection.recordTime) } };
    dispatch({ type: 'PREPARE_NEW_RECORD', payload });
  }
}

/** The zone in which the engine's clock was last right. */
let knownZone: string | undefined;

/** Resolves with true when a reload has to wait until nothing is being written. */
async function checkTimeZone(persisted: PersistedStore, mayReload: boolean): Promise<boolean> {
  const timeZone = timeZoneName();
  if (!timeZone) return false;
  const now = Date.now();
  const reloadedFor = await deviceItems.getItem(itemKey);
  if (offsetIn(timeZone, now) === getOffset(now)) {
    if (knownZone && knownZone !== timeZone) keepShownTimes(persisted.store, knownZone);
    knownZone = timeZone;
    if (reloadedFor !== null) await deviceItems.removeItem(itemKey);
    return false;
  }
  if (!mayReload || reloadedFor === timeZone) return false;
  if (!isIdle(persisted)) return true;
  await persisted.flush();
  await deviceItems.setItem(itemKey, timeZone);
  if (!isIdle(persisted)) {
    await deviceItems.removeItem(itemKey);
    return true;
  }
  await reloadApp();
  return false;
}

/** In ms. A closed editor also leaves a message to read. */
const timeBetweenTries = 5000;

/**
 * Reloads the app when it comes back in another time zone, or soon after an editor that was open then: the phone's
 * JavaScript engine keeps the offset that it started with. Should that not help, it happens only once for each zone.
 */
export function followTimeZone(persisted: PersistedStore): void {
  let nextTry: ReturnType<typeof setTimeout> | undefined;
  const check = async (mayReload: boolean) => {
    clearTimeout(nextTry);
    try {
      const mustWait = await checkTimeZone(persisted, mayReload);
      if (mustWait) nextTry = setTimeout(() => void check(true), timeBetweenTries);
    } catch (error) {
      console.warn('The time zone could not be followed', error);
    }
  };
  void check(false);
  onForeground(() => void check(true));
}
