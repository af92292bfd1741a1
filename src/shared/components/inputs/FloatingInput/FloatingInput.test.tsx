/*
 * Drives the whole field as a user would and checks who decides its text, its error and its picked
 * date. The first tests redraw the field with new props, because the text lives in the field
 * between two draws by its owner. The last one opens the date dialog through its fake, which
 * exposes the props of the dialog on screen as shown.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { dateTimeDialog } from '@/platform/fakes/dateTimeDialog';
import { renderPart } from '@/testing/renderPart';
import { FloatingInput } from './FloatingInput';
import type { FloatingInputProps } from './props';

/**
 * The timers are fake, so user events have to advance them for their own delays to pass.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

beforeEach(() => jest.useFakeTimers());
// Timers still waiting, such as those of the label's animation, run inside act while they are
// still fake.
afterEach(async () => {
  await act(() => jest.runAllTimers());
  jest.useRealTimers();
});

const field = () => screen.getByLabelText('Name');

// Null and undefined differ: null is a value that empties the field, undefined means that the
// owner has no say.
test.each([
  ['a new text replaces the typed one', 'Ben', 'Ben'],
  ['null empties the field', null, ''],
  ['an empty text empties the field', '', ''],
  ['undefined leaves the typed text alone', undefined, 'Anna'],
])('%s', async (_name, value, expected) => {
  const { rerender } = await renderPart(<FloatingInput label="Name" />);
  await user.type(field(), 'Anna');
  await rerender(<FloatingInput label="Name" value={value} />);
  expect(field()).toHaveDisplayValue(expected);
});

// The mock doesn't redraw anything, so '1-' stays. Drawing again with the same '1' is enough to
// bring the owner's text back.
test('the text stays as typed until the owner draws the field, then the owner is right', async () => {
  const onChangeText = jest.fn();
  const draw = () => <FloatingInput label="Name" value="1" onChangeText={onChangeText} />;
  const { rerender } = await renderPart(draw());
  await user.type(field(), '-');
  expect(onChangeText).toHaveBeenLastCalledWith('1-');
  expect(field()).toHaveDisplayValue('1-');
  await rerender(draw());
  expect(field()).toHaveDisplayValue('1');
});

// The validator runs on edits only, so the two letters of 'Al' pass unremarked at first, and
// clearing them reports an error. False from the owner lets the validator's error through again,
// and typing 'ina' gives at least three letters, which ends it.
test('the error of the owner wins over that of the validator, which speaks after an edit', async () => {
  const validator = (text: string) => (text.length < 3 ? 'Too short' : null);
  const draw = (errorText?: FloatingInputProps['errorText']) => (
    <FloatingInput label="Name" value="Al" validator={validator} errorText={errorText} />
  );
  const { rerender } = await renderPart(draw());
  expect(screen.queryByText('Too short')).toBeNull();
  await user.clear(field());
  expect(screen.getByText('Too short')).toBeOnTheScreen();
  await rerender(draw('Taken'));
  expect(screen.queryByText('Too short')).toBeNull();
  expect(screen.getByText('Taken')).toBeOnTheScreen();
  await rerender(draw(false));
  await user.type(field(), 'ina');
  expect(screen.queryByText('Too short')).toBeNull();
});

test('a picked date survives an owner that draws the field again meanwhile', async () => {
  const picked: string[] = [];
  let redraw = () => {};
  function Owner() {
    const [value, setValue] = useState(dayjs('2024-05-06'));
    // A new dayjs object on each call, so the state changes and the owner draws again even for the
    // same day.
    redraw = () => setValue(dayjs('2024-05-07'));
    return <FloatingInput datePicker label="Day" value={value} onDateChange={(text) => picked.push(text)} />;
  }
  const store = createStore(() => ({ settings: { language: 'en' } }));
  await renderPart(
    <Provider store={store}>
      <Owner />
    </Provider>,
  );
  await user.press(screen.getByText('Day'));
  await act(() => redraw());
  // The owner now says 7 May, but the dialog keeps the day it opened with.
  expect(dateTimeDialog.shown?.value).toEqual(new Date(2024, 4, 6));

  await act(async () => {
    dateTimeDialog.shown?.onSet(new Date(2024, 4, 20));
    redraw();
  });
  // The dialog is gone before the owner hears of the pick, which waits in a timeout until the
  // timers run.
  expect(dateTimeDialog.shown).toBeNull();
  await act(() => jest.runAllTimers());
  expect(picked).toEqual(['2024-05-20']);
});
