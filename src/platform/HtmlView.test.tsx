/*
 * Tests the phone's `HtmlView` through the props it hands to a mocked `WebView`: each test fires
 * load events as the native view would and looks at the outcome. One counts the `onLoad` calls,
 * the other checks which addresses make the component mount a new view, and under which policy.
 */
import { act, render, screen } from '@testing-library/react-native';
import { HtmlView } from './HtmlView';
import { DEFAULT_BASE_ADDRESS } from './HtmlViewProps';

// A plain string renders as a host element, so the tests can read its props and call its handlers.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const view = () => screen.getByLabelText('Article');
/**
 * The address stands twice because the request handler reads `url` itself and the others read
 * `nativeEvent.url`.
 */
const tell = (event: string, url: string) =>
  act(() => void view().props[event]({ url, nativeEvent: { url } }));

test('a jump within the page is no new load', async () => {
  const onLoad = jest.fn();
  await render(<HtmlView html="" label="Article" onLoad={onLoad} />);
  // This one counts despite its `#`, since nothing has finished loading from this source before.
  await tell('onLoadEnd', `${DEFAULT_BASE_ADDRESS}#start`);
  await tell('onLoadEnd', `${DEFAULT_BASE_ADDRESS}#second`);
  expect(onLoad).toHaveBeenCalledTimes(1);
});

const [page, video, outside] = [DEFAULT_BASE_ADDRESS, 'https://video.example/', 'https://example.com/'];

test.each([
  ['the page itself', 'stays', page, null],
  ['the page by the name that old web views give it', 'stays', 'about:blank', null],
  ['a further page of an allowed site', 'stays', `${video}2`, video],
  ['a site whose refusal came too late', 'comes back', outside, outside],
  ['a refused page of its own site', 'comes back', `${page}2`, `${page}2`],
  ['what a form in a frame has led to', 'comes back without frames', outside, null],
])('when the view has begun to load %s, the page %s', async (_name, outcome, loaded, asked) => {
  const onNavigate = (address: string) => address.startsWith(video);
  await render(<HtmlView html="" label="Article" onNavigate={onNavigate} />);
  const first = view();
  if (asked) await tell('onShouldStartLoadWithRequest', asked);
  await tell('onLoadStart', loaded);
  const shown = view();
  // A restart changes the view's key, so React mounts another element.
  expect(shown !== first).toBe(outcome !== 'stays');
  expect(/frame-src 'none'/.test(shown.props.source.html)).toBe(outcome === 'comes back without frames');

  // The restarted page's own load must not cause a further restart, or the two would go round
  // forever.
  await tell('onLoadStart', page);
  expect(view() === shown).toBe(true);
});
