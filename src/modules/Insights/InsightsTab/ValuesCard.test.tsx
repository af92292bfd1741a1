/*
 * Checks that the same rise is labelled as better for one symptom value and worse for another.
 */
import { screen } from '@testing-library/react-native';
import { renderPart } from '@/testing/renderPart';
import { ValuesCard } from './ValuesCard';

const representative_bar = {
  numerator: 1,
  denominator: 1,
  percent: 100,
  prev_numerator: 1,
  prev_denominator: 1,
};

test('more entries without a symptom are good news, and more with one are not', async () => {
  // The changes are equal, so it is the value's name that makes the labels differ.
  const items = ['Nothing', 'Anxiety'].map((name) => ({ name, name_encoded: name, prev_percent: 20 }));
  await renderPart(
    <ValuesCard id="symptom" dateMode="30days" data={{ id: 'symptom', representative_bar, items }} />,
  );
  // The indicators' marks, in the order of the items.
  const changes = screen.getAllByRole('img').map(({ props }) => props['aria-label'] as string);
  expect(changes).toEqual(['+20%, better', '+20%, worse']);
});
