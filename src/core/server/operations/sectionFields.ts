import * as v from 'valibot';
import { type Checked, ignored, maybe, numberOrText, numeric, open, operation } from './operation';

export const translation = open({ language: v.string(), value: v.string() });

/** An item of a value list. */
const sectionField = open({
  value: v.string(),
  /** "default", "custom" or "medication". */
  value_type: maybe(v.string()),
  /** The list; the server keeps no "ineffective_factor". */
  type: maybe(v.string()),
  isShow: maybe(numeric),
  position: maybe(numeric),
  fid: maybe(numeric),
  /** Only from the server, on a medication's item: one sub-entry for each dosage unit. */
  medications: maybe(
    v.array(
      open({
        nid: numberOrText,
        units: v.string(),
        dosages: v.optional(v.array(v.nullable(numberOrText)), []),
      }),
    ),
  ),
  value_translations: maybe(v.array(translation)),
  /** The server's stamp of its last change. */
  updated: maybe(numeric),
});
export type SectionField = Checked<typeof sectionField>;

const list = v.optional(v.array(sectionField));

/** The value lists. What else a newer server may tell beside them is left out. */
export const preferencesContent = v.object({
  location: list,
  character: list,
  alleviating_factor: list,
  aggravating_factor: list,
  ineffective_factor: list,
  symptom: list,
  environment: list,
  meaningful_activities: list,
});
export type PreferencesContent = Checked<typeof preferencesContent>;

const items = v.object({ section_fields: v.array(sectionField) });

/** One id for each item sent, in order. Any other answer is read as none: the next fetch brings them. */
export const idsInOrder = v.fallback(v.array(numeric), []);

export const sectionFieldOperations = {
  syncAddNewSectionFieldsPost: operation('/sync/addNewSectionFields', items, idsInOrder),
  syncEditSectionFieldsPost: operation('/sync/editSectionFields', items, idsInOrder),
  syncDeleteSectionFieldsPost: operation('/sync/deleteSectionFields', items, ignored),
};
