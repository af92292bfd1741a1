import { act, render, screen } from '@testing-library/react-native';
import { HtmlView } from './HtmlView';
import { DEFAULT_BASE_ADDRESS } from './HtmlViewProps';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const view = () => screen.getByLabelText('Article');
const tell = (event: string, url: string) =>
  act(() => void view().props[event]({ url, nativeEvent: { url } }));

test('a jump within the page is no new load', async () => {
  const onLoad = jest.fn();
  await render(<HtmlView html="" label="Article" onLoad={onLoad} />);
  await tell('onLoadEnd', `${DEFAULT_BASE_ADDRESS}#start`);
  await tell('onLoadEnd', `${DEFAULT_BASE_ADDRESS}#second`);
  expect(onLoad).toHaveBeenCalledTimes(1);
});

test('the page comes back when Android has followed a link before the refusal arrived', async () => {
  await render(<HtmlView html="" label="Article" onNavigate={() => false} />);
  const first = view();
  await tell('onShouldStartLoadWithRequest', 'https://example.com/');
  await tell('onLoadStart', DEFAULT_BASE_ADDRESS);
  expect(view() === first).toBe(true);

  await tell('onLoadStart', 'https://example.com/');
  expect(view() === first).toBe(false);
});
