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
  readableItems,
} from './operation';

export const profileContent = open({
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
  condition: maybe(readableItems('condition', condition, 'fid')),
  medications: maybe(readableItems('medication', medication, 'nid')),
  eula_version: maybe(numeric),
  privacy_notice_version: maybe(numeric),
  android_rn_rated: v.fallback(v.optional(v.picklist([1, '1'])), undefined),
});
export type ApiProfileContent = Checked<typeof profileContent>;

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
