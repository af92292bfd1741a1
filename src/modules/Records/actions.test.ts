/*
 * Drives the record and reflection editors through a store from `exampleDevice`: a test opens an
 * entry, changes the copy in `diary().current`, saves it, and checks `diary().list`. The
 * table-driven cases cover time zones, clock changes, syncs that arrive between opening and
 * saving, and the day that a reflection counts for. Promises are dropped with `void`, because the
 * dispatched thunks reach their end without awaiting; an `await` before one of their dispatches
 * would make the checks read the store too early. Zone-dependent steps run inside `inTimeZone`,
 * since drafts hold times as the device's clock shows them.
 */
import { exampleDevice as device } from '@/testing/exampleDevice';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { inTimeZone } from '@/testing/inTimeZone';
import * as records from './actions';
import * as editing from './editing';
import { createEmptyReflection } from './entries';
import type { DailyReflection, DiaryRecord, PainRecord } from './model';

const HOUR = 3_600_000;

/** What the device's clock shows at an instant. */
function shown(instant?: number): string {
  // A missing instant becomes an invalid date, on which `toISOString` throws, so the test fails
  // instead of comparing a made-up time.
  const date = new Date(instant ?? NaN);
  // `getTimezoneOffset` is negative east of Greenwich: in Berlin's summer it is -120, so 06:00Z
  // moves to 08:00 and the UTC text reads like the local clock.
  return new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 16);
}

/**
 * Given `recordTime + timeOffset`, this yields the time on the entry's own clock, whatever zone
 * the device is in.
 */
const utc = (instant?: number) => new Date(instant ?? NaN).toISOString().slice(0, 16);

// Each row gives a zone, a UTC time, the entry's offset in hours and the time expected in the
// editor. In the last one, 07:30Z at -5 is 02:30, which Berlin's clock skips that night, so 03:30
// is shown.
test.each([
  ['Europe/Berlin', 'in the zone where it was recorded', '2024-07-14T06:00', 2, '2024-07-14T08:00'],
  ['America/New_York', 'in another zone', '2024-07-14T06:00', 2, '2024-07-14T08:00'],
  ['Europe/Berlin', 'close to a change of the clocks', '2024-03-31T05:00', -5, '2024-03-31T00:00'],
  ['Australia/Sydney', 'in an hour that the clock shows twice', '2024-04-06T16:30', 10, '2024-04-07T02:30'],
  ['Europe/Berlin', 'in an hour that the clock skips', '2024-03-31T07:30', -5, '2024-03-31T03:30'],
])(
  'an entry opened in %s, %s, shows its own time, or the next one that the clock has, and keeps it',
  (zone, _where, time, hours, ownTime) => {
    const entry = { recordTime: Date.parse(`${time}Z`), timeOffset: hours * HOUR };
    // The creation dates must differ, because saving finds the stored entry by `createDate`.
    const list = [painRecord({ ...entry, createDate: 1 }), dailyReflection({ ...entry, createDate: 2 })];
    const { dispatch, diary } = device(list);
    inTimeZone(zone, () => {
      for (const stored of list) void dispatch(records.setRecordToEdit(stored, true));
      const { record, reflection } = diary().current;
      expect([shown(record?.recordTime), shown(reflection?.recordTime)]).toEqual([ownTime, ownTime]);
      void dispatch(records.saveRecord());
      void dispatch(records.saveDailyReflection());
    });
    // `timeOf` keeps the stored instant while the editor's time is still the one it opened with.
    // So the 03:30 shown for a skipped 02:30 doesn't move `recordTime` away from 07:30Z.
    expect(diary().list).toMatchObject([entry, entry]);
  },
);

// The day starts at midnight by the offset valid at saving, not by the one valid at that midnight.
// On 31 March 14:40Z is at +2, so the start is 22:00Z the evening before, although Berlin's clock
// still ran at +1 then.
test.each([
  ['Europe/Berlin', '2024-03-03T14:40', '2024-03-02T23:00', 1],
  // At midnight another offset was valid than in the afternoon.
  ['Europe/Berlin', '2024-03-31T14:40', '2024-03-30T22:00', 2],
  // The night in which the clock jumps from 0 to 1.
  ['Africa/Cairo', '2024-04-26T14:40', '2024-04-25T21:00', 3],
])('a new all-day record in %s, saved at %s, covers its own day', (zone, now, recordTime, hours) => {
  const { dispatch, diary } = device([], `${now}Z`);
  inTimeZone(zone, () => {
    void dispatch(records.emptyPainRecord());
    dispatch(editing.setDurationType('all_day'));
    void dispatch(records.saveRecord());
  });
  const expected = { lengthOfPainValue: 86_400, timeOffset: hours * HOUR, allDayChecked: true };
  // Opens and saves the record again in its own zone, then in another. The checks at the top of
  // the second round see what the first one stored, and the one after the loop sees the result of
  // the second.
  for (const later of [zone, 'America/New_York']) {
    const [stored] = diary().list as [PainRecord];
    expect(utc(stored.recordTime)).toBe(recordTime);
    expect(stored).toMatchObject(expected);
    inTimeZone(later, () => {
      void dispatch(records.setRecordToEdit(stored));
      expect(diary().current.record?.allDayChecked).toBe(true);
      void dispatch(records.saveRecord());
    });
  }
  expect(diary().list).toMatchObject([{ ...expected, recordTime: Date.parse(`${recordTime}Z`) }]);
});

