/*
 * Raises error dialogs, alerts and toasts by plain calls and checks what is then on the screen,
 * along with the hide callback of a modal layer. `MessageLayers` has to be rendered before a
 * message is raised, as the tests look for the text it draws. Time is faked throughout, so fades
 * and toast durations pass only when a test advances them.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { renderPart } from '@/testing/renderPart';
import { Alert } from './Alert';
import { MessageLayers } from './MessageLayers';
import { ModalWrapper } from './ModalWrapper';
import { showErrorDialog } from './showErrorDialog';
import { Toast } from './Toast';

/**
 * The async `act` lets React finish the updates a message causes before the next expectation reads
 * the screen.
 */
const tell = (message: () => void) => act(async () => message());
/**
 * 300 ms outlasts the 200 ms that `useFade` takes.
 */
const fade = () => act(() => jest.advanceTimersByTime(300));

/** Simulates an accidental double tap. */
async function press(text: string) {
  // User events wait on timers between their steps, so under fake timers they would hang unless
  // they advance the clock themselves.
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  const button = screen.getByText(text);
  await user.press(button);
  // The button was looked up once, so the second press goes to the same element even if the first
  // has already closed its dialog.
  await user.press(button);
  await fade();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(async () => {
  // Pending timers run out while they are still fake, so that no toast or fade reaches into the
  // next test.
  await act(() => jest.runAllTimers());
  jest.useRealTimers();
});

// `result_msg` is unwrapped first and `message` second, so the nested case passes through both
// steps. An empty object has neither field and stays an object, which is no text and reads
// "Unknown error".
test.each([
  [{ result_code: 7, result_msg: 'No connection' }, 'No connection'],
  [{ result_msg: { message: 'Wrong password' } }, 'Wrong password'],
  [new Error('No mail app'), 'No mail app'],
  ['Saved', 'Saved'],
  [null, 'Unknown error'],
  ['', 'Unknown error'],
  [42, 'Unknown error'],
  [{}, 'Unknown error'],
])('the failure %j reads "%s"', async (error, text) => {
  await renderPart(<MessageLayers />);
  await tell(() => showErrorDialog('Title', error));
  expect(screen.getByText(text)).toBeOnTheScreen();
  // Without a retry the failure goes to a toast, which drops the title.
  expect(screen.queryByText('Title')).toBeNull();
});

test('a failure that can be tried again asks, and only Retry tries', async () => {
  const onRetry = jest.fn();
  await renderPart(<MessageLayers />);
  // A null title falls back to "Error", the text looked for below.
  await tell(() => showErrorDialog(null, 'No connection', onRetry));
  expect(screen.getByText('Error')).toBeOnTheScreen();
  await press('OK');
  expect(screen.queryByText('Error')).toBeNull();
  expect(onRetry).not.toHaveBeenCalled();

  await tell(() => showErrorDialog(null, 'No connection', onRetry));
  await press('Retry');
  expect(onRetry).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Error')).toBeNull();
});

test('alerts wait for each other', async () => {
  await renderPart(<MessageLayers />);
  await tell(() => {
    Alert.alert('', 'First');
    Alert.alert('', 'Second');
  });
  expect(screen.queryByText('Second')).toBeNull();
  // This is a double press too: its second tap must not close the alert that was waiting.
  await press('OK');
  expect(screen.getByText('Second')).toBeOnTheScreen();
  await press('OK');
  expect(screen.queryByText('Second')).toBeNull();
});

test('the same toast a second time is another one, or no screen reader would tell it', async () => {
  await renderPart(<MessageLayers />);
  await tell(() => Toast.show({ text: 'Tick the box' }));
  // The element is kept to compare identity, since the text alone could not tell a new toast from
  // the old one.
  const first = screen.getByText('Tick the box');
  await tell(() => Toast.show({ text: 'Tick the box' }));
  expect(screen.getByText('Tick the box')).not.toBe(first);
});

test('the newest toast replaces the one before, holds its own time, and shows in the topmost layer only', async () => {
  await renderPart(
    <>
      <MessageLayers />
      <ModalWrapper isVisible closeModal={() => {}} />
    </>,
  );
  await tell(() => {
    Toast.show({ text: 'Synced' });
    Toast.show({ text: 'Saved' });
  });
  const shown = ['Synced', 'Saved'];
  // The steps add up: still shown after 2999 ms, gone at 3000. `queryByText` throws on two
  // matches, so a toast drawn in both layers would fail here.
  for (const [passed, expected] of [
    [0, 'Saved'],
    [2999, 'Saved'],
    [1, undefined],
  ] as const) {
    await act(() => jest.advanceTimersByTime(passed));
    expect(shown.filter((text) => screen.queryByText(text))).toEqual(expected ? [expected] : []);
  }
});

// Each text must still stand after the given seconds and be gone one second later.
test.each([
  ['Report request received. You will receive an email with a link to your report within an hour.', 7],
  ['보고서 요청이 접수되었습니다. 한 시간 이내에 보고서 링크가 포함된 이메일을 받게 됩니다.', 6],
  ['报告请求已收到。您将在一小时内收到一封包含报告链接的电子邮件。', 7],
])('a long toast stays as long as a slow reader needs: %s', async (text, seconds) => {
  await renderPart(<MessageLayers />);
  await tell(() => Toast.show({ text }));
  await act(() => jest.advanceTimersByTime(seconds * 1000));
  screen.getByText(text);
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText(text)).toBeNull();
});

test('a layer tells once that it has hidden', async () => {
  const onModalHide = jest.fn();
  const layer = (isVisible: boolean) => (
    <ModalWrapper isVisible={isVisible} closeModal={() => {}} onModalHide={onModalHide} />
  );
  const { rerender } = await renderPart(layer(false));
  await rerender(layer(true));
  expect(onModalHide).not.toHaveBeenCalled();
  await rerender(layer(false));
  await fade();
  // The second wait gives a repeated call the time to show up.
  await fade();
  expect(onModalHide).toHaveBeenCalledTimes(1);
});
