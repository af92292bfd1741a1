/*
 * Checks how a NumberField translates between the text a user types and the number with a point
 * that its owner stores, and what becomes of text that is no number. `Dose` plays the owner and
 * copies its state to `stored`, so a test can compare the stored value with the displayed one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { hasUnclearField, leadToUnclearField } from '@/core/navigation/unclearFields';
import { renderPart } from '@/testing/renderPart';
import { ListSectionItem } from './ListSectionItem';
import { NumberField } from './NumberField';

beforeEach(() => jest.useFakeTimers());
// The language outlives a single test, so it is set back for the last one, which types its number
// with a point.
afterEach(() => SharedStrings.setLanguage('en'));

const field = () => screen.getByLabelText('Dose');
const message = () => screen.queryByText('Bitte eine Zahl wie 0,5 oder 1000');
let stored: string;

function Dose() {
  const [number, setNumber] = useState('2.5');
  stored = number;
  return <NumberField label="Dose" number={number} onChangeNumber={setNumber} />;
}

test('a number is shown, read and tidied up in the language’s own way', async () => {
  SharedStrings.setLanguage('de');
  await renderPart(<Dose />);
  expect(field()).toHaveDisplayValue('2,5');
  // During the edit the field keeps '01,50' although the owner already holds '1.5'; the blur ends
  // the edit, and the text is made from the stored number again.
  await fireEvent.changeText(field(), '01,50');
  expect(field()).toHaveDisplayValue('01,50');
  expect(stored).toBe('1.5');
  await fireEvent(field(), 'blur');
  expect(field()).toHaveDisplayValue('1,5');
});

test('what is no number stays with a message, is none for the owner, and holds up saving until it is mended', async () => {
  SharedStrings.setLanguage('de');
  await renderPart(
    <ListSectionItem checked label="Ibuprofen">
      <Dose />
    </ListSectionItem>,
  );
  // With German set, '1.125' is not read as a number, so the owner gets an empty text while the
  // field keeps what was typed even after the blur.
  await fireEvent.changeText(field(), '1.125');
  await fireEvent(field(), 'blur');
  expect([stored, field().props.value]).toEqual(['', '1.125']);
  expect(message()).toBeOnTheScreen();

  // Folding the section hides the message, but the field still counts as unclear, and being led to
  // it has to bring the message back.
  await fireEvent.press(screen.getByRole('button', { name: /Ibuprofen/ }));
  expect(message()).toBeNull();
  await act(() => expect(leadToUnclearField(undefined)).toBe(true));
  expect(message()).toBeOnTheScreen();

  await fireEvent.changeText(field(), '1,125');
  expect([stored, message(), hasUnclearField(undefined)]).toEqual(['1.125', null, false]);
});

test('with a new unit a number is converted, and what is no number waits to be mended', async () => {
  // This owner ignores what is typed and derives its number from the unit alone, 90 min being 1.5
  // h.
  const Length = ({ unit }: { readonly unit: string }) => (
    <NumberField label="Dose" unit={unit} number={unit === 'h' ? '1.5' : '90'} onChangeNumber={() => {}} />
  );
  const { rerender } = await renderPart(<Length unit="min" />);
  await fireEvent.changeText(field(), '90.0');
  await rerender(<Length unit="h" />);
  expect(field()).toHaveDisplayValue('1.5');
  // Unlike '90.0', which gave way to the converted number, '1/2' cannot be read and so has to
  // survive the change of unit.
  await fireEvent.changeText(field(), '1/2');
  await rerender(<Length unit="min" />);
  expect(field()).toHaveDisplayValue('1/2');
  expect(hasUnclearField(undefined)).toBe(true);
});
