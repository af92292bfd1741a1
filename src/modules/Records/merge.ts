import { type DiaryRecord, nextId, type RecordsAction, type RecordsState, type ServerRecord } from './model';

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
  const deleted = state.deleted.flatMap((entry) => {
    const record = gone.take(entry);
    if (record && !isNewer(entry, record)) return { ...record, id: entry.id };
    // The server still has an entry whose deletion waits to be sent: it doesn't come back.
    const overruled = record ?? (entry.flag_deleted ? live.take(entry) : undefined);
    if (overruled) return { ...entry, ...toSendAgain(overruled), flag_deleted: true };
    // The deletion was sent and lost to a later edit: the entry returns to the list.
    return live.has(entry) ? [] : entry;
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
    has: ({ createDate }: Identity) => byCreateDate.has(createDate),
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
  const sent = new Map(flagsToClear.map((entry) => [entry.id, entry]));
  const answers = new Map(changed.map((entry) => [entry.id, entry]));
  const moved = new Map<number, Identity>();

  const settle = (entry: DiaryRecord): DiaryRecord => {
    const asSent = sent.get(entry.id);
    const isSent = asSent?.createDate === entry.createDate;
    const settled = isSent ? withoutSentFlags(entry, asSent) : entry;
    const answer = answers.get(entry.id);
    if (!answer?.idOnServer) return settled;
    if (answer.createDate !== entry.createDate) {
      // A new reflection became the one that the server has for its day.
      if (!isSent || entry.idOnServer) return settled;
      moved.set(entry.createDate, answer);
    }
    return { ...settled, ...identityOf(answer) };
  };
  const diary = { ...state, list: state.list.map(settle), deleted: state.deleted.map(settle) };
  return moved.size === 0
    ? diary
    : { ...joinTwins(diary, moved), current: followMoved(state.current, moved) };
}

function withoutSentFlags(entry: DiaryRecord, sent: DiaryRecord): DiaryRecord {
  const { flag_created, flag_updated, flag_deleted } = entry;
  if (!flag_created && !flag_updated && !flag_deleted) return entry;
  const isUnchanged =
    entry.localUpdated === sent.localUpdated &&
    // A deleted value leaves an entry without a new time stamp.
    entry.fields === sent.fields &&
    Boolean(entry.deleted) === Boolean(sent.deleted);
  return {
    ...entry,
    flag_created: flag_created && !sent.flag_created,
    flag_updated: flag_updated && !(sent.flag_updated && isUnchanged),
    flag_deleted: flag_deleted && !(sent.flag_deleted && isUnchanged),
  };
}

/** Of two entries that now have one identity, the live one stays, and of two live ones the one saved last. */
function joinTwins(state: RecordsState, moved: ReadonlyMap<number, Identity>): RecordsState {
  const taken = new Set([...moved.values()].map(({ createDate }) => createDate));
  const kept = new Map<number, DiaryRecord>();
  for (const entry of [...state.list, ...state.deleted]) {
    if (!taken.has(entry.createDate)) continue;
    const twin = kept.get(entry.createDate);
    if (!twin || (!entry.deleted && entry.localUpdated > twin.localUpdated))
      kept.set(entry.createDate, entry);
  }
  const stays = (entry: DiaryRecord) => (kept.get(entry.createDate) ?? entry) === entry;
  return { ...state, list: state.list.filter(stays), deleted: state.deleted.filter(stays) };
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
