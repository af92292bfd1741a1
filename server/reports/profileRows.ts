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
  const birth = Date.parse(`${birth_date?.replaceAll('-', ' ')} UTC`);
  const medicationText = ({
    common_name,
    common_name_translations,
    brand_name,
    strength,
    strength_units,
  }: ApiMedicationObject) =>
    [
      common_name_translations?.find(({ language }) => language === words.language)?.value ?? common_name,
      brand_name !== 'Generic' && `(${brand_name})`,
      strength && `${strength} ${strength_units}`,
    ]
      .filter(Boolean)
      .join(' ');

  const facts: [field: string, label: Phrase, text: string | 0 | null | undefined][] = [
    ['name', 'Name', name],
    ['gender', 'Gender', gender && words.own(gender === 'm' || gender === 'f' ? gender : 'o')],
    ['birth_date', 'Birth Date', Number.isNaN(birth) ? birth_date : words.day(dayOf(birth))],
    ['weight', 'Weight', measure(weight, 'kilogram')],
    ['height', 'Height', measure(height, 'centimeter')],
    [
      'condition',
      'Pain Conditions',
      words.list(condition.map((each) => each.translated_value ?? each.value)),
    ],
    ['medications', 'Medications', [...new Set(medications.map(medicationText))].join('\n')],
  ];
  return facts
    .filter(([field]) => fields.includes(field))
    .map(([, label, text]) => [words.phrase(label), text || '–']);
}
