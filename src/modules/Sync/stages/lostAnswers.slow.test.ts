/*
 * Plays out syncs between two phones and one server in which a call or its answer gets lost, and
 * checks what both end up with. A test starts from story(), makes a change on phone one that
 * failToSend breaks off, lets phone other sync a change of its own through changeAndSync, and then
 * reads the outcome after agree(). The order matters: the other phone's change has to reach the
 * server before phone one tries again. After a lost answer the server already has the change, so
 * repeating it could undo something later; after a lost request it has nothing, so the change must
 * go out again.
 */
import { sync } from '@/core/server/sync';
import { addField, changePositions, changeShow, deleteField, editField } from '@/modules/Fields/actions';
import type { Medication } from '@/modules/Meds/model';
import {
  deleteMedicationOfflineMeds,
  deletePainConditionOfflineMeds,
  editMedicationOfflineMeds,
} from '@/modules/MedsEditor/actions';
import { updateMyProfile } from '@/modules/Profile/serverActions';
import * as user from '@/testing/server/diaryUser';
import type { Calls } from '@/testing/server/Network';
import type { TestPhone } from '@/testing/server/TestPhone';
import {
  conditionOn,
  medicationOn,
  offline,
  stopTheClock,
  syncAround,
  twoPhones,
} from '@/testing/server/twoPhones';

beforeEach(stopTheClock);

const anEdit: Calls = ({ name }) => Boolean(name?.startsWith('syncEdit'));
/**
 * The value is looked up at the moment of the call, so an id from before a sync or a restart isn't
 * used by mistake. A place beyond the list gives undefined, and the callers then throw on its id.
 */
const valueOn = (phone: TestPhone, place = 0) => user.ownValues(phone, 'symptom')[place]!;
const rename = (phone: TestPhone, name: string, place = 0) =>
  phone.dispatch(editField('symptom', valueOn(phone, place).id, name));
/**
 * Lays the changes over the medication as this phone has it now. Fields that aren't named go along
 * with the phone's present, perhaps outdated, values.
 */
const edit = (phone: TestPhone, changes: Partial<Medication>, place = 0) =>
  phone.dispatch(editMedicationOfflineMeds({ ...medicationOn(phone, place), ...changes }));

/** Two values, a condition, and two medications for it. */
async function story() {
  // Both value and medication are called 1 and 2, so that one test can change them in step. Both
  // medications have condition 78 as their purpose, which lets the tests see what its deletion or
  // replacement does to them.
  const phones = await twoPhones();
  const { one, agree } = phones;
  user.addCondition(one, { fid: 78, value: 'Migraine' });
  for (const name of ['1', '2']) {
    one.dispatch({ type: 'ADD_FIELD', payload: { fieldType: 'symptom', fieldName: name } });
    await user.addMedication(one, { strength: name, purpose: [78] });
  }
  await agree();
  // The fault is set after the offline change, so it can only hit the sync that follows. By
  // default it hits calls whose name starts with syncEdit; adds, deletions and orders need their
  // own matcher.
  async function failToSend(
    fault: 'loseAnswer' | 'loseRequest',
    change: () => unknown,
    calls: Calls = anEdit,
  ) {
    await offline(one, change);
    one.network[fault](calls);
    // A sync that goes through in spite of the fault fails the test here, which also catches a
    // change that was wrongly held to be settled and so made no call.
    await expect(one.dispatch(sync())).rejects.toBeDefined();
    // synced and sent_over are this phone's own notes on what the server holds, and must not end
    // up in a request.
    expect(one.network.calls.map(({ body }) => body).join()).not.toMatch(/_over|synced/);
    // The rest of the test runs on the restarted phone, so what was noted before sending has to
    // outlast the restart.
    await one.restart();
  }
  return { ...phones, failToSend };
}

/**
 * The first sync brings the phone up to date, so that its change builds on what the server has,
 * including a change whose answer phone one lost. The second one puts the change on the server
 * before phone one syncs again.
 */
