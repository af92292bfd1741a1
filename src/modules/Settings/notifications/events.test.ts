/*
 * Sends taps and push messages through the notification handler, with a fixed clock, a given diary
 * and a list that collects the links instead of opening them. The handler returns before its work
 * is done, so the tests wait before they read the links.
 */
import { getOffset } from '@/core/dates/clock';
import { runWaitingTasks } from '@/core/startTasks';
import type { DiaryRecord } from '@/modules/Records/model';
import { alerts } from '@/shared/components/layers/Alert';
import { dailyReflection } from '@/testing/exampleRecords';
import { notificationHandler } from './events';

/**
 * setImmediate fires after the pending promise callbacks, so the awaits inside the handler are
 * through by then.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));
const report = { urlToOpen: 'brv://report/abc', title: 'Report ready', 'gcm.message_id': '1' };

function handlerAt(hour: number, entries: readonly DiaryRecord[] = []) {
  const links: string[] = [];
  const handle = notificationHandler({
    getDiary: async () => ({ list: entries, begun: {} }),
    followLink: async (link) => void links.push(link),
    now: () => new Date(2024, 4, 15, hour).getTime(),
  });
  return { handle, links };
}

test('taps wait for the start, then open in their order', async () => {
  const { handle, links } = handlerAt(20);
  handle({ isTap: true, data: report });
  handle({ isTap: true, data: { id: '1' } });
  await settled();
  expect(links).toEqual([]);
  runWaitingTasks();
  await settled();
  expect(links).toEqual(['brv://report/abc', 'brv:///reflections/create?day=2024-05-15']);
});

test('a report is offered once, and other messages not at all', async () => {
  runWaitingTasks();
  const { handle, links } = handlerAt(9);
  // A urlToOpen that is not a text counts as none, so this message makes no alert.
  handle({ isTap: false, data: { urlToOpen: 7 } });
  handle({ isTap: false, data: report });
  // The same message id as just before, so it is dropped.
  handle({ isTap: false, data: report });

  const offer = alerts.first()!;
  expect(offer.title).toBe('Report ready');
  // First and last being the same alert proves that only one is open.
  expect(alerts.last()).toBe(offer);
  offer.buttons[0]?.onPress?.();
  await settled();
  expect(links).toEqual(['brv://report/abc']);
});

const yesterday = new Date(2024, 4, 14, 21).getTime();
const written = dailyReflection({ recordTime: yesterday, timeOffset: getOffset(yesterday) });

test.each([
  ['that day', [], 'brv:///reflections/create?day=2024-05-14'],
  ['a pain record once it is written', [written], 'brv:///records/create'],
])('last evening’s question about the day, tapped in the morning, opens %s', async (_what, entries, link) => {
  runWaitingTasks();
  const { handle, links } = handlerAt(8, entries);
  // The day in the data decides, not the morning of the tap.
  handle({ isTap: true, data: { id: '1', day: '2024-05-14' } });
  await settled();
  expect(links).toEqual([link]);
});
