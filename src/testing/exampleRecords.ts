import type { DailyReflection, PainRecord, RecordsState } from '@/modules/Records/model';

const HOUR = 3_600_000;

/** 14 March 2024, 15:30 in Berlin. */
const exampleTime = Date.UTC(2024, 2, 14, 14, 30);

const entry = {
  id: 0,
  idOnServer: 0,
  createDate: exampleTime,
  updateDate: exampleTime,
  localUpdated: exampleTime,
  recordTime: exampleTime,
  timeOffset: HOUR,
  note: '',
  deviceId: 'example_device',
};

type RecordAnswer = Exclude<keyof PainRecord, keyof DailyReflection | 'allDayChecked' | 'time_draft'>;
type ReflectionAnswer = Exclude<keyof DailyReflection, keyof PainRecord>;

/**
 * An answer to each question that only one kind of entry asks. The type check wants one for every new question,
 * and the tests that go through them tell where it was forgotten.
 */
export const recordAnswers: Required<Pick<PainRecord, RecordAnswer>> = {
  severity: 7,
  lengthOfPainValue: 900,
  lengthOfPainUnit: 'Hours',
  lengthOfPainType: 'Constant',
  durationType: 'end_date',
  medications: { 500: { typeOfMedication: 'ineffective', dosage: '2', otherDosage: false } },
  no_medications: true,
};
export const reflectionAnswers: Required<Pick<DailyReflection, ReflectionAnswer>> = { score: 8 };

/** A valid stored record; a test names only the members it cares about. */
export function painRecord(members: Partial<PainRecord> = {}): PainRecord {
  return {
    ...entry,
    type: 'PainRecord',
    severity: 4,
    lengthOfPainValue: 0,
    lengthOfPainUnit: null,
    lengthOfPainType: null,
    allDayChecked: false,
    fields: {
      location: [],
      character: [],
      alleviating_factor: [],
      aggravating_factor: [],
      ineffective_factor: [],
      symptom: [],
      environment: [],
    },
    medications: {},
    ...members,
  };
}

/** A valid stored reflection; a test names only the members it cares about. */
export function dailyReflection(members: Partial<DailyReflection> = {}): DailyReflection {
  return { ...entry, type: 'DailyReflection', score: 6, fields: { meaningful_activities: [] }, ...members };
}

export function diary(members: Partial<RecordsState> = {}): RecordsState {
  return { current: {}, begun: {}, list: [], deleted: [], overlays: {}, ...members };
}
