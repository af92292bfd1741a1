/*
 * Follows reports through the buffer of a `CrashReporter`, before and after the first `start`.
 * Each test gets a reporter of its own whose service merely collects the reports in `sent`.
 */
import { type CrashReport, CrashReporter } from './crashReporter';

const allowed = { apiKey: '', releaseStage: 'production', enabledReleaseStages: ['production'] };
const forbidden = { ...allowed, releaseStage: 'off' };

function reporter() {
  const sent: CrashReport[] = [];
  return { sent, crashReporter: new CrashReporter((report) => sent.push(report)) };
}

test('what was told early is sent once reports are allowed, with the steps before it', () => {
  const { sent, crashReporter } = reporter();
  crashReporter.leaveBreadcrumb('reading');
  crashReporter.notify('unreadable piece');
  // Must not show up in the report above, which keeps the breadcrumbs as they were when it was
  // made.
  crashReporter.leaveBreadcrumb('later');
  expect(sent).toEqual([]);

  crashReporter.start(allowed);
  // The first start emptied the buffer, so a second one sends nothing again.
  crashReporter.start(allowed);
  expect(sent).toEqual([{ error: new Error('unreadable piece'), breadcrumbs: ['reading'], user: null }]);
});

test('what was told early is dropped for good when the user does not allow reports', () => {
  const { sent, crashReporter } = reporter();
  crashReporter.notify('unreadable piece');
  crashReporter.start(forbidden);
  crashReporter.notify('another');
  crashReporter.start(allowed);
  expect(sent).toEqual([]);
});
