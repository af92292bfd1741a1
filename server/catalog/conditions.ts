/*
 * Builds the one list of conditions that the catalog searches and looks up by id. Its sources are
 * the app's predefined items, which are tuples with the Chinese name under 'zh-rCN', and a table
 * of further conditions keyed by id. Both are brought to the same shape, once, when the module
 * loads. The predefined ones come first, and a search answers in that order.
 */
import { conditions as predefined } from '@/modules/IntroState/predefinedItems';
import { translated, type Translated } from '../frame/languages';

/**
 * The common shape of both sources, so a search need not know where a condition came from. The fid
 * goes to the app with each search result, and a profile keeps a positive one when the condition
 * is added.
 */
export interface CatalogCondition {
  /**
   * Lookups compare it with === and take the first match, so it must be a number and not a digit
   * string. It must also be unique across both sources: of two conditions with one id,
   * conditionNames would return only the names of the earlier.
   */
  readonly fid: number;
  /**
   * Holds a name under each of the server's language keys, so Chinese is 'zh-hans'. A search may
   * read any of them and calls text methods on it, so a missing language would make the search
   * fail instead of being passed over.
   */
  readonly names: Translated;
}

/** Profiles hold these ids: never give one to another condition. */
const others: Readonly<Record<number, Translated>> = {
  201: translated("Migraine", "Migräne", "Migraña", "Migraine", "편두통", "Мигрень", "偏头痛"),
  202: translated("Tension headache", "Spannungskopfschmerz", "Cefalea tensional", "Céphalée de tension", "긴장성 두통", "Головная боль напряжения", "紧张性头痛"),
  203: translated("Cluster headache", "Clusterkopfschmerz", "Cefalea en racimos", "Algie vasculaire de la face", "군발 두통", "Кластерная головная боль", "丛集性头痛"),
  204: translated("Trigeminal neuralgia", "Trigeminusneuralgie", "Neuralgia del trigémino", "Névralgie du trijumeau", "삼차신경통", "Невралгия тройничного нерва", "三叉神经痛"),
  205: translated("Osteoarthritis", "Arthrose", "Artrosis", "Arthrose", "골관절염", "Остеоартроз", "骨关节炎"),
  206: translated("Rheumatoid arthritis", "Rheumatoide Arthritis", "Artritis reumatoide", "Polyarthrite rhumatoïde", "류마티스 관절염", "Ревматоидный артрит", "类风湿关节炎"),
  207: translated("Psoriatic arthritis", "Psoriasis-Arthritis", "Artritis psoriásica", "Rhumatisme psoriasique", "건선성 관절염", "Псориатический артрит", "银屑病关节炎"),
  208: translated("Ankylosing spondylitis", "Morbus Bechterew", "Espondilitis anquilosante", "Spondylarthrite ankylosante", "강직성 척추염", "Болезнь Бехтерева", "强直性脊柱炎"),
  209: translated("Gout", "Gicht", "Gota", "Goutte", "통풍", "Подагра", "痛风"),
  210: translated("Lupus", "Lupus", "Lupus", "Lupus", "루푸스", "Волчанка", "红斑狼疮"),
  211: translated("Sciatica", "Ischias", "Ciática", "Sciatique", "좌골신경통", "Ишиас", "坐骨神经痛"),
  212: translated("Herniated disc", "Bandscheibenvorfall", "Hernia discal", "Hernie discale", "추간판 탈출증", "Межпозвоночная грыжа", "椎间盘突出"),
  213: translated("Spinal stenosis", "Spinalkanalstenose", "Estenosis espinal", "Sténose du canal rachidien", "척추관 협착증", "Стеноз позвоночного канала", "椎管狭窄"),
  214: translated("Whiplash", "Schleudertrauma", "Latigazo cervical", "Coup du lapin", "편타성 손상", "Хлыстовая травма шеи", "颈部挥鞭伤"),
  215: translated("Neuropathic pain", "Nervenschmerzen", "Dolor neuropático", "Douleur neuropathique", "신경병성 통증", "Нейропатическая боль", "神经病理性疼痛"),
  216: translated("Diabetic neuropathy", "Diabetische Neuropathie", "Neuropatía diabética", "Neuropathie diabétique", "당뇨병성 신경병증", "Диабетическая нейропатия", "糖尿病神经病变"),
  217: translated("Postherpetic neuralgia", "Post-Zoster-Neuralgie", "Neuralgia posherpética", "Névralgie post-zostérienne", "대상포진 후 신경통", "Постгерпетическая невралгия", "带状疱疹后神经痛"),
  218: translated("Complex regional pain syndrome (CRPS)", "Komplexes regionales Schmerzsyndrom (CRPS)", "Síndrome de dolor regional complejo (SDRC)", "Syndrome douloureux régional complexe (SDRC)", "복합부위통증증후군", "Комплексный регионарный болевой синдром", "复杂性区域疼痛综合征"),
  219: translated("Phantom limb pain", "Phantomschmerz", "Dolor del miembro fantasma", "Douleur du membre fantôme", "환상통", "Фантомная боль", "幻肢痛"),
  220: translated("Carpal tunnel syndrome", "Karpaltunnelsyndrom", "Síndrome del túnel carpiano", "Syndrome du canal carpien", "손목터널증후군", "Синдром запястного канала", "腕管综合征"),
  221: translated("Multiple sclerosis", "Multiple Sklerose", "Esclerosis múltiple", "Sclérose en plaques", "다발성 경화증", "Рассеянный склероз", "多发性硬化"),
  222: translated("Endometriosis", "Endometriose", "Endometriosis", "Endométriose", "자궁내막증", "Эндометриоз", "子宫内膜异位症"),
  223: translated("Chronic pelvic pain", "Chronische Beckenschmerzen", "Dolor pélvico crónico", "Douleur pelvienne chronique", "만성 골반통", "Хроническая тазовая боль", "慢性盆腔痛"),
  224: translated("Irritable bowel syndrome", "Reizdarmsyndrom", "Síndrome del intestino irritable", "Syndrome de l'intestin irritable", "과민성 대장 증후군", "Синдром раздражённого кишечника", "肠易激综合征"),
  225: translated("Crohn's disease", "Morbus Crohn", "Enfermedad de Crohn", "Maladie de Crohn", "크론병", "Болезнь Крона", "克罗恩病"),
  226: translated("Temporomandibular disorder", "Kiefergelenkstörung", "Trastorno temporomandibular", "Trouble temporo-mandibulaire", "턱관절 장애", "Дисфункция височно-нижнечелюстного сустава", "颞下颌关节紊乱"),
  227: translated("Ehlers-Danlos syndrome", "Ehlers-Danlos-Syndrom", "Síndrome de Ehlers-Danlos", "Syndrome d'Ehlers-Danlos", "엘러스-단로스 증후군", "Синдром Элерса — Данлоса", "埃勒斯-当洛综合征"),
  228: translated("Cancer pain", "Tumorschmerzen", "Dolor oncológico", "Douleur cancéreuse", "암성 통증", "Онкологическая боль", "癌痛"),
  229: translated("Pain after surgery", "Schmerzen nach einer Operation", "Dolor posoperatorio", "Douleur postopératoire", "수술 후 통증", "Боль после операции", "术后疼痛"),
};

/**
 * The destructuring takes the Chinese name out and puts it back as 'zh-hans'; the other languages
 * keep their keys, and the tuple's second element is skipped. Object.entries yields keys as text,
 * so '201' becomes 201 again, or no numeric id would match it. Whole-number keys come out in
 * ascending order, wherever they stand in the table.
 */
export const catalogConditions: readonly CatalogCondition[] = [
  ...predefined.map(([fid, , { 'zh-rCN': chinese, ...names }]) => ({ fid, names: { ...names, 'zh-hans': chinese } })),
  ...Object.entries(others).map(([fid, names]) => ({ fid: Number(fid), names })),
];
