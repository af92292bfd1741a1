import { fireEvent, screen } from '@testing-library/react-native';
import { renderPart } from '@/testing/renderPart';
import { Slider } from './Slider';

const scale = { minimumValue: 0, maximumValue: 10, step: 0.1, trackClickable: true } as const;

const touch = (name: string, pageX: number) =>
  // The touch area begins 5 to the left of the track.
  fireEvent(screen.getByRole('slider'), name, { nativeEvent: { pageX, locationX: pageX + 5 } });

test('a touch brings the thumb under the finger, which then moves it', async () => {
  const events: unknown[] = [];
  const log = (name: string) => (value: number) => events.push([name, value]);
  const handlers = {
    onSlidingStart: log('start'),
    onValueChange: log('change'),
    onSlidingComplete: log('end'),
  };
  await renderPart(<Slider {...scale} {...handlers} value={2} />);
  await fireEvent(screen.getByRole('slider').parent!, 'layout', { nativeEvent: { layout: { width: 330 } } });
  await touch('responderGrant', 126);
  expect(screen.getByText('4')).toBeVisible();
  await touch('responderMove', 186);
  await touch('responderMove', 900);
  await touch('responderTerminate', 15);
  expect(events).toEqual([
    ['start', 2],
    ['change', expect.closeTo(3.7)],
    ['change', expect.closeTo(5.7)],
    ['change', 10],
    ['end', 0],
  ]);
});

test('an owner moves the thumb by another value, not by the same one again', async () => {
  const { rerender } = await renderPart(<Slider {...scale} value={2} />);
  await touch('responderGrant', 900);
  await rerender(<Slider {...scale} value={2} />);
  expect(screen.getByText('10')).toBeVisible();
  await rerender(<Slider {...scale} value={5} />);
  expect(screen.getByText('5')).toBeVisible();
});

test.each([
  [2, undefined, ['2', '10']],
  [0, 0, ['0', '0']],
])('a range from %p to %p shows %j', async (value, valueEnd, shown) => {
  await renderPart(<Slider {...scale} betweenMode value={value} valueEnd={valueEnd} />);
  expect(screen.getAllByText(/^\d+$/).map((badge) => String(badge.children[0]))).toEqual(shown);
});
