/*
 * Supplies sample data in the server's format and an account to try it on. `exampleAccount` signs
 * up on a given or new server and wraps the account's `call` in short readers and an uploader,
 * while `codeOf` turns a call's outcome into a value to compare.
 */
import { RequestFailure } from '@/core/server/failures';
import type { ApiMedicationObject } from '@/core/server/operations/medications';
import type { ApiEntryRecord, ApiRecordObject, RecordContent } from '@/core/server/operations/records';
import { TestServer } from './TestServer';

type RecordOf<Type> = Extract<ApiRecordObject, { record_type: Type }>;

export const ibuprofen: ApiMedicationObject = {
  nid: -1,
  fid: -1,
  common_name: 'Ibuprofen',
  brand_name: 'Generic',
  strength: '200',
  strength_units: 'mg',
  dosage_units: 'tablets',
};

export function serverEntry(
  content: Partial<RecordContent> = {},
  head: Partial<ApiEntryRecord> = {},
): ApiEntryRecord {
  // `head` overrides these defaults, but its `content` is always replaced. `serverEntry({
  // severity: 7 }, { created: 5 })` keeps `record_id` 0 and `updated_local` 10, with `created` 5.
  const usual = { record_type: 'pain_record', record_id: 0, created: 1, updated_local: 10 } as const;
  return { ...usual, ...head, content: { pain_record_type: 'PainRecord', ...content } };
}

/** The result code of a call, or "ok". */
export function codeOf(call: Promise<unknown>): Promise<unknown> {
  // Never rejects. A `RequestFailure` without a response gives undefined, and any other failure is
  // returned itself, so it can't pass for a code.
  return call.then(
    () => 'ok',
    (failure) =>
      failure instanceof RequestFailure
        ? (failure.response?.body as { result_code?: number })?.result_code
        : failure,
  );
}

/** An account on a server, with short ways to read what it holds. */
export async function exampleAccount(server = new TestServer()) {
  const account = await server.createAccount();

  async function fetchAll<Type extends ApiRecordObject['record_type']>(type: Type, last_updated = 0) {
    // The call returns records of all types, so each reader below fetches everything since
    // `last_updated` and filters here.
    const records = await account.call('syncGetAllRecordsPost', { last_updated });
    return records.filter((record): record is RecordOf<Type> => record.record_type === type);
  }

  return {
    ...account,
    server,
    // Without such a record the time is 0; `profile` and `lists` fall back to an empty object
    // likewise.
    time: async () => (await fetchAll('server_time'))[0]?.created ?? 0,
    entries: (since?: number) => fetchAll('pain_record', since),
    profile: async () => (await fetchAll('user_profile_record'))[0]?.content ?? {},
    lists: async () => (await fetchAll('user_preferences_record'))[0]?.content ?? {},
    upload: (...params: ApiEntryRecord[]) => account.call('syncCreateRecordsPost', { params }),
  };
}

export type ExampleAccount = Awaited<ReturnType<typeof exampleAccount>>;