async function changeAndSync(phone: TestPhone, change: () => unknown) {
  await user.syncFully(phone);
  await offline(phone, change);
  await user.syncFully(phone);
}

// The same two digits serve all three kinds: '20' becomes a name, a strength, or the day in
// 20-Jan-2020, of which shown cuts out the first two characters again.
describe.each<{
  kind: string;
  set: (phone: TestPhone, to: string) => unknown;
  remove: (phone: TestPhone) => unknown;
  shown: (phone: TestPhone) => unknown[];
}>([
  {
    kind: 'value',
    set: rename,
    remove: (phone) => phone.dispatch(deleteField('symptom', valueOn(phone).id)),
    shown: (phone) => user.ownValues(phone, 'symptom').map(({ name }) => name),
  },
  {
    kind: 'medication',
    set: (phone, strength) => edit(phone, { strength }),
    remove: (phone) => phone.dispatch(deleteMedicationOfflineMeds(medicationOn(phone).nid)),
    shown: (phone) => phone.state.profile.content.medications!.map(({ strength }) => strength),
  },
  {
    kind: 'condition',
    set: (phone, day) => user.editCondition(phone, conditionOn(phone), { diagnosed: `${day}-Jan-2020` }),
    remove: (phone) => phone.dispatch(deletePainConditionOfflineMeds(78)),
    shown: (phone) => user.viewOf(phone).conditions.map(({ diagnosed }) => diagnosed?.slice(0, 2)),
  },
])('the edit of a $kind', ({ set, remove, shown }) => {
  test.each([
    ['change', (phone: TestPhone) => set(phone, '20')],
    ['deletion', remove],
  ])('that lost its answer doesn’t undo a later %s on another phone', async (_case, change) => {
    const { one, other, agree, failToSend } = await story();
    await failToSend('loseAnswer', () => set(one, '10'));
    await changeAndSync(other, () => change(other));
    // Taken before agree(), because afterwards this phone might have been changed by the very
    // repeat that the test is looking for.
    const later = user.viewOf(other);
    expect(await agree()).toEqual(later);
  });

  // After the first failure the server has either 10 or still the old state. 30 differs from both,
  // so the second sync has to try a call as well, and the last one has to deliver it.
  test.each(['loseAnswer', 'loseRequest'] as const)('is sent until it arrives, after %s', async (fault) => {
    const { one, agree, failToSend } = await story();
    await failToSend(fault, () => set(one, '10'));
    await failToSend('loseRequest', () => set(one, '30'));
    await agree();
    expect(shown(one)[0]).toBe('30');
  });
});

