/*
 * Renders sections and whole drawers and presses them under a fake clock, which `pass` moves on.
 * The first two tests open a lone `Section`; the last two have `isTablet` answer true, which turns
 * `SectionDrawer` to its master-detail form. That spy acts on calls made while rendering, whereas
 * `Section`, `SectionBody` and `SectionHeader` have read the value once on import and keep it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { designConstants } from '@/core/designConstants';
import { navigationRef } from '@/core/navigation/rootNavigation';
import { renderPart } from '@/testing/renderPart';
import { NumberField } from '../../inputs/NumberField';
import { Text } from '../../text/Text';
import { Section } from './Section';
import { SectionDrawer } from './SectionDrawer';

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
/**
 * A simulated press takes some time itself; moving the clock through `pass` has the timers that
 * fall due run inside `act`.
 */
const user = userEvent.setup({ advanceTimers: pass });

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * Its text gives away its state: a body that was built anew would show 0 presses, and `undefined`
 * means that the parent gave no `expanded`.
 */
function Body({ name, expanded }: { readonly name: string; readonly expanded?: boolean }) {
  const [presses, setPresses] = useState(0);
  return <Text onPress={() => setPresses(presses + 1)}>{`${name} ${presses} ${expanded}`}</Text>;
}

test('a section opens and closes, and its body lives on', async () => {
  await renderPart(
    <Section header="Notes">
      <Body name="body" />
    </Section>,
  );
  // Lets the zero timer that holds back the body fire, so that it is the closed state that hides
  // the text.
  await pass(10);
  expect(screen.queryByText(/body/)).toBeNull();

  await user.press(screen.getByRole('button', { name: 'Notes' }));
  await pass(400);
  await user.press(screen.getByText('body 0 true'));
  await user.press(screen.getByRole('button', { name: 'Notes', expanded: true }));
  await pass(400);
  expect(screen.queryByText(/body/)).toBeNull();
  await user.press(screen.getByRole('button', { name: 'Notes', expanded: false }));
  // The count of 1 has survived the closing, so the body stayed mounted while it couldn't be
  // found.
  expect(screen.getByText('body 1 true')).toBeVisible();
});

test('a row with a check box checks; only its chevron opens it', async () => {
  const check = jest.fn();
  await renderPart(
    <Section header="Summary" checked={1} onCheckPressed={check}>
      <Body name="body" />
    </Section>,
  );
  // With no `onPress` of its own the section gives `onCheckPressed` to the row, which therefore
  // has the role of a check box.
  await user.press(screen.getByRole('checkbox', { name: /Summary/, checked: true }));
  expect(check).toHaveBeenCalledTimes(1);
  await user.press(screen.getByRole('button', { name: 'Summary', expanded: false }));
  expect(check).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: 'Summary', expanded: true })).toBeVisible();
});

const Stack = createNativeStackNavigator();

test('on a tablet the selection moves at once, its body follows, and the screen remembers it', async () => {
  jest.spyOn(designConstants, 'isTablet').mockReturnValue(true);
  const Form = () => (
    <SectionDrawer>
      <Text {...{ directRender: true }}>Picture</Text>
      <Section tag="about" header="About">
        <Body name="about" />
      </Section>
      <Section tag="bodiless" header="Bodiless" />
      <Section tag="notes" header="Notes">
        <Body name="notes" />
      </Section>
    </SectionDrawer>
  );
  await renderPart(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="form" component={Form} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The initial tag counts as settled, so there is no wait of 500 ms here, just the fade of 300.
  await pass(300);
  expect(screen.getByText('Picture')).toBeVisible();
  expect(screen.queryByText('Bodiless')).toBeNull();
  expect(screen.getByText('about 0 undefined')).toBeVisible();
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ section: 'about' });

  await user.press(screen.getByRole('button', { name: 'Continue to next section' }));
  expect(screen.getByRole('button', { name: 'Notes', expanded: true })).toBeVisible();
  expect(screen.queryByText(/^(about|notes)/)).toBeNull();
  // Two steps, because the fade begins only when the body has mounted, at the end of the first
  // `act`.
  await pass(500);
  await pass(300);
  expect(screen.getByText('notes 0 undefined')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Continue to next section' })).toBeNull();
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ section: 'notes' });
});

test('on a tablet a number that isn’t understood doesn’t go unnoticed with its section', async () => {
  jest.spyOn(designConstants, 'isTablet').mockReturnValue(true);
  await renderPart(
    <SectionDrawer disableSectionParams>
      <Section tag="timing" header="Timing">
        <NumberField label="Duration" number="" onChangeNumber={() => undefined} />
      </Section>
      <Section tag="notes" header="Notes">
        <Body name="notes" />
      </Section>
    </SectionDrawer>,
  );
  await fireEvent.changeText(screen.getByLabelText('Duration'), '1/2');
  await user.press(screen.getByRole('button', { name: 'Notes' }));
  // 500 for the lag and 300 for the fade: had the press been accepted, the field would be gone by
  // now.
  await pass(800);
  expect(screen.getByLabelText('Duration')).toHaveDisplayValue('1/2');

  await fireEvent.changeText(screen.getByLabelText('Duration'), '1');
  await user.press(screen.getByRole('button', { name: 'Notes' }));
  await pass(800);
  expect(screen.getByText('notes 0 undefined')).toBeOnTheScreen();
});
