/*
 * Checks the profile facts exchanged with the server and defines the three calls that change the
 * profile picture. `sentContent` checks the plain fields but lets list items through unread; the
 * transform in `profileContent` then reads the conditions and medications one by one. So a bad
 * item costs only itself, and its id is reported beside the readable ones.
 */
import * as v from 'valibot';
import { condition } from './conditions';
import { medication } from './medications';
import {
  type Checked,
  empty,
  ignored,
  maybe,
  numberOrText,
  numeric,
  open,
  operation,
  readItems,
} from './operation';

/**
 * Both lists hold `v.unknown()` items, so a malformed one can't fail the whole profile here.
 * `android_rn_rated` falls back to undefined for anything but 1 or '1', for the same effect.
 */
const sentContent = open({
  name: maybe(v.string()),
  gender: v.nullish(v.string()),
  birth_date: v.nullish(v.string()),
  country: maybe(v.string()),
  height: v.nullish(numeric),
  height_units: maybe(v.string()),
  weight: v.nullish(numeric),
  weight_units: maybe(v.string()),
  avatar: maybe(
    open({ url: maybe(v.string()), provider: maybe(v.string()), updated_at: maybe(numberOrText) }),
  ),
  /** The account's ids at the linked providers: `facebook_id`, `google_id`. */
  providers: maybe(v.record(v.string(), maybe(v.string()))),
  condition: maybe(v.array(v.unknown())),
  medications: maybe(v.array(v.unknown())),
  eula_version: maybe(numeric),
  privacy_notice_version: maybe(numeric),
  /** The server's stamp of the last change to the facts. */
  updated: maybe(numeric),
  android_rn_rated: v.fallback(v.optional(v.picklist([1, '1'])), undefined),
});
interface ReadLists {
  condition?: v.InferOutput<typeof condition>[];
  medications?: v.InferOutput<typeof medication>[];
  /** The ids of those that can't be read. The device may know them from before. */
  unreadable?: Record<'condition' | 'medications', number[]>;
}

/**
 * The raw lists of unknown items are taken out of the type before the typed ones go in; a plain
 * intersection would keep both.
 */
type Content = Omit<v.InferOutput<typeof sentContent>, keyof ReadLists> & ReadLists;

export const profileContent = v.pipe(
  sentContent,
  v.transform((content): Content => {
    const conditions = readItems(content.condition ?? [], 'condition', condition, 'fid');
    const medications = readItems(content.medications ?? [], 'medication', medication, 'nid');
    // Attached only when at least one id is in it: `{ condition: [12], medications: [] }` flattens
    // to one id and is kept whole, while two empty lists add no `unreadable` member. A list that
    // wasn't sent stays absent below, but a sent empty one stays `[]`, since an empty array is
    // truthy.
    const unreadable = { condition: conditions.unreadable, medications: medications.unreadable };
    return {
      ...content,
      condition: content.condition && conditions.readable,
      medications: content.medications && medications.readable,
      ...(Object.values(unreadable).flat().length > 0 && { unreadable }),
    };
  }),
);
export type ApiProfileContent = Checked<typeof profileContent>;

/**
 * Here `url` must be a string, unlike in the profile's `avatar`.
 */
const picture = open({ url: v.string(), provider: maybe(v.string()), updated_at: maybe(numberOrText) });

export const imageOperations = {
  /** `image` is the picture as base64. */
  syncUploadAvatarPost: operation('/sync/uploadAvatar', v.object({ image: v.string() }), picture),
  syncRemoveAvatarPost: operation('/sync/removeAvatar', empty, ignored, { sendsLanguage: false }),
  syncUpdateAvatarFromProviderPost: operation(
    '/sync/updateAvatarFromProvider',
    v.object({ provider: v.string(), access_token: maybe(v.string()), client_type: maybe(v.string()) }),
    picture,
  ),
};