describe.each([
  ['of the catalog', 79],
  ['that the user named', null],
])('a condition %s whose add lost its answer', (_kind, fid) => {
  async function added() {
    const phones = await story();
    const add = () => {
      user.addCondition(phones.one, { fid, value: 'Back Pain', diagnosed: '10-Jan-2020' });
      // The fid is read back from the phone, because the second case adds the condition with null.
      // The first medication changes its purpose from 78 to the new condition, so it depends on
      // the add that gets lost.
      return edit(phones.one, { purpose: [conditionOn(phones.one, 1).fid] });
    };
    await phones.failToSend('loseAnswer', add, 'syncAddConditionPost');
    return phones;
  }

  test('keeps a later change from another phone, and its medication', async () => {
    const { other, agree } = await added();
    await changeAndSync(other, () =>
      user.editCondition(other, conditionOn(other, 1), { diagnosed: '20-Jan-2020' }),
    );
    const { conditions, medications } = await agree();
    // Matching an array also compares its length, so a second Back Pain from a repeated add would
    // fail here.
    expect(conditions).toMatchObject([{ value: 'Back Pain', diagnosed: '20-Jan-2020' }, {}]);
    expect(medications[0]).toMatchObject({ purposes: ['Back Pain'] });
  });

  test('loses the date that its own phone clears', async () => {
    const { one, agree } = await added();
    user.editCondition(one, conditionOn(one, 1), { diagnosed: null });
    // This edit concerns another date. The cleared one must still count as cleared by the user,
    // although the server has 10-Jan-2020 from the lost add.
    user.editCondition(one, conditionOn(one, 1), { first_symptom: '01-Jan-2019' });
    expect((await agree()).conditions).toMatchObject([{ value: 'Back Pain', diagnosed: null }, {}]);
  });

  test.each<[string, (phone: TestPhone) => unknown, string[]]>([
    ['deletes', (phone) => phone.dispatch(deletePainConditionOfflineMeds(conditionOn(phone, 1).fid)), []],
    [
      'replaces',
      (phone) => user.editCondition(phone, conditionOn(phone, 1), { fid: null, value: 'Gout' }),
      ['Gout'],
    ],
  ])('shows once, and stays away when its own phone %s it', async (_case, change, left) => {
    // The names are read after updateMyProfile() and without a sync, so the phone has to recognise
    // its own unanswered add among what it shows. After agree() the same names are expected again.
    const { one, agree } = await added();
    const namesOn = async () => {
      await one.dispatch(updateMyProfile());
      return user.viewOf(one).conditions.map(({ value }) => value);
    };
    expect(await namesOn()).toEqual(['Back Pain', 'Migraine']);
    await change(one);
    expect(await namesOn()).toEqual([...left, 'Migraine']);
    const { conditions, medications } = await agree();
    expect(conditions.map(({ value }) => value)).toEqual([...left, 'Migraine']);
    expect(medications[0]).toMatchObject({ purposes: left });
  });
});

// Phone one's Gout has no counterpart on the server. Deleting by name would hit the other phone's,
// and leave one condition instead of two.
test('a condition that was deleted before it went out spares another phone’s of that name', async () => {
  const { one, other, agree } = await story();
  user.addCondition(one, { value: 'Gout' });
  await one.dispatch(deletePainConditionOfflineMeds(conditionOn(one, 1).fid));
  await changeAndSync(other, () => user.addCondition(other, { value: 'Gout' }));
  expect((await agree()).conditions).toHaveLength(2);
});

// In both tests the server has condition 78 when phone one tries again, so its mere presence can't
// decide whether the deletion is repeated.
describe('the deletion of a condition', () => {
  async function deleted(fault: 'loseAnswer' | 'loseRequest') {
    const phones = await story();
    const remove = () => phones.one.dispatch(deletePainConditionOfflineMeds(78));
    await phones.failToSend(fault, remove, 'syncDeleteConditionPost');
    return phones;
  }

  test('that lost its answer spares the one that another phone has added again', async () => {
    const { other, agree } = await deleted('loseAnswer');
    const again = { value: 'Migraine', diagnosed: '20-Jan-2020' };
    await changeAndSync(other, () => user.addCondition(other, { ...again, fid: 78 }));
    expect((await agree()).conditions).toEqual([again]);
  });

  test('is sent until it arrives, whatever else another phone changes', async () => {
    const { other, agree } = await deleted('loseRequest');
    await changeAndSync(other, () => edit(other, { med_notes: 'With food' }));
    expect((await agree()).conditions).toEqual([]);
  });
});

