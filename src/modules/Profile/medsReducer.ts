import { shallowEqual } from 'react-redux';
import type { AppAction } from '@/core/store/types';
import { asChanged, type Lay, layConditionEdits, layMedicationEdits } from '@/modules/Meds/edits';
import { isAddedCondition, isAddedMedication, isSameValue } from '@/modules/Meds/matching';
import {
  idOf,
  isUnsent,
  type Medication,
  type MedsState,
  type PainCondition,
  type SyncedItem,
} from '@/modules/Meds/model';
import { withStandardUnit } from '@/modules/Meds/units';
import type { ProfileContent } from './model';

type Lists = Pick<ProfileContent, 'condition' | 'medications' | 'unreadable'>;

/** Changes the medications and conditions of the profile. Without a change it returns the same object. */
export function reduceMeds(content: ProfileContent, action: AppAction): ProfileContent {
  const conditions = content.condition ?? [];
  const medications = content.medications ?? [];
  switch (action.type) {
    case 'ADD_OFFLINE_PAIN_CONDITION_TO_PROFILE':
      return { ...content, condition: [...conditions, action.payload] };
    case 'ADD_UNSYNC_PAIN_CONDITIONS_ARRAY_TO_PROFILE':
      return { ...content, condition: [...conditions, ...action.payload] };
    case 'EDIT_OFFLINE_PAIN_CONDITION_IN_PROFILE':
      return editCondition(content, action.payload);
    case 'TOGGLE_SHOW_OFFLINE_PAIN_CONDITION_IN_PROFILE': {
      const toggle = (stored: PainCondition) =>
        asChanged(stored, { ...stored, isShow: stored.isShow === 0 ? 1 : 0 });
      return {
        ...content,
        condition: conditions.map((each) => (each.fid === action.payload ? toggle(each) : each)),
      };
    }
    case 'DELETE_OFFLINE_PAIN_CONDITION_FROM_PROFILE': {
      const condition = conditions.filter(({ fid }) => fid !== action.payload);
      const isLeft = (fid: number) => fid !== action.payload;
      return followConditions({ ...content, condition }, (purpose) => purpose.filter(isLeft));
    }
    case 'REMOVE_DELETED_PAIN_CONDITION': {
      // The server has taken it out of all purposes. One that stands there again was ticked anew.
      const without = (version: Medication): Medication => ({
        ...version,
        purpose: version.purpose?.filter((fid) => fid !== action.payload),
      });
      const follow = (medication: Medication): Medication => {
        const { synced, sent_over } = medication;
        return synced?.purpose?.includes(action.payload)
          ? { ...medication, synced: without(synced), sent_over: sent_over && without(sent_over) }
          : medication;
      };
      return { ...content, medications: content.medications?.map(follow) };
    }
    case 'EDIT_PAIN_CONDITION_SUCCESS': {
      const { old_fid, fid } = action.payload;
      const settled = conditions.map((each) =>
        each.fid === old_fid ? settle(each, { fid }, layConditionEdits) : each,
      );
      return { ...content, condition: oneOfEach(settled) };
    }
    case 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID':
      return followConditions(content, substitute(action.payload.old_fid, action.payload.new_fid));

    case 'ADD_OFFLINE_MEDICATION_TO_PROFILE':
      return { ...content, medications: [...medications, action.payload] };
    case 'ADD_UNSYNC_MEDICATIONS_ARRAY_TO_PROFILE':
      return { ...content, medications: [...medications, ...action.payload] };
    case 'EDIT_OFFLINE_MEDICATION_IN_PROFILE': {
      const edited = action.payload;
      return {
        ...content,
        medications: medications.map((each) => (isSameValue(each.nid, edited.nid) ? edited : each)),
      };
    }
    case 'DELETE_OFFLINE_MEDICATION_FROM_PROFILE':
      return {
        ...content,
        medications: medications.filter(({ nid }) => !isSameValue(nid, action.payload)),
      };
    case 'EDIT_MEDICATION_SUCCESS': {
      const { old_nid, ...ids } = action.payload;
      const settled = medications.map((each) =>
        isSameValue(each.nid, old_nid) ? settle(each, ids, layMedicationEdits) : each,
      );
      return { ...content, medications: oneOfEach(settled) };
    }

    case 'REPLACE_MEDS': {
      const replace = <Item extends object>(items: readonly Item[]) =>
        items.map((item) => (action.payload.get(item) as Item | undefined) ?? item);
      return {
        ...content,
        condition: oneOfEach(replace(conditions)),
        medications: oneOfEach(replace(medications)),
      };
    }
    default:
      return content;
  }
}

