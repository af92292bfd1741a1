/*
 * Holds the conditions and medications that the wizard offers from the start, as plain data
 * without temporary ids. `predefinedData` walks both lists in order and turns them into state, so
 * the order here is the order on the screen's list and also decides which temporary ids a
 * medication gets.
 */
import type { Language } from '@/core/catalogs/languages';

/**
 * A record over every language, so that a language added to `Language` without a name here fails
 * to compile.
 */
type Names = Readonly<Record<Language, string>>;
/**
 * Has no `en`, since `predefinedData` adds it from `common_name`, and keys Chinese as `zh-hans`
 * where the conditions use `zh-rCN`.
 */
type ServerNames = Readonly<Record<Exclude<Language, 'en' | 'zh-rCN'> | 'zh-hans', string>>;

interface PredefinedMedication {
  /**
   * Serves as the English name too.
   */
  readonly common_name: string;
  readonly translations: ServerNames;
  /**
   * Becomes the only entry of `top_dosage_units`.
   */
  readonly form: string;
  /**
   * Number and unit in one string: '5/325mg' is split into the strength '5/325' and the unit 'mg'.
   * Each entry reserves ids of its own, so one more or less shifts the ids of all that follows.
   */
  readonly top_strengths: readonly string[];
  /**
   * Without 'Generic', which `predefinedData` puts in front.
   */
  readonly brands: readonly string[];
}

/** With the server's ids of the conditions. */
export const conditions: readonly (readonly [fid: number, value: string, names: Names])[] = [
  [
    78,
    'Arthritis',
    {
      en: 'Arthritis',
      de: 'Gelenkentzündung',
      es: 'Artritis',
      fr: 'Arthrite',
      ko: '관절염',
      ru: 'Артрит',
      'zh-rCN': '关节炎',
    },
  ],
  [
    79,
    'Back Pain',
    {
      en: 'Back pain',
      de: 'Rückenschmerzen',
      es: 'Dolor de espalda',
      fr: 'Mal de dos',
      ko: '요통',
      ru: 'Боль в спине',
      'zh-rCN': '背痛',
    },
  ],
  [
    96,
    'Fibromyalgia (FM)',
    {
      en: 'Fibromyalgia (FM)',
      de: 'Fibromyalgie',
      es: 'Fibromialgia',
      fr: 'Fibromyalgie',
      ko: '섬유근육통',
      ru: 'Фибромиалгия',
      'zh-rCN': '纤维肌痛',
    },
  ],
  [
    97,
    'Headaches',
    {
      en: 'Headaches',
      de: 'Kopfschmerzen',
      es: 'Dolor de cabeza',
      fr: 'Mal de tête',
      ko: '두통',
      ru: 'Головная боль',
      'zh-rCN': '头痛',
    },
  ],
  [
    104,
    'Neck (Cervical) pain',
    {
      en: 'Neck (Cervical) pain',
      de: 'Nackenschmerzen',
      es: 'Dolor de cuello',
      fr: 'Douleur au cou',
      ko: '경부통',
      ru: 'Боль в шее',
      'zh-rCN': '颈痛',
    },
  ],
  [
    261971,
    'Unknown / Undiagnosed',
    {
      en: 'Unknown / Undiagnosed',
      de: 'Unbekannt / Nicht diagnostiziert',
      es: 'Desconocido / No diagnosticado',
      fr: 'Inconnue / non diagnostiquée',
      ko: '알 수 없음 / 진단되지 않음',
      ru: 'Неизвестно/Диагноз отсутствует',
      'zh-rCN': '未知 / 未确诊',
    },
  ],
];

/**
 * The strengths number 3, 3, 2, 3 and 5, and each medication takes one id more, which makes 21.
 * The first id left for the user's own entries is therefore 22.
 */
export const medications: readonly PredefinedMedication[] = [
  {
    common_name: 'Duloxetine hydrochloride',
    translations: {
      de: 'Duloxetinhydrochlorid',
      es: 'Duloxetina hidrocloruro',
      fr: 'Chlorhydrate de duloxétine',
      ko: '둘록세틴 염산염',
      ru: 'Дулоксетина гидрохлорид',
      'zh-hans': '盐酸度洛西汀',
    },
    form: 'capsules',
    top_strengths: ['20mg', '30mg', '60mg'],
    brands: ['Cymbalta'],
  },
  {
    common_name: 'Gabapentin',
    translations: {
      de: 'Gabapentin',
      es: 'Gabapentina',
      fr: 'Gabapentine',
      ko: '가바펜틴',
      ru: 'Габапентин',
      'zh-hans': '加巴喷丁',
    },
    form: 'capsules',
    top_strengths: ['100mg', '300mg', '600mg'],
    brands: ['Gralise', 'Neurontin'],
  },
  {
    common_name: 'Hydrocodone bitartrate - acetaminophen mixt',
    translations: {
      de: 'Hydrocodonbitartrat - Paracetamol Kombi',
      es: 'Hidrocodona bitartrato - paracetamol combinados',
      fr: "Combi Bitartrate d'hydrocodone - paracétamol",
      ko: '히드로코돈타르타르산염-아세트아미노펜 혼합',
      ru: 'Гидрокодона битартрат - Парацетамол комб.',
      'zh-hans': '酒石酸氢可酮、对乙酰氨基酚的联合用药',
    },
    form: 'tablets',
    top_strengths: ['5/325mg', '10/325mg'],
    brands: ['Norco', 'Vicodin'],
  },
  {
    common_name: 'Ibuprofen',
    translations: {
      de: 'Ibuprofen',
      es: 'Ibuprofeno',
      fr: 'Ibuprofène',
      ko: '이부프로펜',
      ru: 'Ибупрофен',
      'zh-hans': '布洛芬',
    },
    form: 'tablets',
    top_strengths: ['200mg', '400mg', '800mg'],
    brands: ['Advil', 'Ibuflam', 'Motrin'],
  },
  {
    common_name: 'Pregabalin',
    translations: {
      de: 'Pregabalin',
      es: 'Pregabalina',
      fr: 'Prégabaline',
      ko: '프레가발린',
      ru: 'Прегабалин',
      'zh-hans': '普瑞巴林',
    },
    form: 'capsules',
    top_strengths: ['50mg', '100mg', '150mg', '200mg', '300mg'],
    brands: ['Lyrica'],
  },
];