describe('replacing a condition', () => {
  const replace = (phone: TestPhone, value: string) =>
    user.editCondition(phone, conditionOn(phone), { fid: null, value });

  // On phone one the second medication has only followed the replaced condition. isGone()
  // therefore takes its absence from the server for a deletion, and planUploads() gives it equal
  // copy and version, so it is neither edited nor added again.
  test('undoes neither an edit nor a deletion of its medications that this phone hasn’t seen', async () => {
    const { one, other, agree } = await story();
    await changeAndSync(other, async () => {
      await edit(other, { med_notes: 'With food' });
      await other.dispatch(deleteMedicationOfflineMeds(medicationOn(other, 1).nid));
    });
    replace(one, 'Headache');
    expect((await agree()).medications).toMatchObject([{ notes: 'With food', purposes: ['Headache'] }]);
  });

  // Migraine has already given way to Aura on the server when phone one replaces it, so Headache
  // has to reach the medication through phone one. Aura stays, as phone one knows nothing of it.
  test('hands its medications on where the server doesn’t', async () => {
    const { one, other, agree } = await story();
    await changeAndSync(other, () => {
      replace(other, 'Aura');
      return edit(other, { med_notes: 'With food' });
    });
    replace(one, 'Headache');
    const [first] = (await agree()).medications;
    expect(first).toMatchObject({ notes: 'With food', purposes: ['Aura', 'Headache'] });
  });

  test('brings back no other purpose that another phone has removed', async () => {
    const { one, other, agree } = await story();
    user.addCondition(one, { fid: 79, value: 'Back Pain' });
    await edit(one, { purpose: [78, 79] });
    await agree();
    // Phone one still has 79 among the purposes when it replaces 78. Sending its list as a whole
    // would bring Back Pain back.
    await changeAndSync(other, () => edit(other, { purpose: [78] }));
    replace(one, 'Headache');
    expect((await agree()).medications[0]).toMatchObject({ purposes: ['Headache'] });
  });

  test('while a medication’s edit is under way doesn’t send that edit again', async () => {
    const { one, other, agree } = await story();
    await edit(one, { med_notes: 'With food' });
    // Both changes fall into phone one's running sync. The replacement touches the medication
    // before its edit is settled, and With food must not go out a second time over At night.
    await syncAround(one, 'syncEditMedicationPost', async () => {
      await changeAndSync(other, () => edit(other, { med_notes: 'At night' }));
      replace(one, 'Headache');
    });
    expect((await agree()).medications[0]).toMatchObject({ notes: 'At night', purposes: ['Headache'] });
  });
});

describe('a new order', () => {
  const orderOn = (phone: TestPhone) => user.ownValues(phone, 'symptom').map(({ position }) => position);
  // Positions go to the values by place, and values beyond the given positions stay where they
  // are. A place keeps meaning the same value after a move: the tests expect 20, 10 in that order
  // and not sorted.
  function arrange(phone: TestPhone, ...positions: number[]) {
    const moves = positions.map((position, place) => ({ id: valueOn(phone, place).id, position }));
    phone.dispatch(changePositions('symptom', moves));
  }

  test('that lost its answer doesn’t undo a later one, even where that puts an item back', async () => {
    const { one, other, agree, failToSend } = await story();
    const [first] = orderOn(one);
    await failToSend('loseAnswer', () => arrange(one, 20, 10), 'syncUpdateRecordPost');
    // The first value is back where it was before the lost order, so by itself it looks as if that
    // order had never arrived. The second gives it away: it is at 30 and not at its sent_over
    // position. reorderedLists() then marks the whole list, and planItem() takes both positions
    // from the server.
    await changeAndSync(other, () => arrange(other, first!, 30));
    await agree();
    expect([orderOn(one), orderOn(other)]).toEqual(Array(2).fill([first, 30]));
  });

  test('is sent until it arrives, whatever else another phone changes', async () => {
    const { one, other, agree, failToSend } = await story();
    await failToSend('loseRequest', () => arrange(one, 20, 10), 'syncUpdateRecordPost');
    // A rename leaves the positions as they were in sent_over, so the list doesn't count as
    // reordered and 20, 10 is sent again.
    await changeAndSync(other, () => rename(other, '20'));
    await agree();
    expect(orderOn(other)).toEqual([20, 10]);
  });

  // Only the position yields to the server's in planItem(); whether a value is shown is still laid
  // over from this phone. So the order 30, 40 wins while both values end up hidden.
  test('that meets another phone’s doesn’t take a hidden value with it', async () => {
    const { one, other, agree, failToSend } = await story();
    const change = () => {
      arrange(one, 20, 10);
      one.dispatch(changeShow('symptom', valueOn(one).id, false));
    };
    await failToSend('loseRequest', change, 'syncUpdateRecordPost');
    await changeAndSync(other, () => {
      arrange(other, 30, 40);
      other.dispatch(changeShow('symptom', valueOn(other, 1).id, false));
    });
    expect((await agree()).values).toEqual(
      expect.arrayContaining(['symptom: 1 (hidden)', 'symptom: 2 (hidden)']),
    );
    expect(orderOn(other)).toEqual([30, 40]);
  });

  // A value that is added new is noted without sent_over, so its position isn't taken for a move
  // by another phone, and the 20 for the first value still goes out.
  test('isn’t given up because a value was deleted and added again', async () => {
    const { one, other, agree, failToSend } = await story();
    const change = async () => {
      await one.dispatch(deleteField('symptom', valueOn(one, 1).id));
      await one.dispatch(addField('symptom', '2'));
      arrange(one, 20);
    };
    await failToSend('loseRequest', change, 'syncUpdateRecordPost');
    await agree();
    expect(orderOn(other)[0]).toBe(20);
  });

  // Value 2 becomes 3 and joins the other phone's 3, which leaves two values. planItem() makes no
  // note for a joining value, so its new position stays pending whichever of the two calls is
  // lost.
  test.each(['syncEditSectionFieldsPost', 'syncUpdateRecordPost'] as const)(
    'isn’t given up because a renamed value joins its namesake, when %s is lost',
    async (call) => {
      const { one, other, agree, failToSend } = await story();
      await changeAndSync(other, () => other.dispatch(addField('symptom', '3')));
      const change = () => rename(one, '3', 1).then(() => arrange(one, 20, 10));
      await failToSend('loseRequest', change, call);
      await agree();
      expect(orderOn(other)).toEqual([20, 10]);
    },
  );
});

