/*
 * Checks that a report keeps an error's kind and stack frames but none of its message, even where
 * the message spans lines or looks like a frame.
 */
import { crashReporter } from './crashReporter';
import { reportError } from './reportError';

test.each([
  ['My knee hurts', undefined],
  ['My knee\n    at night (hurts)', undefined],
  ['', undefined],
  ['My knee hurts', 'save@http://localhost/index.js:7:12\n@http://localhost/index.js:9:1'],
])('a report of the error "%s" tells its kind and its place, and not its words', (message, stack) => {
  const notify = jest.spyOn(crashReporter, 'notify').mockImplementation();
  const error = new TypeError(message);
  // This stack form doesn't begin with the message, so there is nothing to cut off.
  if (stack) error.stack = stack;
  reportError('The screens failed', error);
  const report = notify.mock.lastCall![0] as Error;
  expect(report.message).toBe('The screens failed: TypeError');
  expect(report.stack).toContain(stack ?? 'reportError.test.ts');
  expect(report.stack).not.toMatch(/knee|hurts/);
});
