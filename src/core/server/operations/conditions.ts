import * as v from 'valibot';
import { type Checked, ignored, maybe, numeric, open, operation } from './operation';

export const condition = open({
  /** The catalog's id, or a negative one until the server has given one. */
  fid: numeric,
  /** The fid of the condition that this one replaces. */
  original_fid: v.nullish(numeric),
  value: v.string(),
  translated_value: maybe(v.string()),
  isShow: maybe(numeric),
  first_symptom: v.nullish(v.string()),
  diagnosed: v.nullish(v.string()),
  preferred_language: maybe(v.string()),
  /** The server's stamp of its last change. */
  updated: maybe(numeric),
});
export type ApiPainConditionObject = Checked<typeof condition>;

const oneCondition = v.object({ condition });

export const conditionOperations = {
  syncAddConditionPost: operation('/sync/addCondition', oneCondition, open({ fid: numeric })),
  /** The answer has a `fid` only when the condition got a new one. */
  syncEditConditionPost: operation(
    '/sync/editCondition',
    oneCondition,
    v.nullish(open({ fid: maybe(numeric) }), {}),
  ),
  syncDeleteConditionPost: operation('/sync/deleteCondition', v.object({ fid: numeric }), ignored),
};