test('an unsent record follows its value and its medication to the names that win', async () => {
  const { one, other, agree, failToSend } = await story();
  await failToSend('loseAnswer', () => edit(one, { strength: '10' }));
  await failToSend('loseAnswer', () => rename(one, '10'), 'syncEditSectionFieldsPost');
  // The entry refers to the value and the medication by id while both are called 10 on this phone.
  // What it says must then follow them to 20, the names that the other phone gave them.
  await offline(one, () =>
    user.writeRecord(one, {
      fields: { symptom: [valueOn(one).id] },
      medications: { [medicationOn(one).nid]: { typeOfMedication: 'alleviating' as const } },
    }),
  );
  await changeAndSync(other, () => Promise.all([rename(other, '20'), edit(other, { strength: '20' })]));
  expect((await agree()).entries).toMatchObject([
    { values: ['symptom: 20'], medications: ['alleviating: Ibuprofen 20 tablets'] },
  ]);
});

// Two medications that swap strengths take three edits in sendInOrder(): one steps aside, the
// other takes its strength, and the first then takes the one that became free. Together with the
// values' edit there are calls to lose at four points.
test.each([1, 2, 3, 4])('swapped names stay swapped when call %i loses its answer', async (lost) => {
  const { one, agree, failToSend } = await story();
  async function swap() {
    for (const [name, place] of [
      ['3', 0],
      ['1', 1],
      ['2', 0],
    ] as const) {
      await rename(one, name, place);
      await edit(one, { strength: name }, place);
    }
  }
  let calls = 0;
  // The counter goes up only for calls that start with syncEdit, because && skips the rest for
  // others.
  await failToSend(
    'loseAnswer',
    swap,
    (call) => Boolean(call.name?.startsWith('syncEdit')) && ++calls === lost,
  );
  await agree();
  expect([0, 1].map((place) => valueOn(one, place).name + medicationOn(one, place).strength)).toEqual([
    '22',
    '11',
  ]);
});

