/*
 * Checks when the chart sends scripts to its page, and which ones. A fake view collects the
 * scripts, and `sent` empties that collection, so each expectation sees just what came since the
 * one before.
 */
import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent } from '@testing-library/react-native';
import { htmlViews } from '@/platform/fakes/HtmlView';
import { renderPart } from '@/testing/renderPart';
import { ChartView } from './ChartView';

// Replaces just the focus hook, so that a test can hide and show the screen; the rest of the
// module stays real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));

const chart = (draw: () => string, adjust = 'adjust1;') => (
  <ChartView label="Chart" draw={draw} adjust={adjust} />
);
const load = () => act(async () => htmlViews[0]?.props.onLoad?.());
/** Our own marks in what the page was sent since the last look. */
const sent = () =>
  htmlViews[0]?.scripts
    .splice(0)
    .join('')
    .match(/(draw|adjust)\d/g) ?? [];

async function showChart() {
  jest.mocked(useIsFocused).mockReturnValue(true);
  const screen = await renderPart(chart(() => 'draw1;'));
  const layout = { width: 300, height: 200 };
  await fireEvent(screen.root!, 'layout', { nativeEvent: { layout } });
  // The size is known by now, but scripts have to wait until the page has loaded.
  expect(sent()).toEqual([]);
  await load();
  expect(sent()).toEqual(['draw1', 'adjust1']);
  return screen;
}

test('an adjustment leaves the drawing alone, and a page that loaded anew gets both again', async () => {
  const screen = await showChart();
  await screen.rerender(chart(() => 'draw1;', 'adjust2;'));
  expect(sent()).toEqual(['adjust2']);
  // A page that loads again has lost its drawing, so the unchanged script must be sent once more.
  await load();
  expect(sent()).toEqual(['draw1', 'adjust2']);
});

test('a chart on a hidden screen prepares nothing until it is shown', async () => {
  const screen = await showChart();
  const draw = jest.fn(() => 'draw2;');
  jest.mocked(useIsFocused).mockReturnValue(false);
  await screen.rerender(chart(draw));
  // Neither is the drawing computed nor anything sent while the screen is hidden.
  expect([draw.mock.calls, sent()]).toEqual([[], []]);

  jest.mocked(useIsFocused).mockReturnValue(true);
  await screen.rerender(chart(draw));
  expect(sent()).toEqual(['draw2', 'adjust1']);
});
