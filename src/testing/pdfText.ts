import { execFileSync } from 'node:child_process';

const reader = `
  import { buffer } from 'node:stream/consumers';
  import { extractText } from 'unpdf';
  const { text } = await extractText(new Uint8Array(await buffer(process.stdin)));
  process.stdout.write(text.join('\\n'));`;

/** The text of a PDF, as a viewer finds it. The reader is a module that jest can't load, so it runs apart. */
export function pdfText(file: Uint8Array): string {
  return execFileSync(process.execPath, ['--input-type=module', '-e', reader], {
    input: file,
    encoding: 'utf8',
  });
}
