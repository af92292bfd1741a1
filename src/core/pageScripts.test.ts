/*
 * Runs the generated scripts in a fresh context with a fake `window` or `document`, so that the
 * tests judge what a page would receive and not just the script's text.
 */
import { runInNewContext } from 'node:vm';
import { callInPage, getWebViewStyleInjection } from './pageScripts';

const hostile = `</script><!-- '); alert("x"); \\ \${x} \` $& \u2028\u2029\n`;

test('a value reaches the page as it is, and can end neither the script nor its element', () => {
  const draw = jest.fn();
  // The missing value must arrive as null, since JSON has no undefined.
  const script = callInPage('draw', { [hostile]: [hostile] }, undefined, 1.5);
  runInNewContext(script, { window: { draw } });
  expect(draw.mock.calls).toEqual([[{ [hostile]: [hostile] }, null, 1.5]]);
  expect(script).not.toMatch(/[<\u2028\u2029]/);
});

test('new rules replace those of the same id only', () => {
  const head: { id?: string }[] = [];
  const document = {
    createElement: () => ({}),
    // Gives the element back as the DOM does: `push` returns the new length, so one less is its
    // index.
    getElementById: (id: string) => head.find((element) => element.id === id),
    head: { appendChild: (element: object) => head[head.push(element) - 1] },
  };
  runInNewContext(getWebViewStyleInjection('first'), { document });
  runInNewContext(getWebViewStyleInjection('other', 'survey'), { document });
  runInNewContext(getWebViewStyleInjection(hostile), { document });
  expect(head).toEqual([
    { id: 'themeStyle', textContent: hostile },
    { id: 'survey', textContent: 'other' },
  ]);
});
