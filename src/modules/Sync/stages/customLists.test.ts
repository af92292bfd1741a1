/*
 * Changes the symptom list on one or two phones, syncs them, and checks that list and records end
 * up alike. The story helper supplies the values "a" and "b", each used by a record, and its
 * outcome function reduces the agreed state to a string of names and the records' values. The
 * tables cover offline edits, changes made on both phones, and answers that get lost. The later
 * tests look at visibility and position.
 */
import { addField, changePositions, changeShow, deleteField, editField } from '@/modules/Fields/actions';
import { isPending } from '@/modules/Fields/model';
import * as user from '@/testing/server/diaryUser';
import type { TestPhone } from '@/testing/server/TestPhone';
import { idOf, offline, stopTheClock, syncAround, twoPhones, uploadsOf } from '@/testing/server/twoPhones';

beforeEach(stopTheClock);

/** "+a" adds, "-a" deletes, "a>b" renames. */
function change(phone: TestPhone, steps: string): Promise<void> {
  return offline(phone, () =>
    steps.split(' ').forEach((step) => {
      // '+a' gives the name 'a' and no newName, 'a>c' gives both, and '-a' again only the name,
      // which is why a missing newName means deletion below.
      const [name = '', newName] = step.replace(/^[+-]/, '').split('>');
      if (step.startsWith('+')) return phone.dispatch(addField('symptom', name));
      // Looked up afresh in each step, so in 'c>d d>e' the second step finds the value under the
      // name from the first. An added name has no id to look up yet, hence the return above.
      const id = idOf(phone, 'symptom', name);
      return phone.dispatch(newName ? editField('symptom', id, newName) : deleteField('symptom', id));
    }),
  );
}

/** The values "a" and "b", each in a record of its own. */
async function story() {
  const phones = await twoPhones();
  const { one, agree } = phones;
  await change(one, '+a +b');
  for (const note of ['a', 'b'])
    user.writeRecord(one, { note, fields: { symptom: [idOf(one, 'symptom', note)] } });
  // Both phones start from the same list and records, so later differences stem from the test's
  // own steps.
  await agree();
  async function outcome() {
    const { entries } = await agree();
    // Matching names are not enough: an item that is still pending would be sent again in a later
    // sync.
    expect(
      Object.values(one.state.fields)
        .flat()
        .filter((item) => item && isPending(item)),
    ).toEqual([]);
    // The names are sorted, so the order of the list is not tested here. A record that has lost
    // its value shows as an empty string.
    return {
      list: user
        .ownValues(one, 'symptom')
        .map(({ name }) => name)
        .sort()
        .join(' '),
      records: entries.map(({ values }) => values.join().replace('symptom: ', '')),
    };
  }
  return { ...phones, outcome };
}

// Records follow the value, not its name. In 'a>c b>a c>b' the names swap, so the record of a
// reads "b" and that of b reads "a". In '-a +a' the list has an "a" again, but it is a new value,
// and the old record stays empty.
test.each([
  ['-a b>a', 'a', ['', 'a']],
  ['-a b>a -a', '', ['', '']],
  ['a>c +a', 'a b c', ['c', 'b']],
  ['a>c b>a c>b', 'a b', ['b', 'a']],
  ['a>c -c', 'b', ['', 'b']],
  ['-a +a', 'a b', ['', 'b']],
  ['-a +a -a', 'b', ['', 'b']],
  ['-a +a a>c', 'b c', ['', 'b']],
  ['+c c>d -d', 'a b', ['a', 'b']],
])('offline "%s" leaves the list "%s" everywhere', async (steps, list, records) => {
  const { one, other, outcome } = await story();
  // The fetch then holds the lists, with the old names.
  other.dispatch(changeShow('location', 0, false));
  await user.syncFully(other);
  await change(one, steps);
  expect(await outcome()).toEqual({ list, records });
});

// What the other phone has already done is not sent again, as when both add c or both delete a.
// After 'a>c' there, '-a' here still deletes the value, now called c. After '+c' there, 'b>c' here
// leaves a single c, which the record of b then shows.
test.each([
  ['+c', '+c', [], 'a b c', ['a', 'b']],
  ['-a', '-a', [], 'b', ['', 'b']],
  ['a>c', '-a', ['syncDeleteSectionFieldsPost'], 'b', ['', 'b']],
  ['+c', 'b>c', ['syncEditSectionFieldsPost'], 'a c', ['a', 'c']],
])('after "%s" on another phone, "%s" sends %j', async (there, here, uploads, list, records) => {
  const { one, other, outcome } = await story();
  await change(other, there);
  await user.syncFully(other);
  await change(one, here);
  await user.syncFully(one);
  expect(uploadsOf(one)).toEqual(uploads);
  expect(await outcome()).toEqual({ list, records });
});