describe('a saved pain record', () => {
  test('gets its time, zone and identity, and so does the editor', () => {
    const { dispatch, diary, clock } = device();
    void dispatch(records.emptyPainRecord());
    dispatch(editing.setCurrentSeverity(6.5));
    dispatch(editing.setDuration(600));
    void inTimeZone('Europe/Berlin', () => dispatch(records.saveRecord()));
    // `saveRecord` also writes the time, the offset and the rounded severity back to the editor,
    // so 6.5 has become 7 there too.
    expect(diary().current.record).toMatchObject({
      ...{ recordTime: clock.time, time_set: true, timeOffset: HOUR, severity: 7 },
    });
    // The 600 seconds are not stored: without a `durationType`, `durationOf` resets the length to
    // 0 and its unit to null.
    expect(diary().list).toMatchObject([
      {
        ...{ id: 0, createDate: clock.time, recordTime: clock.time, timeOffset: HOUR, severity: 7 },
        ...{ lengthOfPainValue: 0, lengthOfPainUnit: null, flag_created: true, flag_updated: true },
      },
    ]);
  });

  // The stamp is the larger of the last sync and the old `updateDate` plus one: 101 against 500
  // gives 500, 501 against 500 gives 501, and without an old date 0 against 500 gives 500.
  test.each([
    ['before the last sync', 100, 500, 500],
    ['after it', 500, 500, 501],
    ['nobody knows when', undefined, 500, 500],
  ])('last updated %s is newer than everything that the server knows', (_when, updateDate, synced, saved) => {
    const record = painRecord({ updateDate });
    const { dispatch, diary } = device([record]);
    dispatch({ type: 'SYNC_SUCCESS', payload: synced });
    void dispatch(records.setRecordToEdit(record));
    dispatch(editing.setCurrentNote('new'));
    void dispatch(records.saveRecord());
    expect(diary().list[0]?.updateDate).toBe(saved);
  });
});

describe.each([
  ['pain record', painRecord({ id: 4, note: 'old' }), editing.setCurrentNote, records.saveRecord],
  [
    'reflection',
    dailyReflection({ id: 4, note: 'old' }),
    editing.setReflectionNote,
    records.saveDailyReflection,
  ],
])('a %s that changes while it is being edited', (_kind, entry, setNote, save) => {
  // The stored copy is flagged as not yet uploaded when the editor opens. `change` then alters the
  // store behind the editor's back, and the clock moves on before saving, so that new stamps
  // differ from those at opening.
  const edit = (change: (store: ReturnType<typeof device>) => void) => {
    const store = device([{ ...entry, flag_created: true, flag_updated: true }]);
    void store.dispatch(records.setRecordToEdit(entry, true));
    change(store);
    store.dispatch(setNote('new'));
    store.clock.time += 1;
    void store.dispatch(save());
    return store.diary().list;
  };

  test('keeps the server id that its first upload brought', () => {
    const list = edit(({ dispatch, diary }) => {
      const [sent] = diary().list as [DiaryRecord];
      const payload = { changed: [{ ...sent, idOnServer: 12 }], flagsToClear: [sent] };
      dispatch({ type: 'SYNC_RECORDS_CLEAR_FLAGS', payload });
    });
    // The draft was copied before the upload, so `identityOf` must take the server id and the
    // cleared `flag_created` from the stored entry. `flag_updated` is set again because the new
    // note hasn't been sent.
    expect(list).toMatchObject([
      { id: 4, idOnServer: 12, note: 'new', flag_created: false, flag_updated: true },
    ]);
  });

  test('is stored anew when a sync removed it', () => {
    const list = edit(({ dispatch, diary }) => {
      const [sent] = diary().list as [DiaryRecord];
      // This local `records` hides the imported module inside the callback. The deleted version
      // carries a later `localUpdated` than the stored one.
      const records = [{ ...entry, idOnServer: 12, deleted: true, localUpdated: entry.localUpdated + 1 }];
      dispatch({ type: 'SYNC_RECORDS_CLEAR_FLAGS', payload: { flagsToClear: [sent] } });
      dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records } });
    });
    // With no stored entry left, `identityOf` passes neither the old creation date nor a server
    // id, so the note lives on as a new entry.
    expect(list).toMatchObject([{ idOnServer: 0, note: 'new', flag_created: true }]);
    expect(list[0]?.createDate).not.toBe(entry.createDate);
  });
});

