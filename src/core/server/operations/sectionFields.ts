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
});
export type SectionField = Checked<typeof sectionField>;

/** The items by the name of their list. */
export const preferencesContent = v.record(v.string(), v.array(sectionField));
export type PreferencesContent = Checked<typeof preferencesContent>;

const items = v.object({ section_fields: v.array(sectionField) });

/** One id for each item sent, in order. Any other answer is read as none: the next fetch brings them. */
export const idsInOrder = v.fallback(v.array(numeric), []);

export const sectionFieldOperations = {
  syncAddNewSectionFieldsPost: operation('/sync/addNewSectionFields', items, idsInOrder),
  syncEditSectionFieldsPost: operation('/sync/editSectionFields', items, idsInOrder),
  syncDeleteSectionFieldsPost: operation('/sync/deleteSectionFields', items, ignored),
};
