/*
 * Drives the slider with raw responder events and checks both the values it reports and the number
 * in its badge. Where exact values matter, a layout event first makes the track 330 wide; less the
 * thumb's 30 this leaves 300 to travel, or 30 for each point of the scale.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderPart } from '@/testing/renderPart';
import { Slider } from './Slider';

const scale = { minimumValue: 0, maximumValue: 10, step: 0.1, trackClickable: true } as const;

const touch = (name: string, pageX: number, pageY = 0, identifier = 0) =>
  fireEvent(screen.getByRole('slider'), name, {
    // The touch area begins 5 to the left of the track.
    nativeEvent: { changedTouches: [{ identifier, pageX, pageY, locationX: pageX + 5 }] },
  });

// The thumb's centre follows the finger, 15 to the right of its left edge: (126 - 15) / 300 is
// 0.37 and gives 3.7, and 186 gives 5.7. At 900 the value stops at the maximum.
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
  await touch('responderRelease', 15);
  // The start reports the value from before the touch, and the release reports its own position
  // without another change.
  expect(events).toEqual([
    ['start', 2],
    ['change', expect.closeTo(3.7)],
    ['change', expect.closeTo(5.7)],
    ['change', 10],
    ['end', 0],
  ]);
});

test.each([
  ['down', [78, 40], 7, []],
  ['along the track, and then down', [100, 5], 10, [[10]]],
])('from 7, a finger that moves %s to %j leaves %i', async (_way, [x, y], value, chosen) => {
  const onSlidingComplete = jest.fn();
  await renderPart(<Slider {...scale} value={7} onSlidingComplete={onSlidingComplete} />);
  await touch('responderGrant', 75);
  await touch('responderMove', x!, y);
  // The release is far off both ways: a touch already left to the page ignores it, while one that
  // holds the slider ends at 10.
  await touch('responderRelease', 900, 1000);
  expect(onSlidingComplete.mock.calls).toEqual(chosen);
  expect(screen.getByText(String(value))).toBeVisible();
});

// A shift of 5 is still no slide, so 7 comes back and nothing is reported. At 190 the finger has
// slid to (190 - 15) / 300, which gives 5.8.
test.each([
  ['lay still', 155, 7, []],
  ['had moved along the track', 190, 6, [[expect.closeTo(5.8)]]],
])('when the system takes away a finger that %s, the value is %i', async (_, pageX, value, chosen) => {
  const onSlidingComplete = jest.fn();
  await renderPart(<Slider {...scale} value={7} onSlidingComplete={onSlidingComplete} />);
  await fireEvent(screen.getByRole('slider').parent!, 'layout', { nativeEvent: { layout: { width: 330 } } });
  await touch('responderGrant', 150);
  await touch('responderMove', pageX);
  // The last position is unusable here, so the reported value has to come from the move before.
  await touch('responderTerminate', NaN, NaN);
  expect(onSlidingComplete.mock.calls).toEqual(chosen);
  expect(screen.getByText(String(value))).toBeVisible();
});

test('a second finger moves nothing', async () => {
  const onSlidingComplete = jest.fn();
  await renderPart(<Slider {...scale} value={7} onSlidingComplete={onSlidingComplete} />);
  await touch('responderGrant', 0, 0, 3);
  // Finger 4 would give 10 at this place, but finger 3 began the touch and its 0 is what gets
  // reported.
  await touch('responderMove', 900, 0, 4);
  await touch('responderRelease', 900, 0, 4);
  expect(onSlidingComplete.mock.calls).toEqual([[0]]);
});

// The touch takes the thumb to 10 while the owner still passes 2. Only a value that differs from
// the last one passed moves it again.
test('an owner moves the thumb by another value, not by the same one again', async () => {
  const { rerender } = await renderPart(<Slider {...scale} value={2} />);
  await touch('responderGrant', 900);
  await rerender(<Slider {...scale} value={2} />);
  expect(screen.getByText('10')).toBeVisible();
  await rerender(<Slider {...scale} value={5} />);
  expect(screen.getByText('5')).toBeVisible();
});

// A missing end falls back to the maximum of 10, while a given 0 has to survive as 0.
test.each([
  [2, undefined, ['2', '10']],
  [0, 0, ['0', '0']],
])('a range from %p to %p shows %j', async (value, valueEnd, shown) => {
  await renderPart(<Slider {...scale} betweenMode value={value} valueEnd={valueEnd} />);
  expect(screen.getAllByText(/^\d+$/).map((badge) => String(badge.children[0]))).toEqual(shown);
});
