import { crashReporter } from './crashReporter';

const frame = /^\s+at \S|@\S+:\d+:\d+$/;

/** Where an error was thrown. Its stack begins with the message, which may have several lines. */
function framesOf({ stack = '', message }: Error): readonly string[] {
  const start = stack.indexOf(message);
  const rest = start < 0 ? stack : stack.slice(start + message.length);
  return rest.split('\n').filter((line) => frame.test(line));
}

/** Reports an error by its kind and its place alone: the message may quote what the user wrote. */
export function reportError(problem: string, error: unknown): void {
  const isError = error instanceof Error;
  const report = new Error(`${problem}: ${isError ? error.name : typeof error}`);
  report.stack = [String(report), ...(isError ? framesOf(error) : [])].join('\n');
  crashReporter.notify(report);
}

/** Takes what nobody caught. A refusal of the server is no error, and was reported where it came in. */
export function reportUncaught(error: unknown): void {
  if (error instanceof Error) reportError('Uncaught', error);
}