// The record that the other phone writes with c comes first in the results. It follows c through
// both renames to "e", stays with "d" when a new c is added, and keeps "c" alive in the last row.
test.each([
  ['c>d d>e', 'a b e', 'e'],
  ['c>d +c', 'a b c d', 'd'],
  // Deleting it by its name could take it out of what another phone has written.
  ['-c', 'a b c', 'c'],
])('after "+c" lost its answer, "%s" leaves "%s"', async (steps, list, value) => {
  const { one, other, outcome } = await story();
  await change(one, '+c');
  // The server has stored c, but this phone doesn't learn of it. That is why the other phone can
  // fetch c and use it in a record.
  one.network.loseAnswer('syncAddNewSectionFieldsPost');
  await expect(user.syncFully(one)).rejects.toBeDefined();
  await user.syncFully(other);
  user.writeRecord(other, { fields: { symptom: [idOf(other, 'symptom', 'c')] } });
  await user.syncFully(other);
  await one.crash();
  await change(one, steps);
  expect(await outcome()).toEqual({ list, records: [value, 'a', 'b'] });
});

test('an unsent record keeps its value when another phone gives the old name to a new one', async () => {
  const { one, other, outcome } = await story();
  await change(other, 'a>c +a');
  await user.syncFully(other);
  // On this phone the value is still called a, while on the server that name now belongs to a
  // different value. The unsent record has to read "c", just like the older record of the same
  // value.
  user.writeRecord(one, { note: 'unsent', fields: { symptom: [idOf(one, 'symptom', 'a')] } });
  expect((await outcome()).records).toEqual(['c', 'b', 'c']);
});

test('a value that is added again while its deletion is on its way stays', async () => {
  const { one, outcome } = await story();
  await change(one, '-a');
  // The add happens while the deletion is under way, so settling the deletion must not take the
  // new value with it.
  await syncAround(one, 'syncDeleteSectionFieldsPost', () => one.dispatch(addField('symptom', 'a')));
  expect((await outcome()).list).toBe('a b');
});

test('a value that another phone deletes stays away, although its rename here lost the answer', async () => {
  const { one, other, outcome } = await story();
  await change(one, 'a>c');
  one.network.loseAnswer('syncEditSectionFieldsPost');
  await expect(user.syncFully(one)).rejects.toBeDefined();
  await user.syncFully(other);
  await change(other, '-c');
  await user.syncFully(other);
  // Sending the rename again must not bring c back, neither in the list nor in the record that had
  // it.
  expect(await outcome()).toEqual({ list: 'b', records: ['', 'b'] });
});

test('hiding travels, also for a built-in value among what didn’t help and for a new medication', async () => {
  const { one, agree } = await twoPhones();
  await user.addMedication(one);
  for (const name of ['Heat', 'Ibuprofen (Advil) - 200mg']) {
    one.dispatch(changeShow('ineffective_factor', idOf(one, 'ineffective_factor', name), false));
  }
  // The hidden items are ineffective factors, yet they are expected as alleviating ones, since
  // toServer in customLists.ts sends them under that type.
  expect((await agree()).values).toEqual(
    expect.arrayContaining([
      'alleviating_factor: Heat (hidden)',
      'alleviating_factor: Ibuprofen (Advil) - 200mg (hidden)',
    ]),
  );
});

const hide = (phone: TestPhone, name: string) =>
  phone.dispatch(changeShow('symptom', idOf(phone, 'symptom', name), false));
const arrange = (phone: TestPhone, a: number, b: number) =>
  phone.dispatch(
    changePositions('symptom', [
      { id: idOf(phone, 'symptom', 'a'), position: a },
      { id: idOf(phone, 'symptom', 'b'), position: b },
    ]),
  );

// The second phone makes its change without having fetched the first one's, so in the last case it
// still finds the value as a. Neither change may reset the other: a ends up hidden and at position
// 20, and c is hidden under its new name.
test.each<[string, (phone: TestPhone) => unknown, (phone: TestPhone) => unknown, object[]]>([
  [
    'hiding and a new order',
    (phone) => hide(phone, 'a'),
    (phone) => arrange(phone, 20, 10),
    [
      { name: 'a', show: 0, position: 20 },
      { name: 'b', show: 1, position: 10 },
    ],
  ],
  [
    'a new order and hiding',
    (phone) => arrange(phone, 20, 10),
    (phone) => hide(phone, 'a'),
    [
      { name: 'a', show: 0, position: 20 },
      { name: 'b', show: 1, position: 10 },
    ],
  ],
  [
    'a new name and hiding',
    (phone) => change(phone, 'a>c'),
    (phone) => hide(phone, 'a'),
    [{ name: 'c', show: 0 }, { name: 'b' }],
  ],
])('%s, on two phones, stand side by side', async (_case, there, here, expected) => {
  const { one, other, agree } = await story();
  await there(other);
  await user.syncFully(other);
  await here(one);
  await agree();
  for (const phone of [one, other]) expect(user.ownValues(phone, 'symptom')).toMatchObject(expected);
});
