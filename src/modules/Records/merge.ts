import { nextId, type DiaryRecord, type RecordsAction, type RecordsState, type ServerRecord } from './model';

type Sent = Extract<RecordsAction, { type: 'SYNC_RECORDS_CLEAR_FLAGS' }>['payload'];
type Identity = Pick<ServerRecord, 'createDate' | 'idOnServer'>;

/** Brings the server's entries into the diary. What is newer here stays and goes up with the next sync. */
export function mergeServerRecords(state: RecordsState, records: readonly ServerRecord[]): RecordsState {
  const live = incoming(records.filter((record) => !record.deleted));
  const gone = incoming(records.filter((record) => record.deleted));
  const goneIds = new Set(gone.all.map(({ idOnServer }) => idOnServer).filter(Boolean));
  const moved = new Map<number, Identity>();

  const list = state.list
    .filter((entry) => !goneIds.has(entry.idOnServer))
    .map((entry) => {
      const record = live.take(entry);
      if (!record) return entry;
      if (isNewer(entry, record)) return { ...entry, ...toSendAgain(record) };
      if (record.createDate !== entry.createDate) moved.set(entry.createDate, record);
      return { ...record, id: entry.id };
    });
  const deleted = state.deleted.map((entry) => {
    const record = gone.take(entry);
    if (record && !isNewer(entry, record)) return { ...record, id: entry.id };
    // The server still has an entry whose deletion waits to be sent: it doesn't come back.
    const overruled = record ?? (entry.flag_deleted ? live.take(entry) : undefined);
    return overruled ? { ...entry, ...toSendAgain(overruled), flag_deleted: true } : entry;
  });

  const firstId = nextId(state);
  const added = live.rest().map((record, index) => ({ ...record, id: firstId + index }));
  const addedDeleted = gone
    .rest()
    .map((record, index) => ({ ...record, id: firstId + added.length + index }));
  return {
    ...state,
    current: followMoved(state.current, moved),
    list: [...list, ...added],
    deleted: [...deleted, ...addedDeleted],
  };
}

/** The server's entries, each to be taken by the one local entry that is the same. */
function incoming(records: readonly ServerRecord[]) {
  const byCreateDate = new Map(records.map((record) => [record.createDate, record]));
  const all = [...byCreateDate.values()];
  const byServerId = new Map(all.map((record) => [record.idOnServer, record]));
  const taken = new Set<ServerRecord>();
  return {
    all,
    take({ createDate, idOnServer }: Identity): ServerRecord | undefined {
      const record = (idOnServer && byServerId.get(idOnServer)) || byCreateDate.get(createDate);
      if (!record || taken.has(record)) return undefined;
      taken.add(record);
      return record;
    },
    rest: () => all.filter((record) => !taken.has(record)),
  };
}

function isNewer(entry: DiaryRecord, record: ServerRecord): boolean {
  return record.localUpdated > 0 && entry.localUpdated > record.localUpdated;
}

function toSendAgain({ localUpdated, idOnServer }: ServerRecord) {
  return { localUpdated, idOnServer, flag_updated: true };
}

/**
 * Takes over what the server answered to an upload. What the user changed or deleted while the upload ran
 * stays flagged.
 */
export function clearSentFlags(state: RecordsState, { changed = [], flagsToClear }: Sent): RecordsState {
  const sent = new Map(flagsToClear.map((entry) => [entry.createDate, entry]));
  const inUse = new Set([...state.list, ...state.deleted].map(({ createDate }) => createDate));
  const answers = answersByCreateDate(changed, sent);
  const moved = new Map<number, Identity>();
  for (const [createDate, answer] of answers) {
    if (createDate === answer.createDate) continue;
    // The identity of another entry of this diary stays with that entry.
    if (inUse.has(answer.createDate)) answers.delete(createDate);
    else moved.set(createDate, answer);
  }

  const settle = (entry: DiaryRecord): DiaryRecord => {
    const answer = answers.get(entry.createDate);
    const known = answer
      ? { ...entry, createDate: answer.createDate, idOnServer: answer.idOnServer || entry.idOnServer }
      : entry;
    const asSent = sent.get(known.createDate);
    return asSent ? withoutSentFlags(known, asSent) : known;
  };
  return {
    ...state,
    current: followMoved(state.current, moved),
    list: state.list.map(settle),
    deleted: state.deleted.map(settle),
  };
}

function withoutSentFlags(entry: DiaryRecord, sent: DiaryRecord): DiaryRecord {
  const { flag_created, flag_updated, flag_deleted } = entry;
  if (!flag_created && !flag_updated && !flag_deleted) return entry;
  const isUnchanged =
    entry.localUpdated === sent.localUpdated && Boolean(entry.deleted) === Boolean(sent.deleted);
  return {
    ...entry,
    flag_created: flag_created && !sent.flag_created,
    flag_updated: flag_updated && !(sent.flag_updated && isUnchanged),
    flag_deleted: flag_deleted && !(sent.flag_deleted && isUnchanged),
  };
}

/**
 * By the creation time under which the diary knows them. A reflection may have got that of another device's
 * reflection of the same day; then its number tells which one it was.
 */
function answersByCreateDate(
  changed: readonly DiaryRecord[],
  sent: ReadonlyMap<number, DiaryRecord>,
): Map<number, DiaryRecord> {
  const sentById = new Map([...sent.values()].map((entry) => [entry.id, entry]));
  return new Map(
    changed.map((answer) => {
      const isKnown = sent.get(answer.createDate)?.id === answer.id;
      const asSent = isKnown ? answer : (sentById.get(answer.id) ?? answer);
      return [asSent.createDate, answer];
    }),
  );
}

/** An open editor finds its entry again when a sync gave it another identity. */
function followMoved(
  current: RecordsState['current'],
  moved: ReadonlyMap<number, Identity>,
): RecordsState['current'] {
  const { record, reflection } = current;
  const movedRecord = record?.createDate !== undefined && moved.get(record.createDate);
  const movedReflection = reflection?.createDate !== undefined && moved.get(reflection.createDate);
  if (!movedRecord && !movedReflection) return current;
  return {
    record: movedRecord ? { ...record, ...identityOf(movedRecord) } : record,
    reflection: movedReflection ? { ...reflection, ...identityOf(movedReflection) } : reflection,
  };
}

function identityOf({ createDate, idOnServer }: Identity): Identity {
  return { createDate, idOnServer };
}
