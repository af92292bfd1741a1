/*
 * Defines the searches for medications, brands of a medication and conditions by typed text. All
 * three share the `withoutToken` options.
 */
import * as v from 'valibot';
import { maybe, numeric, open, operation, withoutToken } from './operation';

const text = v.string();

/**
 * Both names are required: a hit without one fails the whole `v.array` answer, not just itself.
 */
const foundMedication = open({
  common_name: text,
  brand_name: text,
  common_name_translation: maybe(text),
  take_as_value: v.nullish(text),
  top_dosage_units: maybe(v.array(text)),
  /** Numbers per ingredient joined by "/", then the unit: "5/325mg". */
  top_strengths: maybe(v.array(text)),
  top_strength: maybe(v.array(text)),
});

/**
 * `fid` identifies the condition; the translated text may be missing, so `matched_value` is the
 * one text sure to be there.
 */
const foundCondition = open({
  fid: numeric,
  matched_value: text,
  matched_language: text,
  translated_value: maybe(text),
  preferred_language: maybe(text),
});

export const searchOperations = {
  coreFindMedicationPost: operation(
    '/core/findMedication',
    v.object({ value: text }),
    v.array(foundMedication),
    withoutToken,
  ),
  coreFindMedicationBrandPost: operation(
    '/core/findMedicationBrand',
    v.object({ value: text, common_name: text }),
    v.array(text),
    withoutToken,
  ),
  coreFindConditionPost: operation(
    '/core/findCondition',
    v.object({ value: text }),
    v.array(foundCondition),
    withoutToken,
  ),
};
