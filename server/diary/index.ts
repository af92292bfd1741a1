/*
 * Wires the calls of the sync to the functions that keep the diary, and exports them with the SQL
 * of the entries table as one area. A fetch of changes goes through `changesSince`, which compares
 * the client's last time with the stamps of the documents and entries. Writes are handed on with
 * `call` as the owner of the data. Entry writes, batched or single, end in `writeEntries`, which
 * takes an array and answers one id for each record.
 */
import type { ApiRecordObject } from '@/core/server/operations/records';
import { userRecord, users } from '../accounts/user';
import type { Area, Call } from '../frame/area';
import { Refusal } from '../frame/Refusal';
import { addCondition, deleteCondition, editCondition } from './conditions';
import { entriesSince, entryTables, writeEntries } from './entries';
import { addMedication, deleteMedication, editMedication } from './medications';
import { lists, profiles } from './model';
import { profileRecord, saveProfile } from './profile';
import { addItems, arrangeItems, deleteItems, listsRecord, renameItems } from './valueLists';

/** Lists, profile and user come whole, and only when changed: the app merges whatever it is sent. */
function changesSince(call: Call, since: number): ApiRecordObject[] {
  // Refuses before anything is read, so a client gets either a complete set of changes or none.
  if (call.db.isLost(since)) throw new Refusal('unknownRecord');
  // Elements are evaluated from top to bottom, so the time for the client is taken before the data
  // is read. The comparison is strict: with `since` 50, what is stamped 50 stays out and 51 comes.
  return [
    { record_type: 'server_time', created: call.db.stamp() },
    ...(users.head(call).updated > since ? [userRecord(call)] : []),
    ...(profiles.head(call).updated > since ? [profileRecord(call)] : []),
    ...(lists.head(call).updated > since ? [listsRecord(call)] : []),
    ...entriesSince(call, since),
  ];
}

/** What the sync keeps in step: entries, value lists, medications, conditions and the profile. */
export const diary: Area = {
  tables: entryTables,
  handlers: {
    syncGetAllRecordsPost: (call, { last_updated }) => changesSince(call, last_updated),
    // Any type other than 'user_record' is answered with the profile.
    syncGetRecordPost: (call, { type }) => (type === 'user_record' ? userRecord(call) : profileRecord(call)),

    syncCreateRecordsPost: (call, { params }) => writeEntries(call, 'create', params),
    syncUpdateRecordsPost: (call, { params }) => writeEntries(call, 'update', params),
    syncDeleteRecordsPost: (call, { params }) => writeEntries(call, 'delete', params),
    // One record goes in as an array of one, so its id is the first of the answer.
    syncCreateRecordPost: (call, { params }) => ({ id: Number(writeEntries(call, 'create', [params])[0]) }),
    syncDeleteRecordPost: (call, record) => writeEntries(call, 'delete', [record]),
    // Whatever is neither an entry nor the profile is taken for value lists. No branch returns a
    // value, so the ids from `writeEntries` are dropped here.
    syncUpdateRecordPost(call, record) {
      if (record.record_type === 'pain_record') writeEntries(call, 'update', [record]);
      else if (record.record_type === 'user_profile_record') saveProfile(call, record);
      else arrangeItems(call, record.content);
    },

    syncAddNewSectionFieldsPost: (call, { section_fields }) => addItems(call, section_fields),
    syncEditSectionFieldsPost: (call, { section_fields }) => renameItems(call, section_fields),
    syncDeleteSectionFieldsPost: (call, { section_fields }) => deleteItems(call, section_fields),

    syncAddMedicationPost: addMedication,
    syncEditMedicationPost: editMedication,
    syncDeleteMedicationPost: (call, { nid }) => deleteMedication(call, nid),

    syncAddConditionPost: (call, { condition }) => ({ fid: addCondition(call, condition) }),
    syncEditConditionPost(call, { condition }) {
      editCondition(call, condition);
      return {};
    },
    syncDeleteConditionPost: (call, { fid }) => deleteCondition(call, fid),
  },
};
