import { runWaitingTasks } from '@/core/startTasks';
import { alerts } from '@/shared/components/layers/Alert';
import { notificationHandler } from './events';

const settled = () => new Promise((resolve) => setImmediate(resolve));
const report = { urlToOpen: 'brv://report/abc', title: 'Report ready', 'gcm.message_id': '1' };

function handlerAt(hour: number) {
  const links: string[] = [];
  const handle = notificationHandler({
    getEntries: async () => [],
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
  expect(links).toEqual(['brv://report/abc', 'brv:///reflections/create']);
});

test('a report is offered once, and other messages not at all', async () => {
  runWaitingTasks();
  const { handle, links } = handlerAt(9);
  handle({ isTap: false, data: { urlToOpen: 7 } });
  handle({ isTap: false, data: report });
  handle({ isTap: false, data: report });

  const offer = alerts.first()!;
  expect(offer.title).toBe('Report ready');
  expect(alerts.last()).toBe(offer);
  offer.buttons[0]?.onPress?.();
  await settled();
  expect(links).toEqual(['brv://report/abc']);
});
