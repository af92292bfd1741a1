/*
 * Lays out small hand-made view trees on a phone of 360 by 740 and checks what findFaults says
 * about them. Each row gives the expected fault and the views that cause it, built by the helpers
 * above the table; the test puts them into one root and renders that.
 */
import { loadLayOut } from '../layout/layOut';
import type { Props, ViewNode } from '../nodes';
import { Screen } from '../Screen';
import { findFaults } from './findFaults';

/**
 * The fault finders compare views by tag, so no two nodes may share one.
 */
let tags = 0;
const node = (viewName: string, props: Props, ...children: ViewNode[]): ViewNode => ({
  tag: ++tags,
  viewName,
  props,
  handle: {},
  children,
});
const view = (props: Props, ...children: ViewNode[]) => node('RCTView', props, ...children);
const text = (words: string, props: Props = {}) =>
  node('RCTText', props, node('RCTRawText', { text: words }));
/**
 * The given props come last and so replace the usual ones; without any, the button is faultless.
 */
const button = (props: Props) =>
  view({ role: 'button', accessible: true, accessibilityLabel: 'Save', width: 60, height: 60, ...props });

// The numbers are chosen to pass a limit: a text from 300 with a width of 120 ends at 420, beyond
// 360, and a button from 400 has its middle at 430.
test.each<[fault: string | RegExp, ...views: ViewNode[]]>([
  ['nothing', text('Add pain record'), button({})],
  [/^broken inside "Questionnaires"/, view({ width: 60 }, text('Questionnaires'))],
  [/^cut after line 1/, view({ width: 60 }, text('Add pain record', { numberOfLines: 1 }))],
  [/^higher than the room that it has/, text('Add pain record', { height: 8 })],
  [/^outside the screen/, text('Add pain record', { marginLeft: 300, width: 120 })],
  [/^over each other/, text('Add pain record'), text('Settings', { marginTop: -17 })],
  [/^covered: "Save"/, button({}), view({ position: 'absolute', backgroundColor: 1, width: 60, height: 60 })],
  [/^outside the screen: "Save"/, button({ marginLeft: 400 })],
  [/^too small for a thumb, with 60 by 30: "Save"/, button({ height: 30 })],
  [
    /^\d+ high instead of 60: "Save"/,
    view({}, view({}, button({ height: undefined, minHeight: 60, flexGrow: 1 }))),
  ],
  [/^its changes are never told: "Saved"/, view({ accessibilityLiveRegion: 'polite' }, text('Saved'))],
  [/^its changes are never told: "Pain"/, button({ role: 'slider', accessibilityLabel: 'Pain' })],
])('%s', async (expected, ...views) => {
  const screen = new Screen({ width: 360, height: 740, fontScale: 1 }, await loadLayOut());
  // Without flex-start, the column would stretch views that have no width to the full width.
  screen.render([view({ flex: 1, alignItems: 'flex-start' }, ...views)]);
  const faults = findFaults(screen);
  // The whole list is compared, so a view that causes a second fault fails its row too.
  if (expected === 'nothing') expect(faults).toEqual([]);
  else expect(faults).toEqual([expect.stringMatching(expected)]);
});
