/** Runs a command. It prints past the console, which belongs to the app. */
export function run(command: (print: (text: string) => void) => Promise<void>): void {
  const print = (text: string) => void process.stdout.write(`${text}\n`);
  command(print).catch((error: Error) => {
    print(error.stack ?? error.message);
    process.exitCode = 1;
  });
}
