/*
 * Builds the list of medications from which the catalog answers searches and translates names. The
 * app's predefined suggestions come first, converted to the shape used here and, for some, with
 * corrected forms and strengths; then come the further substances listed in this module. An entry
 * describes a substance or a mixture, not a package: forms, strengths and brands are independent
 * lists, and a search sends all forms and strengths with every brand row. The list is built once,
 * when the module loads, and its order carries over to the search results.
 */
import { medications as predefined } from '@/modules/IntroState/predefinedItems';
import { translated, type Translated } from '../frame/languages';

/**
 * The English name doubles as the key: translations and brand searches find an entry by exact
 * comparison with names.en, case included, so "acetaminophen" finds nothing there while
 * "Acetaminophen" does. Renaming an entry therefore cuts off whoever still sends the old name: its
 * translations become undefined, and the brand search knows only "Generic". Two entries with the
 * same English name would both turn up in a medication search, but only the first would be found
 * by its name.
 */
export interface CatalogMedication {
  /** The English one is the common name. The app splits a mixture's at "-" and reads "(…)" as the brand. */
  readonly names: Translated;
  /**
   * Sent to the app unchanged as top_dosage_units. Forms aren't tied to strengths: Lidocaine lists
   * patches and applications beside 4% and 5%, and nothing says which strength belongs to which
   * form. A predefined medication brings a single form, which becomes a list of one unless a
   * correction replaces it. For a new entry, keep to words already in use, such as "tablets",
   * "capsules" or "patches", since nothing in the catalog translates or checks them.
   */
  readonly forms: readonly string[];
  /** Those in which the substance is usually sold, under any brand. */
  readonly strengths: readonly string[];
  /** Beside "Generic", which every medication has. */
  readonly brands: readonly string[];
}

/** Where the first start's suggestions are not what pharmacies sell. */
const corrections: Readonly<Record<string, Partial<CatalogMedication>>> = {
  'Duloxetine hydrochloride': { forms: ['capsules'], strengths: ['20mg', '30mg', '60mg'] },
  Gabapentin: { forms: ['capsules', 'tablets'], strengths: ['100mg', '300mg', '400mg', '600mg', '800mg'] },
};

/**
 * The names stand in a fixed order: English, German, Spanish, French, Korean, Russian, Chinese. A
 * swapped pair would show up only as a name in the wrong language. A mixture's strength follows
 * the order of its name: "300/15mg" is 300mg acetaminophen with 15mg codeine phosphate, while
 * oxycodone hydrochloride with acetaminophen is "5/325mg". In "5µg/h" the slash means a rate per
 * hour. Brands may be empty, and Codeine is then offered as "Generic" alone. "Generic" itself
 * doesn't belong in a list: brandsOf puts it in front, so it would appear twice.
 */