describe('a reflection belongs to its day', () => {
  const on14th = dailyReflection({ id: 1, createDate: 1, recordTime: Date.parse('2024-03-14T21:00Z') });
  const morning = dailyReflection({ id: 2, createDate: 2, recordTime: Date.parse('2024-03-15T08:00Z') });
  const newOn = (time: string) => ({
    ...createEmptyReflection(0),
    recordTime: Date.parse(time),
    timeOffset: HOUR,
  });

  // The morning row is at 09:00 by its own clock. It opens the reflection of the 14th although the
  // 15th has one as well; only an entry with a `createDate` skips that search.
  test.each([
    ['a new one of a day that has one opens that one', newOn('2024-03-14T16:00Z'), on14th],
    ['a new one of a morning belongs to the day before', newOn('2024-03-15T08:00Z'), on14th],
    ['a stored one opens itself, also in a morning', morning, morning],
  ])('%s', (_case, entry, opened) => {
    const { dispatch, diary } = device([on14th, morning]);
    inTimeZone('Asia/Tokyo', () => {
      void dispatch(records.setRecordToEdit(entry));
      const { reflection } = diary().current;
      expect(reflection?.createDate).toBe(opened.createDate);
      expect(shown(reflection?.recordTime)).toBe(utc(opened.recordTime + opened.timeOffset));
    });
  });

  // A time before noon goes to the evening before, while noon itself stays. In Berlin 11:30
  // becomes 23:30 by the clock; going back twelve elapsed hours would show 00:30, as the night was
  // an hour longer.
  test.each([
    ['Asia/Tokyo', '2024-03-14T10:00', '2024-03-13T22:00'],
    ['Asia/Tokyo', '2024-03-16T12:00', '2024-03-16T12:00'],
    // In this night the clock went back an hour.
    ['Europe/Berlin', '2024-10-27T11:30', '2024-10-26T23:30'],
  ])('in %s a new one and a duplicate made at %s are dated %s', (zone, now, time) => {
    const { dispatch, diary, clock } = device([on14th]);
    inTimeZone(zone, () => {
      // A text without a zone is read as local time, so this has to happen inside `inTimeZone`.
      clock.time = new Date(now).getTime();
      void dispatch(records.clearDailyReflection());
      expect(shown(diary().current.reflection?.recordTime)).toBe(time);
      void dispatch(records.setRecordToDuplicate({ ...on14th, idOnServer: 5, note: 'Good' }));
      void dispatch(records.saveDailyReflection());
      const copy = diary().list[1] as DailyReflection;
      expect(shown(copy.recordTime)).toBe(time);
      // The copy must not inherit the original's identity: saved with server id 5, it would pass
      // for the same entry.
      expect(copy).toMatchObject({ id: 2, createDate: clock.time, idOnServer: 0, note: 'Good' });
      expect(copy.isDuplicate).toBeUndefined();
    });
  });

  // A time picked before noon becomes noon of the picked day, not the evening before as with a new
  // reflection. From 00:30 on 31 March that is 10.5 elapsed hours, because the clock skips one.
  test.each([
    ['Asia/Tokyo', '2024-03-20T08:15', '2024-03-20T12:00'],
    ['Asia/Tokyo', '2024-03-20T21:15', '2024-03-20T21:15'],
    ['Europe/Berlin', '2024-03-31T00:30', '2024-03-31T12:00'],
  ])('in %s one moved to %s stays there, also when it is opened again', (zone, chosen, time) => {
    const { dispatch, diary } = device([on14th]);
    inTimeZone(zone, () => {
      void dispatch(records.setRecordToEdit(on14th));
      dispatch(editing.setReflectionTime(new Date(chosen).getTime()));
      void dispatch(records.saveDailyReflection());
      const [moved] = diary().list as [DailyReflection];
      expect(utc(moved.recordTime + moved.timeOffset)).toBe(time);
      void dispatch(records.setRecordToEdit(moved));
      expect(shown(diary().current.reflection?.recordTime)).toBe(time);
    });
  });
});

test('"Nothing" and any other value of a list exclude each other', () => {
  const { dispatch, diary } = device();
  void dispatch(records.emptyPainRecord());
  // A function, so that each check reads the current state rather than a snapshot.
  const chosen = () => diary().current.record?.fields;
  dispatch(editing.checkField('ineffective_factor', 5, true));
  dispatch(editing.checkField('alleviating_factor', 3, true));
  // "Nothing" helped also contradicts an intervention without effect, so this empties
  // `ineffective_factor` as well as replacing the 3.
  dispatch(editing.checkNothing('alleviating_factor', 0, true));
  expect(chosen()).toMatchObject({ alleviating_factor: [0], ineffective_factor: [] });
  dispatch(editing.checkField('alleviating_factor', 3, true));
  expect(chosen()).toMatchObject({ alleviating_factor: [3] });
});