// The server's copy has changed since the lost request, but only in its purpose. That mustn't pass
// for a later edit of the notes.
test('an edit that never arrived outlives the deletion of its medication’s purpose', async () => {
  const { one, other, agree, failToSend } = await story();
  await failToSend('loseRequest', () => edit(one, { med_notes: 'With food' }));
  await changeAndSync(other, () =>
    Promise.all([other.dispatch(deletePainConditionOfflineMeds(78)), rename(other, '20')]),
  );
  expect((await agree()).medications[0]).toMatchObject({ notes: 'With food', purposes: [] });
});

test('a medication isn’t sent again because its purpose was deleted while it was being added', async () => {
  const { one, other, agree } = await story();
  await user.addMedication(one, { strength: '3', purpose: [78] });
  // The other phone can edit the third medication here, so the add has reached the server but
  // phone one hasn't settled it yet. Deleting the condition changes the medication in between, and
  // a repeat would overwrite the new notes.
  await syncAround(one, 'syncAddMedicationPost', async () => {
    await changeAndSync(other, () => edit(other, { med_notes: 'With food' }, 2));
    await one.dispatch(deletePainConditionOfflineMeds(78));
  });
  expect((await agree()).medications[2]).toMatchObject({ notes: 'With food', purposes: [] });
});

test('a date that is cleared while the server’s copies are fetched stays cleared', async () => {
  const { one, agree } = await story();
  await offline(one, () => {
    user.addCondition(one, { fid: 79, value: 'Back Pain', diagnosed: '01-Jan-2020' });
    return edit(one, { med_notes: 'With food' });
  });
  await syncAround(one, 'syncGetRecordPost', () =>
    user.editCondition(one, conditionOn(one, 1), { diagnosed: null }),
  );
  // Migraine had no date to begin with, so the first null is the one that counts.
  expect((await agree()).conditions).toMatchObject([{ diagnosed: null }, { diagnosed: null }]);
});

// The first medication goes from 1 to 3 and the second from 2 to 1. As the server still calls the
// first one 1, planUploads() finds it in the way and goes back to sent_over as its base, so that
// its new strength is sent. Otherwise the server would join the two.
test('a medication makes room for the one that takes its name, whatever another phone has done to it', async () => {
  const { one, other, agree, failToSend } = await story();
  await failToSend('loseRequest', () =>
    edit(one, { strength: '3' }).then(() => edit(one, { strength: '1' }, 1)),
  );
  await changeAndSync(other, () => edit(other, { med_notes: 'With food' }));
  expect((await agree()).medications).toHaveLength(2);
});

// After a lost request the server has the note with the old strength, after a lost answer with
// 400. Both have to end as one medication with 400 and the note.
test.each(['loseRequest', 'loseAnswer'] as const)(
  'a new dose outlasts another phone’s note, after %s',
  async (fault) => {
    const { one, other, agree, failToSend } = await story();
    await failToSend(fault, () => edit(one, { strength: '400' }));
    await changeAndSync(other, () => edit(other, { med_notes: 'With food' }));
    expect((await agree()).medications).toContainEqual(
      expect.objectContaining({ name: 'Ibuprofen 400 tablets', notes: 'With food' }),
    );
  },
);

test('a new medication whose answer was lost takes the next strength and dosage, and keeps no other', async () => {
  const { one, agree, failToSend } = await story();
  const daily = (value: string) => [{ value, frequency_info: { frequency: 'daily' } }] as const;
  await failToSend(
    'loseAnswer',
    () => user.addMedication(one, { strength: '3', dosage: daily('2') }),
    'syncAddMedicationPost',
  );
  // The edit leaves nothing of strength 3 and dosage 2 to match by, yet the medication has to be
  // recognised as the one already added. Three in all means no second add, and the single dosage 1
  // means that the old one wasn't merged in.
  await edit(one, { strength: '400', dosage: daily('1') }, 2);
  const { medications } = await agree();
  expect(medications).toHaveLength(3);
  expect(medications).toContainEqual(
    expect.objectContaining({ name: 'Ibuprofen 400 tablets', dosages: ['1'] }),
  );
});