/** The lists of a loaded profile, with what is unsent here, or unreadable there, in place of the server's copies. */
export function loadMeds(loaded: Lists, local: Lists): Lists {
  const { condition, medications, unreadable } = loaded;
  return {
    condition: keepLocal(condition, local.condition, unreadable?.condition),
    medications: keepLocal(medications?.map(withStandardUnit), local.medications, unreadable?.medications),
  };
}

/**
 * The lists of a loaded profile, without what was deleted here, and without the second copy of what is just being
 * added: this phone has it under an id of its own.
 */
export function withoutHidden(loaded: Lists, local: Lists, deleted: MedsState['deleted'] = {}): Lists {
  const stays = (fid: number) => !deleted.condition?.some((each) => each.fid === fid);
  function shown<Item extends SyncedItem<Item>>(
    copies: readonly Item[] | undefined,
    held: readonly Item[] = [],
    gone: readonly Item[] = [],
    isAddOf: (copy: Item, item: Item) => boolean,
  ) {
    const has = (items: readonly Item[], copy: Item) =>
      items.some((item) => isSameValue(idOf(item), idOf(copy)));
    return copies?.filter(
      (copy) =>
        !has(gone, copy) && (has(held, copy) || ![...held, ...gone].some((item) => isAddOf(copy, item))),
    );
  }
  return {
    condition: shown(loaded.condition, local.condition, deleted.condition, isAddedCondition),
    medications: shown(
      loaded.medications?.map(withStandardUnit),
      local.medications,
      deleted.medications,
      isAddedMedication,
    )?.map((medication) => ({ ...medication, purpose: medication.purpose?.filter(stays) })),
  };
}

function substitute(oldFid: number, newFid: number) {
  return (purpose: readonly number[]) => purpose.map((fid) => (isSameValue(fid, oldFid) ? newFid : fid));
}

/** With another `fid` the edited condition replaces the stored one, and its medications are taken for it instead. */
function editCondition(content: ProfileContent, edited: PainCondition): ProfileContent {
  const { fid, original_fid: oldFid } = edited;
  const condition = content.condition?.map((stored) =>
    stored.fid === oldFid ? { ...edited, original_fid: fidOnServer(stored) } : stored,
  );
  if (!oldFid || oldFid === fid) return { ...content, condition };
  const medications = content.medications?.map((stored) =>
    stored.purpose?.includes(oldFid)
      ? asChanged(stored, { ...stored, purpose: substitute(oldFid, fid)(stored.purpose) })
      : stored,
  );
  return { ...content, condition, medications };
}

/** The server hands a replacement the medications of its `original_fid`, which must be one that it holds. */
function fidOnServer({ fid, original_fid, flag_created }: PainCondition): number | null {
  if (original_fid && original_fid !== fid) return original_fid;
  return flag_created ? null : fid;
}

/** A condition has gone, or got its id from the server. That is no edit of its medications, so all versions follow. */
function followConditions(
  content: ProfileContent,
  follow: (purpose: readonly number[]) => readonly number[],
): ProfileContent {
  function followed(medication: Medication): Medication {
    const { purpose = [], synced, sent_over } = medication;
    const next = {
      purpose: follow(purpose),
      synced: synced && followed(synced),
      sent_over: sent_over && followed(sent_over),
    };
    const isSame =
      shallowEqual(purpose, next.purpose) && synced === next.synced && sent_over === next.sent_over;
    return isSame ? medication : { ...medication, ...next };
  }
  return { ...content, medications: content.medications?.map(followed) };
}

/** The server has stored what `synced` tells. What the user has changed since stays unsent. */
function settle<Item extends SyncedItem<Item>>(item: Item, ids: Partial<Item>, lay: Lay<Item>): Item {
  if (!item.synced) return item;
  const synced = { ...item.synced, ...ids };
  const edited = { ...item, ...ids };
  return lay(synced, edited, synced) === synced
    ? synced
    : { ...edited, flag_created: false, flag_updated: true, synced, sent_over: undefined };
}

function keepLocal<Item extends SyncedItem<Item>>(
  loaded: readonly Item[] | undefined,
  local: readonly Item[] = [],
  unreadable: readonly number[] = [],
): readonly Item[] | undefined {
  const kept = local.filter((item) => isUnsent(item) || unreadable.includes(Number(idOf(item))));
  if (kept.length === 0) return loaded;
  return oneOfEach([...(loaded ?? []), ...kept]);
}

/** Of items with one id, an unsent one stays: a loaded profile may have brought what is just being sent. */
function oneOfEach<Item extends SyncedItem<Item>>(items: readonly Item[]): Item[] {
  const byId = new Map<string, Item>();
  for (const item of items) {
    const id = String(idOf(item));
    if (!byId.has(id) || isUnsent(item)) byId.set(id, item);
  }
  return [...byId.values()];
}
