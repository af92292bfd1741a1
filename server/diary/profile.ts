/*
 * Creates, reads and saves the profile document, which holds facts, conditions and medications
 * apart. Reading joins them into one record and adds what depends on the catalog, the caller's
 * language or the conditions still held. Saving touches only the facts.
 */
import { omit } from '@/core/omit';
import type { ApiProfileRecord } from '@/core/server/operations/records';
import { conditionNames, medicationTranslations } from '../catalog';
import type { Call } from '../frame/area';
import type { Owner } from '../frame/Documents';
import { type Profile, profiles } from './model';

/** These have calls of their own. */
const notSaved = new Set(['condition', 'medications', 'avatar', 'providers'] as const);

export function createProfile(owner: Owner, facts: Profile['facts']): void {
  profiles.create(owner, { facts, conditions: [], medications: [] });
}

export function profileRecord(call: Call): ApiProfileRecord {
  const { facts, conditions, medications } = profiles.read(call);
  // Stored purposes may name deleted conditions, so they are filtered on reading: [78, 79] with
  // only 79 held gives [79].
  const held = new Set(conditions.map(({ fid }) => fid));
  return {
    record_type: 'user_profile_record',
    ...profiles.head(call),
    content: {
      ...facts,
      condition: conditions.map((condition) => {
        // A condition with a `preferred_language`, or one that the catalog lacks, goes out as
        // stored.
        const names = condition.preferred_language ? undefined : conditionNames(condition.fid);
        return names ? { ...condition, translated_value: names[call.language] } : condition;
      }),
      medications: medications.map((medication) => ({
        ...medication,
        strength: medication.strength ?? null,
        purpose: (medication.purpose ?? []).filter((fid) => held.has(fid)),
        common_name_translations: medicationTranslations(medication.common_name),
      })),
    },
  };
}

/** A device that never loaded the profile can't have meant to clear what it doesn't send. */
export function saveProfile(owner: Owner, { record_id, content = {} }: ApiProfileRecord): void {
  profiles.update(owner, (profile) => {
    const { facts } = profile;
    // Later members win, so the merged ones must follow the sent content. Versions never fall: 3
    // stored and 2 sent stays 3. A rating once stored isn't replaced.
    profile.facts = {
      ...(record_id ? { avatar: facts.avatar, providers: facts.providers } : facts),
      ...omit(content, notSaved),
      updated: owner.db.stamp(),
      eula_version: Math.max(facts.eula_version ?? 0, content.eula_version ?? 0),
      privacy_notice_version: Math.max(
        facts.privacy_notice_version ?? 0,
        content.privacy_notice_version ?? 0,
      ),
      android_rn_rated: facts.android_rn_rated ?? content.android_rn_rated,
    };
  });
}

/** For the areas that own a field of the profile. */
export function setFacts(owner: Owner, facts: Profile['facts']): void {
  // Facts that aren't passed keep their values.
  profiles.update(owner, (profile) => Object.assign(profile.facts, facts));
}
