import { omit } from '@/core/omit';
import type { ApiMedicationObject as Medication } from '@/core/server/operations/medications';
import type { SectionField } from '@/core/server/operations/sectionFields';
import { factorName } from '@/modules/Fields/factorName';
import { isDuplicateMedication } from '@/modules/Meds/matching';
import { medicationTranslations } from '../catalog';
import type { Owner } from '../frame/Documents';
import { Refusal } from '../frame/Refusal';
import { deviceFields, factorLists, type List, lists, type Name, type Profile, profiles } from './model';
import { followNames, isSameName, type NameChange } from './names';

/** Translations come from the catalog. */
const notStored = new Set([...deviceFields, 'common_name_translation', 'common_name_translations'] as const);

type Ids = Pick<Medication, 'nid' | 'fid'>;

/**
 * An add that is repeated because its answer was lost finds its first attempt. Another device may have added the same
 * one, with members that this one doesn't know.
 */
export function addMedication(owner: Owner, sent: Medication): Ids {
  return profiles.update(owner, (profile) => {
    const same = profile.medications.find((other) => isDuplicateMedication(other, sent));
    return store(owner, profile, { ...same, ...sent, nid: same?.nid ?? owner.db.newId() });
  });
}

/** One that another device has deleted meanwhile comes back. */
export function editMedication(owner: Owner, sent: Medication): Ids {
  if (!owner.db.isKnownId(sent.nid)) throw new Refusal('unknownMedication');
  return profiles.update(owner, (profile) => store(owner, profile, sent));
}

export function deleteMedication(owner: Owner, nid: number): void {
  profiles.update(owner, (profile) => {
    const gone = profile.medications.find((medication) => medication.nid === nid);
    if (!gone) throw new Refusal('unknownMedication');
    profile.medications = profile.medications.filter((medication) => medication !== gone);
    updateItems(owner, profile, { from: nameOf(gone) });
  });
}

/** What the list item of a medication tells beyond its name: one sub-entry for each variant, oldest first. */
export function medicationDetails(
  fid: number,
  medications: readonly Medication[],
): Pick<SectionField, 'medications' | 'value_translations'> {
  const variants = medications.filter((medication) => medication.fid === fid).sort((a, b) => a.nid - b.nid);
  const [first] = variants;
  return {
    medications: variants.map((variant) => ({
      medication: variant.common_name,
      brand: variant.brand_name,
      strength: `${variant.strength ?? ''}${variant.strength_units || 'mg'}`,
      units: variant.dosage_units,
      dosages: (variant.dosage ?? []).map(({ value }) => value),
      nid: variant.nid,
      icon_code: null,
      icon_colour: null,
    })),
    value_translations:
      first &&
      medicationTranslations(first.common_name)?.map(({ language, value }) => ({
        language,
        value: itemName(first, value),
      })),
  };
}

function store(owner: Owner, profile: Profile, sent: Medication): Ids {
  const before = profile.medications.find(({ nid }) => nid === sent.nid);
  const fid = chooseItem(owner, profile, sent, before);
  const stored = { ...omit(sent, notStored), fid, updated: owner.db.stamp() };
  // Edited into a copy of another one, it takes that one's place too.
  const kept = profile.medications.filter((other) => other === before || !isDuplicateMedication(other, sent));
  profile.medications = before ? kept.map((other) => (other === before ? stored : other)) : [...kept, stored];
  const isRenamed = !before || !isSameName(nameOf(before), nameOf(stored));
  updateItems(owner, profile, isRenamed ? { from: before && nameOf(before), to: nameOf(stored) } : undefined);
  return { nid: sent.nid, fid };
}

/** The item that has the name; else its own, unless other variants need that; else a new one. */
function chooseItem({ db }: Owner, { medications }: Profile, sent: Medication, before?: Medication): number {
  const namesake = medications.find((other) => itemName(other) === itemName(sent));
  if (namesake) return namesake.fid;
  const isAlone = before && medications.every((other) => other === before || other.fid !== before.fid);
  return isAlone ? before.fid : db.newId();
}

function updateItems(owner: Owner, { medications }: Profile, change?: NameChange): void {
  // Without a strength, two medications that differ only in its unit have one name.
  const isStillBorne = medications.some((other) => change?.from && isSameName(nameOf(other), change.from));
  const changes = change ? [isStillBorne ? { to: change.to } : change] : [];
  lists.update(owner, (all) => {
    for (const name of factorLists) {
      deriveItems(all[name], medications, owner.db.stamp());
      followNames(owner, all, name, changes);
    }
  });
}

/** Items keep their place and visibility. One of the user's own gives way to a medication of its name. */
function deriveItems(list: List, medications: readonly Medication[], updated: number): void {
  const names = new Map(medications.map((medication) => [medication.fid, itemName(medication)]));
  const taken = new Set(names.values());
  list.items = list.items.filter((item) =>
    item.value_type === 'medication' ? names.has(item.fid) : !taken.has(item.value),
  );
  for (const [fid, value] of names) {
    const item = list.items.find((candidate) => candidate.fid === fid);
    if (item) item.value = value;
    else list.items.push({ fid, value_type: 'medication', value, isShow: 1, position: 0, updated });
  }
}

function itemName(medication: Medication, name = medication.common_name): string {
  const { brand_name, strength, strength_units } = medication;
  return factorName(name, brand_name, strength && `${strength}${strength_units}`);
}

function nameOf(medication: Medication): Name {
  return { value: itemName(medication), dosage_units: medication.dosage_units };
}
