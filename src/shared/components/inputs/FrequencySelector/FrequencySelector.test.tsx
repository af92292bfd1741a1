/*
 * Drives the selector as its owner would: through the ref handle, the change callback and the
 * rendered fields. It checks that the handle already holds an edit when the callback runs, and
 * that a new injected schedule replaces the edited one silently.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps, createRef } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { renderPart } from '@/testing/renderPart';
import { FrequencySelector as Selector, type FrequencySelectorHandle } from './FrequencySelector';

/**
 * An empty settings object is all the store holds in this test.
 */
const store = createStore(() => ({ settings: {} }));
const FrequencySelector = (props: ComponentProps<typeof Selector>) => (
  <Provider store={store}>
    <Selector {...props} />
  </Provider>
);
const countField = () => screen.getByLabelText('Repeat every');

test('the owner is told of each edit once the schedule holds it', async () => {
  const selector = createRef<FrequencySelectorHandle>();
  const told: unknown[] = [];
  // Reads through the handle inside the callback, so a schedule stored only at the next render
  // would give the previous count here.
  const tell = () => told.push(selector.current?.provideData().repeat_every);
  const start = { frequency: 'daily', time: '08:00' } as const;
  await renderPart(<FrequencySelector ref={selector} injectedState={start} stateChanged={tell} />);
  expect(selector.current?.wasChanged()).toBe(false);

  await fireEvent.changeText(countField(), '1,');
  expect(countField()).toHaveProp('value', '1,');
  expect(screen.getByText('Enter a whole number')).toBeTruthy();
  expect(selector.current?.isInputCorrect()).toBe(false);
  await fireEvent.changeText(countField(), '3');
  expect(told).toEqual(['1,', '3']);
  expect(selector.current?.wasChanged()).toBe(true);

  const another = { ...start, repeat_every: 7 };
  await screen.rerender(<FrequencySelector ref={selector} injectedState={another} stateChanged={tell} />);
  expect(selector.current?.provideData().repeat_every).toBe(7);
  // Still two calls: a schedule from the owner is no edit.
  expect(told).toHaveLength(2);
});
