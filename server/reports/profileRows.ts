/*
 * Turns a stored profile into the label and text pairs that a report prints. One table holds the
 * facts in their printed order, and the caller's fields only choose among them. Empty values pass
 * through the helpers unchanged and become a dash at the end, so a chosen fact never vanishes from
 * the report.
 */
import type { Phrase } from '@/core/catalogs/phrases/en';
import { dayOf } from '@/core/dates/clock';
import type { ApiMedicationObject } from '@/core/server/operations/medications';
import type { ApiProfileContent } from '@/core/server/operations/profile';
import type { Row } from './model';
import type { Wording } from './wording';

/** The chosen facts of the profile. Weight and height are metric. */
export function profileRows(profile: ApiProfileContent, fields: readonly string[], words: Wording): Row[] {
  const { name, gender, birth_date, weight, height, condition = [], medications = [] } = profile;
  const measure = (value: number | null | undefined, unit: string) =>
    value && words.number(value, { style: 'unit', unit });
  // "05-Mar-2024" is read as "05 Mar 2024 UTC", so the time zone of the server can't shift the
  // day. What can't be parsed is shown as it was stored, and a missing date stays missing.
  const dayText = (stored: string | null | undefined) => {
    const time = Date.parse(`${stored?.replaceAll('-', ' ')} UTC`);
    return Number.isNaN(time) ? stored : words.day(dayOf(time));
  };
  // Parts that are missing drop out before the rest is joined by spaces.
  const medicationText = ({
    common_name,
    common_name_translations,
    brand_name,
    strength,
    strength_units,
    end_date,
  }: ApiMedicationObject) =>
    [
      common_name_translations?.find(({ language }) => language === words.language)?.value ?? common_name,
      brand_name && brand_name !== 'Generic' && `(${brand_name})`,
      strength && words.decimals(`${strength} ${strength_units}`),
      // Without it, a doctor would take a medication that was given up for a current one.
      end_date && `· ${words.phrase('End Date')}: ${dayText(end_date)}`,
    ]
      .filter(Boolean)
      .join(' ');

  // The `Set` lists medications with the same text once.
  const facts: [field: string, label: Phrase, text: string | 0 | null | undefined][] = [
    ['name', 'Name', name],
    ['gender', 'Gender', gender && words.own(gender === 'm' || gender === 'f' ? gender : 'o')],
    ['birth_date', 'Birth Date', dayText(birth_date)],
    ['weight', 'Weight', measure(weight, 'kilogram')],
    ['height', 'Height', measure(height, 'centimeter')],
    [
      'condition',
      'Pain Conditions',
      words.list(condition.map((each) => each.translated_value ?? each.value)),
    ],
    ['medications', 'Medications', [...new Set(medications.map(medicationText))].join('\n')],
  ];
  // The order of `fields` has no effect.
  return facts
    .filter(([field]) => fields.includes(field))
    .map(([, label, text]) => [words.phrase(label), text || '–']);
}
