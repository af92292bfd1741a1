/*
 * Checks how adding, renaming, deleting and arranging items changes an account's value lists and
 * the diary entries that use them. Several tests start from withLocations, whose step turns a
 * short text into one call, so that a table row can spell out a sequence of changes. They then
 * read lists and entries back and compare names, ids and stamps.
 */
import { defaultFields } from '@/modules/Fields/defaults';
import { exampleAccount, serverEntry } from '@/testing/server/exampleAccount';

/** An account with the own locations "a" and "b". A step is "+c", "-a", or renames such as "a>c b>a". */
async function withLocations() {
  const account = await exampleAccount();
  const field = (value: string, fid?: number) => ({ type: 'location', value, fid });
  const items = async () => (await account.lists()).location ?? [];

  async function step(text: string) {
    const known = await items();
    // A name that the list lacks gets the id 5, which no item has. So "unknown>c" sends a rename
    // for an unknown id, and "c" joins the list as a new item.
    const fidOf = (name: string) => known.find(({ value }) => value === name)?.fid ?? 5;
    const name = text.slice(1);
    if (text[0] === '+')
      return account.call('syncAddNewSectionFieldsPost', { section_fields: [field(name)] });
    if (text[0] === '-')
      return account.call('syncDeleteSectionFieldsPost', { section_fields: [field(name, fidOf(name))] });
    // The renames of one text travel in one call: "a>b b>a" becomes [["a", "b"], ["b", "a"]]. As
    // two steps, the first would already merge "a" into "b".
    const renames = text.split(' ').map((rename) => rename.split('>'));
    return account.call('syncEditSectionFieldsPost', {
      section_fields: renames.map(([from = '', to = '']) => field(to, fidOf(from))),
    });
  }

  await step('+a');
  await step('+b');
  const own = async () => (await items()).filter(({ value_type }) => value_type === 'custom');
  return { ...account, step, items, own };
}

test('a new account has seven lists with every built-in item', async () => {
  const lists = await (await exampleAccount()).lists();
  expect(Object.keys(lists).sort()).toEqual(
    Object.keys(defaultFields)
      .filter((name) => name !== 'ineffective_factor')
      .sort(),
  );
  expect(lists.symptom?.map(({ value, isShow }) => [value, isShow === 1])).toEqual(
    defaultFields.symptom.map(({ name, show }) => [name, show]),
  );
});

test.each([
  // steps, own items, an entry ["a", "b"] stored before them, the same entry uploaded after them
  [['a>c'], 'c b', 'c b', 'c b'],
  [['a>c', 'c>d'], 'd b', 'd b', 'd b'],
  [['a>c', 'c>a'], 'a b', 'a b', 'a b'],
  [['a>b b>a'], 'b a', 'b a', 'a b'],
  [['a>b'], 'b', 'b', 'b'],
  [['a>c b>c'], 'c', 'c', 'c'],
  [['a>Head'], 'b', 'Head b', 'Head b'],
  [['a>c', '+a'], 'c b a', 'c b', 'a b'],
  [['-a'], 'b', 'b', 'a b'],
  [['a>c', '-c'], 'b', 'b', 'a b'],
  [['-a', 'b>a'], 'a', 'a', 'a'],
  [['+a', 'unknown>c'], 'a b c', 'a b', 'a b'],
  [['Head>c', '-Neck'], 'a b', 'a b', 'a b'],
])('after %j the list has %j, a stored entry %j and a late one %j', async (steps, list, stored, late) => {
  const { step, own, items, upload, entries } = await withLocations();
  // The symptom shares its name with a location and has to stay "a" in each row, because a change
  // concerns one list only.
  await upload(serverEntry({ location: ['a', 'b'], symptom: ['a'] }));
  for (const text of steps) await step(text);
  // After "a>c" and "+a" this entry keeps "a b", since "a" is an item again, while the one stored
  // earlier has become "c b".
  await upload(serverEntry({ location: ['a', 'b'], symptom: ['a'] }, { created: 2 }));

  expect((await own()).map(({ value }) => value).join(' ')).toBe(list);
  expect((await items()).length - (await own()).length).toBe(defaultFields.location.length);
  expect((await entries()).map(({ content }) => [content.location?.join(' '), content.symptom])).toEqual([
    [stored, ['a']],
    [late, ['a']],
  ]);
});

test('the answers name the item that a value has become', async () => {
  const { step, own } = await withLocations();
  const [a, b] = (await own()).map(({ fid }) => fid);
  expect(await step('+b')).toEqual([b]);
  expect(await step('a>b b>a')).toEqual([a, b]);
  // Since the swap, "a" is the name of the second item. Renaming it to "b" merges it into the
  // first, so its own id is gone and the name leads to the other.
  expect(await step('a>b')).toEqual([a]);
});

test.each([
  ['a>c', [1, 2]],
  ['-a', [1]],
  ['+c', [2]],
  ['b>d', []],
])('%s restamps the entries %j, with their own time as it was', async (text, created) => {
  const { step, upload, entries, time } = await withLocations();
  await upload(
    serverEntry({ location: ['a'] }),
    serverEntry({ location: ['c'] }, { created: 2 }),
    serverEntry({ notes: 'a', symptom: ['c'] }, { created: 3 }),
  );
  // Taken between upload and step, so that only entries stamped by the step come back. "a>c" also
  // restamps entry 2, which had "c" all along.
  const since = await time();
  await step(text);
  expect(await entries(since)).toMatchObject(created.map((at) => ({ created: at, updated_local: 10 })));
});

test("what didn't help follows the list of what helped", async () => {
  const { call, upload, entries } = await exampleAccount();
  const tea = { type: 'alleviating_factor', value: 'Tea' };
  const [fid] = await call('syncAddNewSectionFieldsPost', { section_fields: [tea] });
  const named = (value: string) => [{ value, effectiveness: '0', fid }];
  await upload(
    serverEntry({
      alleviating_factor: named('Tea'),
      ineffective_factor: named('Tea'),
      aggravating_factor: named('Tea'),
    }),
  );
  // Only the type decides what follows: aggravating_factor keeps "Tea" although its item carries
  // the same fid.
  await call('syncEditSectionFieldsPost', { section_fields: [{ ...tea, fid, value: 'Mint' }] });
  expect((await entries())[0]?.content).toMatchObject({
    alleviating_factor: named('Mint'),
    ineffective_factor: named('Mint'),
    aggravating_factor: named('Tea'),
  });
});

test('an arrangement finds items by id, else by name, and changes nothing else', async () => {
  const { call, own } = await withLocations();
  const [a] = await own();
  // The first field has the id of "a" beside the name "b": the id wins and the name isn't taken
  // over. The third finds nothing and is skipped, not added.
  const location = [
    { value: 'b', fid: a?.fid, isShow: 0 },
    { value: 'b', position: 7 },
    { value: 'unknown', isShow: 1 },
  ];
  await call('syncUpdateRecordPost', { record_type: 'user_preferences_record', content: { location } });
  expect(await own()).toMatchObject([
    { value: 'a', isShow: 0, position: 0 },
    { value: 'b', isShow: 1, position: 7 },
  ]);
});