const others: readonly CatalogMedication[] = [
  { names: translated("Acetaminophen", "Paracetamol", "Paracetamol", "Paracétamol", "아세트아미노펜", "Парацетамол", "对乙酰氨基酚"), forms: ["tablets", "capsules", "suppositories"], strengths: ["325mg", "500mg", "650mg", "1000mg"], brands: ["Panadol", "Tylenol"] },
  { names: translated("Acetaminophen - codeine phosphate mixt", "Paracetamol - Codeinphosphat Kombi", "Paracetamol - codeína fosfato combinados", "Combi Paracétamol - phosphate de codéine", "아세트아미노펜-코데인인산염 혼합", "Парацетамол - Кодеина фосфат комб.", "对乙酰氨基酚、磷酸可待因的联合用药"), forms: ["tablets"], strengths: ["300/15mg", "300/30mg", "300/60mg", "500/30mg"], brands: [] },
  { names: translated("Amitriptyline", "Amitriptylin", "Amitriptilina", "Amitriptyline", "아미트립틸린", "Амитриптилин", "阿米替林"), forms: ["tablets"], strengths: ["10mg", "25mg", "50mg", "75mg"], brands: ["Elavil", "Saroten"] },
  { names: translated("Aspirin", "Acetylsalicylsäure", "Ácido acetilsalicílico", "Acide acétylsalicylique", "아스피린", "Ацетилсалициловая кислота", "阿司匹林"), forms: ["tablets"], strengths: ["81mg", "100mg", "325mg", "500mg"], brands: ["Ecotrin"] },
  { names: translated("Baclofen", "Baclofen", "Baclofeno", "Baclofène", "바클로펜", "Баклофен", "巴氯芬"), forms: ["tablets"], strengths: ["5mg", "10mg", "20mg", "25mg"], brands: ["Lioresal"] },
  { names: translated("Buprenorphine", "Buprenorphin", "Buprenorfina", "Buprénorphine", "부프레노르핀", "Бупренорфин", "丁丙诺啡"), forms: ["patches"], strengths: ["5µg/h", "10µg/h", "20µg/h"], brands: ["Butrans", "Norspan"] },
  { names: translated("Capsaicin", "Capsaicin", "Capsaicina", "Capsaïcine", "캡사이신", "Капсаицин", "辣椒素"), forms: ["applications"], strengths: ["0.025%", "0.075%"], brands: ["Zostrix"] },
  { names: translated("Carbamazepine", "Carbamazepin", "Carbamazepina", "Carbamazépine", "카르바마제핀", "Карбамазепин", "卡马西平"), forms: ["tablets"], strengths: ["100mg", "200mg", "400mg"], brands: ["Tegretol"] },
  { names: translated("Celecoxib", "Celecoxib", "Celecoxib", "Célécoxib", "세레콕시브", "Целекоксиб", "塞来昔布"), forms: ["capsules"], strengths: ["50mg", "100mg", "200mg", "400mg"], brands: ["Celebrex"] },
  { names: translated("Codeine", "Codein", "Codeína", "Codéine", "코데인", "Кодеин", "可待因"), forms: ["tablets"], strengths: ["15mg", "30mg", "60mg"], brands: [] },
  { names: translated("Colchicine", "Colchicin", "Colchicina", "Colchicine", "콜키신", "Колхицин", "秋水仙碱"), forms: ["tablets"], strengths: ["0.5mg", "0.6mg"], brands: ["Colcrys"] },
  { names: translated("Cyclobenzaprine", "Cyclobenzaprin", "Ciclobenzaprina", "Cyclobenzaprine", "시클로벤자프린", "Циклобензаприн", "环苯扎林"), forms: ["tablets"], strengths: ["5mg", "7.5mg", "10mg"], brands: ["Flexeril"] },
  { names: translated("Diclofenac", "Diclofenac", "Diclofenaco", "Diclofénac", "디클로페낙", "Диклофенак", "双氯芬酸"), forms: ["tablets", "suppositories"], strengths: ["25mg", "50mg", "75mg", "100mg"], brands: ["Voltaren"] },
  { names: translated("Etoricoxib", "Etoricoxib", "Etoricoxib", "Étoricoxib", "에토리콕시브", "Эторикоксиб", "依托考昔"), forms: ["tablets"], strengths: ["30mg", "60mg", "90mg", "120mg"], brands: ["Arcoxia"] },
  { names: translated("Fentanyl", "Fentanyl", "Fentanilo", "Fentanyl", "펜타닐", "Фентанил", "芬太尼"), forms: ["patches"], strengths: ["12µg/h", "25µg/h", "50µg/h", "75µg/h", "100µg/h"], brands: ["Duragesic"] },
  { names: translated("Hydromorphone", "Hydromorphon", "Hidromorfona", "Hydromorphone", "히드로모르폰", "Гидроморфон", "氢吗啡酮"), forms: ["tablets"], strengths: ["2mg", "4mg", "8mg"], brands: ["Dilaudid"] },
  { names: translated("Indomethacin", "Indometacin", "Indometacina", "Indométacine", "인도메타신", "Индометацин", "吲哚美辛"), forms: ["capsules", "suppositories"], strengths: ["25mg", "50mg", "75mg"], brands: ["Indocin"] },
  { names: translated("Ketoprofen", "Ketoprofen", "Ketoprofeno", "Kétoprofène", "케토프로펜", "Кетопрофен", "酮洛芬"), forms: ["capsules", "tablets"], strengths: ["50mg", "100mg", "200mg"], brands: ["Ketonal", "Orudis"] },
  { names: translated("Ketorolac", "Ketorolac", "Ketorolaco", "Kétorolac", "케토롤락", "Кеторолак", "酮咯酸"), forms: ["tablets"], strengths: ["10mg"], brands: ["Toradol"] },
  { names: translated("Lidocaine", "Lidocain", "Lidocaína", "Lidocaïne", "리도카인", "Лидокаин", "利多卡因"), forms: ["patches", "applications"], strengths: ["4%", "5%"], brands: ["Lidoderm", "Versatis"] },
  { names: translated("Meloxicam", "Meloxicam", "Meloxicam", "Méloxicam", "멜록시캄", "Мелоксикам", "美洛昔康"), forms: ["tablets"], strengths: ["7.5mg", "15mg"], brands: ["Mobic"] },
  { names: translated("Metamizole", "Metamizol", "Metamizol", "Métamizole", "메타미졸", "Метамизол", "安乃近"), forms: ["tablets"], strengths: ["500mg"], brands: ["Novalgin"] },
  { names: translated("Methocarbamol", "Methocarbamol", "Metocarbamol", "Méthocarbamol", "메토카르바몰", "Метокарбамол", "美索巴莫"), forms: ["tablets"], strengths: ["500mg", "750mg"], brands: ["Robaxin"] },
  { names: translated("Methotrexate", "Methotrexat", "Metotrexato", "Méthotrexate", "메토트렉세이트", "Метотрексат", "甲氨蝶呤"), forms: ["tablets", "injections"], strengths: ["2.5mg", "7.5mg", "10mg", "15mg"], brands: ["Metoject", "Trexall"] },
  { names: translated("Milnacipran", "Milnacipran", "Milnaciprán", "Milnacipran", "밀나시프란", "Милнаципран", "米那普仑"), forms: ["tablets"], strengths: ["12.5mg", "25mg", "50mg", "100mg"], brands: ["Savella"] },
  { names: translated("Morphine", "Morphin", "Morfina", "Morphine", "모르핀", "Морфин", "吗啡"), forms: ["tablets", "capsules"], strengths: ["10mg", "15mg", "30mg", "60mg"], brands: ["MS Contin"] },
  { names: translated("Naproxen", "Naproxen", "Naproxeno", "Naproxène", "나프록센", "Напроксен", "萘普生"), forms: ["tablets"], strengths: ["220mg", "250mg", "375mg", "500mg"], brands: ["Aleve", "Naprosyn"] },
  { names: translated("Nortriptyline", "Nortriptylin", "Nortriptilina", "Nortriptyline", "노르트립틸린", "Нортриптилин", "去甲替林"), forms: ["capsules", "tablets"], strengths: ["10mg", "25mg", "50mg", "75mg"], brands: ["Pamelor"] },
  { names: translated("Oxycodone", "Oxycodon", "Oxicodona", "Oxycodone", "옥시코돈", "Оксикодон", "羟考酮"), forms: ["tablets", "capsules"], strengths: ["5mg", "10mg", "20mg", "40mg"], brands: ["OxyContin", "Roxicodone"] },
  { names: translated("Oxycodone hydrochloride - acetaminophen mixt", "Oxycodonhydrochlorid - Paracetamol Kombi", "Oxicodona hidrocloruro - paracetamol combinados", "Combi Chlorhydrate d'oxycodone - paracétamol", "옥시코돈염산염-아세트아미노펜 혼합", "Оксикодона гидрохлорид - Парацетамол комб.", "盐酸羟考酮、对乙酰氨基酚的联合用药"), forms: ["tablets"], strengths: ["5/325mg", "7.5/325mg", "10/325mg"], brands: ["Percocet"] },
  { names: translated("Prednisone", "Prednison", "Prednisona", "Prednisone", "프레드니손", "Преднизон", "泼尼松"), forms: ["tablets"], strengths: ["1mg", "5mg", "10mg", "20mg"], brands: ["Deltasone"] },
  { names: translated("Rizatriptan", "Rizatriptan", "Rizatriptán", "Rizatriptan", "리자트립탄", "Ризатриптан", "利扎曲普坦"), forms: ["tablets"], strengths: ["5mg", "10mg"], brands: ["Maxalt"] },
  { names: translated("Sumatriptan", "Sumatriptan", "Sumatriptán", "Sumatriptan", "수마트립탄", "Суматриптан", "舒马普坦"), forms: ["tablets"], strengths: ["25mg", "50mg", "100mg"], brands: ["Imigran", "Imitrex"] },
  { names: translated("Tapentadol", "Tapentadol", "Tapentadol", "Tapentadol", "타펜타돌", "Тапентадол", "他喷他多"), forms: ["tablets"], strengths: ["50mg", "75mg", "100mg"], brands: ["Nucynta", "Palexia"] },
  { names: translated("Tizanidine", "Tizanidin", "Tizanidina", "Tizanidine", "티자니딘", "Тизанидин", "替扎尼定"), forms: ["tablets", "capsules"], strengths: ["2mg", "4mg", "6mg"], brands: ["Sirdalud", "Zanaflex"] },
  { names: translated("Topiramate", "Topiramat", "Topiramato", "Topiramate", "토피라메이트", "Топирамат", "托吡酯"), forms: ["tablets"], strengths: ["25mg", "50mg", "100mg", "200mg"], brands: ["Topamax"] },
  { names: translated("Tramadol", "Tramadol", "Tramadol", "Tramadol", "트라마돌", "Трамадол", "曲马多"), forms: ["tablets", "capsules"], strengths: ["50mg", "100mg", "200mg"], brands: ["Tramal", "Ultram"] },
  { names: translated("Tramadol hydrochloride - acetaminophen mixt", "Tramadolhydrochlorid - Paracetamol Kombi", "Tramadol hidrocloruro - paracetamol combinados", "Combi Chlorhydrate de tramadol - paracétamol", "트라마돌염산염-아세트아미노펜 혼합", "Трамадола гидрохлорид - Парацетамол комб.", "盐酸曲马多、对乙酰氨基酚的联合用药"), forms: ["tablets"], strengths: ["37.5/325mg"], brands: ["Ultracet", "Zaldiar"] },
  { names: translated("Venlafaxine", "Venlafaxin", "Venlafaxina", "Venlafaxine", "벤라팍신", "Венлафаксин", "文拉法辛"), forms: ["capsules", "tablets"], strengths: ["37.5mg", "75mg", "150mg"], brands: ["Effexor"] },
];

/**
 * A correction is spread last, so its fields replace the predefined ones whole and aren't merged
 * with them: Gabapentin ends up with exactly two forms and five strengths, while its names and
 * brands stay as predefined. For a medication without a correction the lookup gives undefined, and
 * spreading that adds nothing. The key must equal common_name to the letter, or the correction has
 * no effect and no error tells of it. The entries of others skip this step, so change those in
 * place. As predefined ones come first, they win a lookup by English name.
 */
export const catalogMedications: readonly CatalogMedication[] = [
  ...predefined.map(({ common_name, translations, form, top_strengths, brands }) => ({
    names: { en: common_name, ...translations },
    forms: [form],
    strengths: top_strengths,
    brands,
    ...corrections[common_name],
  })),
  ...others,
];
