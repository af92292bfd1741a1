/*
 * Feeds made-up scroll, layout and keyboard events to `Content` and checks the offset it restores
 * and the room it leaves for the keyboard.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text, View } from 'react-native';
import { renderPart } from '@/testing/renderPart';
import { Content, type ContentBody } from './Content';

async function renderBody(onLayout?: () => void) {
  // Assigned by `scrollRef` when the body mounts, hence before the spy below needs it.
  let body!: ContentBody;
  await renderPart(
    <Content testID="body" scrollRef={(instance) => (body = instance)} onLayout={onLayout}>
      <Text>diary</Text>
    </Content>,
  );
  const scrollView = screen.getByTestId('body');
  return {
    scrollTo: jest.spyOn(body, 'scrollContentTo'),
    scroll: (y: number) => fireEvent(scrollView, 'scroll', { nativeEvent: { contentOffset: { x: 0, y } } }),
    layOut: async (height: number) => {
      await fireEvent(scrollView, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 360, height } } });
      // The body scrolls back in a timeout of 0 ms, so this waits on a real timer until that has
      // run.
      await act(() => new Promise((resolve) => setTimeout(resolve, 1)));
    },
  };
}

test('a body that was hidden comes back where it was, once', async () => {
  const onLayout = jest.fn();
  const { scrollTo, scroll, layOut } = await renderBody(onLayout);
  await layOut(500);
  await scroll(300);
  await layOut(0);
  // Some phones report the lost offset while the body has no height.
  await scroll(0);
  // A second layout without height must not replace the remembered 300 with the 0 just reported.
  await layOut(0);
  expect(scrollTo).not.toHaveBeenCalled();

  await layOut(500);
  // The offset was used up by the layout before, so a mere change of height scrolls nothing.
  await layOut(400);
  expect(scrollTo.mock.calls).toEqual([[{ x: 0, y: 300, animated: false }]]);
  // Every layout reaches the caller, those without height too: 500, 0, 0, 500 and 400.
  expect(onLayout).toHaveBeenCalledTimes(5);
});

test('the distance to the edges scrolls with the content', async () => {
  await renderPart(<Content testID="body" style={{ padding: 10, paddingHorizontal: 8 }} />);
  expect(screen.getByTestId('body')).toHaveStyle({ paddingHorizontal: 8 });
  expect(screen.getByTestId('body')).not.toHaveStyle({ padding: 10 });
});

test('a body below a header ends where the keyboard begins', async () => {
  // The area is 720 high and starts at 80, so it ends at 800. A keyboard from 500 down covers 300
  // of it.
  jest.spyOn(View.prototype, 'measure').mockImplementation((tell) => tell(0, 0, 360, 720, 0, 80));
  await renderPart(<Content testID="body" />);
  const area = screen.getByTestId('body').parent!;
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500 } }));
  expect(area).toHaveStyle({ paddingBottom: 300 });
  await act(async () => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(area).toHaveStyle({ paddingBottom: 0 });
});
