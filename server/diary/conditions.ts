/*
 * Adds, edits and deletes the conditions in an owner's profile and keeps the purposes of the
 * medications, which refer to conditions by fid, in step. Every change runs inside profiles.update
 * on the whole profile. Replacing a condition takes two calls: a deletion, then a store whose
 * original_fid names the deleted one.
 */
import { omit } from '@/core/omit';
import type { ApiPainConditionObject as Condition } from '@/core/server/operations/conditions';
import type { Owner } from '../frame/Documents';
import { Refusal } from '../frame/Refusal';
import { deviceFields, type Profile, profiles } from './model';

const notStored = new Set(deviceFields);

/** A condition from the catalog keeps the catalog's id. */
export function addCondition(owner: Owner, sent: Condition): number {
  return profiles.update(owner, (profile) => {
    // The same text under another fid counts as the same condition, which keeps its fid.
    const held = find(profile, sent.fid) ?? profile.conditions.find(({ value }) => value === sent.value);
    const fid = held?.fid ?? (sent.fid > 0 ? sent.fid : owner.db.newId());
    // What was taken for it before it was deleted isn't taken for it now.
    if (!held) replacePurpose(profile, fid, []);
    // Must follow the clearing of purposes above, since store may put this fid into them.
    store(owner, profile, { ...held, ...sent, fid });
    return fid;
  });
}

export function editCondition(owner: Owner, sent: Condition): void {
  profiles.update(owner, (profile) => {
    if (!find(profile, sent.fid)) throw new Refusal('unknownCondition');
    store(owner, profile, sent);
  });
}

/** Medications keep it among their purposes, unseen: to replace a condition, the app first deletes it. */
export function deleteCondition(owner: Owner, fid: number): void {
  profiles.update(owner, (profile) => {
    if (!find(profile, fid)) throw new Refusal('unknownCondition');
    profile.conditions = profile.conditions.filter((condition) => condition.fid !== fid);
  });
}

function store({ db }: Owner, profile: Profile, sent: Condition): void {
  const stored = { ...omit(sent, notStored), isShow: sent.isShow ?? 1, updated: db.stamp() };
  const at = profile.conditions.findIndex(({ fid }) => fid === sent.fid);
  profile.conditions[at < 0 ? profile.conditions.length : at] = stored;
  const replaced = sent.original_fid ?? 0;
  // With 78 deleted and 205 sent as its replacement, the purposes [78, 205] become [205, 205] and
  // then, through the Set, [205]. While 78 is still in the profile, nothing moves.
  if (replaced > 0 && !find(profile, replaced)) replacePurpose(profile, replaced, [sent.fid]);
}

function replacePurpose(profile: Profile, fid: number, others: readonly number[]): void {
  profile.medications = profile.medications.map((medication) => ({
    ...medication,
    purpose: [...new Set(medication.purpose?.flatMap((purpose) => (purpose === fid ? others : [purpose])))],
  }));
}

function find(profile: Profile, fid: number): Condition | undefined {
  return profile.conditions.find((condition) => condition.fid === fid);
}
