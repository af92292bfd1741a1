import { execFileSync } from 'node:child_process';
import path from 'node:path';

const { withoutReleaseKey } = jest.requireActual<{ withoutReleaseKey(gradle: string): string }>(
  './signingPlugin',
);

// By its name alone: some versions of tar take "C:" for the name of another computer.
const template = execFileSync('tar', ['-xzOf', 'template.tgz', 'package/android/app/build.gradle'], {
  cwd: path.join(__dirname, '../node_modules/expo'),
  encoding: 'utf8',
});

test('only the debug build of the generated project is signed with the debug key', () => {
  const gradle = withoutReleaseKey(template);
  expect(gradle.match(/\w+ \{[^{}]*signingConfig \S+/g)).toEqual([expect.stringMatching(/^debug \{/)]);
  expect(withoutReleaseKey(gradle)).toBe(gradle);
});

test('a template that signs its release in another way stops the build', () => {
  expect(() => withoutReleaseKey(template.replaceAll('signingConfig ', 'signingConfig = '))).toThrow();
});
