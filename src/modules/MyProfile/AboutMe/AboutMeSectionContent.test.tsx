/*
 * Drives the whole "about me" form against a real store and compares what the controls show with
 * what the profile holds. showForm seeds the profile and hands back a reader of the stored facts,
 * type enters text one key at a time, and chooseUnit picks from a list. The cases concentrate on
 * the gap between the two sides: a field keeps the typed text while the store already has the
 * converted number, and leaving the field brings them together.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { ProfileContent } from '@/modules/Profile/model';
import { selectFacts } from '@/modules/Profile/selectors';
import { dateTimeDialog } from '@/platform/fakes/dateTimeDialog';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import { AboutMeSectionContent } from './AboutMeSectionContent';
import { allCountries } from './countries';

// Timers fire only as jest's clock is moved on, which is why the tests advance it by a second
// after a choice.
beforeEach(() => jest.useFakeTimers());

/**
 * The returned function reads the store when it is called, so one reader serves for every later
 * step of a test.
 */
async function showForm(content: ProfileContent = {}) {
  const store = exampleStore({ profile: { content } });
  await renderPart(
    <Provider store={store}>
      <AboutMeSectionContent />
    </Provider>,
  );
  return () => selectFacts(store.getState());
}

const field = (label: string) => screen.getByLabelText(label);
const shown = (label: string): string => field(label).props.value;

/** Key by key, each added to whatever the field shows by then. */
async function type(label: string, keys: string) {
  // The field is emptied first, which is an edit of its own: the store passes through an empty
  // value before the first key.
  await fireEvent.changeText(field(label), '');
  for (const key of keys) await fireEvent.changeText(field(label), shown(label) + key);
}

/**
 * 60 inches of 2.54 cm, so the feet field starts at 5 and the inches field is empty.
 */
const fiveFeet = { height_units: 'i', height: 152.4 };

test.each([
  [{}, 'Weight', '70.5', 'weight', 70.5, { Weight: '71' }],
  [{}, 'Weight', '70,5', 'weight', 70.5, { Weight: '71' }],
  [{ weight_units: 'p' }, 'Weight', '150', 'weight', 68.04, { Weight: '150' }],
  [{ weight_units: 's' }, 'Weight', '11,54', 'weight', 73.28, { Weight: '11.5' }],
  [{}, 'Height', '170.5', 'height', 170, { Height: '170' }],
  [{}, 'Height', '1,15', 'height', 115, { Height: '115' }],
  [fiveFeet, 'Inches', '5,5', 'height', 166.37, { Feet: '5', Inches: '5.5' }],
  [fiveFeet, 'Inches', '14.5', 'height', 189.23, { Feet: '6', Inches: '2.5' }],
  [fiveFeet, 'Inches', '11.97', 'height', 182.8, { Feet: '6', Inches: '' }],
  [fiveFeet, 'Feet', '5.5', 'height', 167.64, { Feet: '5', Inches: '6' }],
  [{ ...fiveFeet, height: 170 }, 'Feet', '6', 'height', 200.41, { Feet: '6', Inches: '6.9' }],
] as const)(
  'with %j, %s takes %s and rounds once it is left',
  async (content, label, keys, fact, value, after) => {
    const stored = await showForm(content);
    await type(label, keys);
    // Fails if the field shows the rounded or converted number too early, because the next key
    // would then be added to that.
    expect(shown(label)).toBe(keys);
    expect(stored()[fact]).toBeCloseTo(value);
    await fireEvent(field(label), 'blur');
    for (const [name, text] of Object.entries(after)) expect(shown(name)).toBe(text);
  },
);

test('the profile stores what its controls show', async () => {
  const stored = await showForm();
  await type('Name', 'Mira');
  await fireEvent.press(screen.getByRole('radio', { name: 'Female' }));
  await fireEvent.press(screen.getByText('Birth Date'));
  // Months count from 0 in a Date, so 4 is May.
  await act(() => dateTimeDialog.shown!.onSet(new Date(1990, 4, 31)));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await fireEvent.press(screen.getByText('Country of residence'));
  await fireEvent.press(await screen.findByText('Albania'));
  expect(stored()).toMatchObject({ name: 'Mira', gender: 'f', birth_date: '31-May-1990', country: 'AL' });
});

async function chooseUnit(from: string, to: string) {
  await fireEvent.press(screen.getByText(from));
  await fireEvent.press(await screen.findByText(to));
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

// First nothing is typed, so only the display changes. Then 68 typed as pounds becomes 68
// kilograms, 165 typed as feet becomes 165 centimetres, and 6 typed as centimetres becomes 6 feet,
// or 182.88 cm.
test('a number keeps itself in the unit that is chosen after it, and a stored one is converted', async () => {
  const stored = await showForm({ weight: 70, height: 170 });
  await chooseUnit('kilograms', 'pounds');
  await chooseUnit('centimeters', 'feet/inches');
  expect(stored()).toMatchObject({ weight: 70, height: 170 });
  expect(['Weight', 'Feet', 'Inches'].map(shown)).toEqual(['154', '5', '6.9']);

  await type('Weight', '68');
  await chooseUnit('pounds', 'kilograms');
  await type('Feet', '165');
  await chooseUnit('feet/inches', 'centimeters');
  expect(stored()).toMatchObject({ weight: 68, height: 165 });

  await type('Height', '6');
  await chooseUnit('centimeters', 'feet/inches');
  expect(stored().height).toBeCloseTo(182.88);
});

// The words begin with the ids "f", "m" and "o", so after one key the store holds an option; the
// text field must stay open all the same.
test.each(['fluid', 'man, trans', 'open'])('"%s" can be typed as a gender', async (word) => {
  const stored = await showForm({ gender: 'o' });
  await type('Other gender', word);
  await fireEvent(field('Other gender'), 'blur');
  expect([shown('Other gender'), stored().gender]).toEqual([word, word]);

  // A press on the option that is already checked takes the choice back, and the typed word goes
  // with it.
  await fireEvent.press(screen.getByRole('radio', { name: 'Other', checked: true }));
  expect(stored().gender).toBeNull();
  expect(screen.queryByLabelText('Other gender')).toBeNull();
});

// "AX" and the German name of "EG" begin with Å and Ä, which a plain comparison of character codes
// would put behind Z. "zh-rCN" finds its names in the column for "zh".
test('countries stand in the order of the language, after the blank choice', () => {
  const ids = (language: 'en' | 'de' | 'zh-rCN') => allCountries(language).map(({ id }) => id);
  expect(ids('en').slice(0, 3)).toEqual([' ', 'AF', 'AX']);
  expect(ids('de').slice(0, 3)).toEqual([' ', 'AF', 'EG']);
  expect(allCountries('zh-rCN')).toContainEqual({ id: 'DE', text: '德国' });
});
