/*
 * Defines the sample clinic's questionnaires and their texts in every server language. A sample
 * names its questions page by page, and its layout is put together only when a language is asked
 * for. Question names and choice values are the keys of the text table and don't depend on the
 * language, so answers given in one language still fit the layout in another.
 */
import { type ServerLanguage, type Translated, translated } from '../frame/languages';

export const sampleClinic = { institution_id: '1', title: 'Sample Clinic', organization: 'Example Health' };

export interface Sample {
  /**
   * Requests are matched by this text, and it is part of the stored response's key and of the
   * request id. After a change, responses already sent would no longer be found.
   */
  readonly nid: string;
  /** The list is asked for without a language. */
  readonly name: string;
  /** How it stands until the patient sends it. */
  readonly status: 'TO BE COMPLETED' | 'TO BE UPDATED' | 'RECENTLY COMPLETED';
  /**
   * Keyed by question name, with choice values rather than shown texts: 'badly', not "Schlecht".
   * The keys should be questions of the same sample's layout.
   */
  readonly earlierAnswers?: Readonly<Record<string, unknown>>;
  readonly layout: (language: ServerLanguage) => object;
}

const texts = {
  pain: translated(
    'How strong was your pain this week?',
    'Wie stark waren Ihre Schmerzen in dieser Woche?',
    '¿Qué intensidad tuvo su dolor esta semana?',
    "Quelle a été l'intensité de votre douleur cette semaine ?",
    '이번 주 통증은 어느 정도였나요?',
    'Насколько сильной была боль на этой неделе?',
    '本周您的疼痛有多严重？',
  ),
  harder: translated(
    'What was harder than usual?',
    'Was fiel Ihnen schwerer als sonst?',
    '¿Qué le costó más de lo habitual?',
    "Qu'est-ce qui a été plus difficile que d'habitude ?",
    '평소보다 힘들었던 것은 무엇인가요?',
    'Что давалось труднее обычного?',
    '哪些事比平时更困难？',
  ),
  walking: translated('Walking', 'Gehen', 'Caminar', 'Marcher', '걷기', 'Ходьба', '走路'),
  working: translated('Working', 'Arbeiten', 'Trabajar', 'Travailler', '일하기', 'Работа', '工作'),
  sleeping: translated('Sleeping', 'Schlafen', 'Dormir', 'Dormir', '잠자기', 'Сон', '睡觉'),
  sleep: translated(
    'How did you sleep?',
    'Wie haben Sie geschlafen?',
    '¿Cómo durmió?',
    'Comment avez-vous dormi ?',
    '잠은 어떻게 주무셨나요?',
    'Как вы спали?',
    '您睡得怎么样？',
  ),
  well: translated('Well', 'Gut', 'Bien', 'Bien', '잘 잤어요', 'Хорошо', '很好'),
  badly: translated('Badly', 'Schlecht', 'Mal', 'Mal', '잘 못 잤어요', 'Плохо', '不好'),
  note: translated(
    'What else should we know?',
    'Was sollten wir noch wissen?',
    '¿Qué más deberíamos saber?',
    "Que devrions-nous savoir d'autre ?",
    '더 알려 주실 내용이 있나요?',
    'Что ещё нам нужно знать?',
    '还有什么想告诉我们的？',
  ),
} satisfies Record<string, Translated>;

/**
 * The table uses satisfies instead of a type annotation, so its exact keys survive and a misspelt
 * question or choice name doesn't compile.
 */
type TextName = keyof typeof texts;

function questionsIn(language: ServerLanguage) {
  const ask = (name: TextName, type: string) => ({ type, name, title: texts[name][language] });
  // The value is what an answer holds; only the text changes with the language.
  const choices = (...names: TextName[]) => names.map((value) => ({ value, text: texts[value][language] }));
  return {
    pain: { ...ask('pain', 'rating'), isRequired: true, rateMin: 0, rateMax: 10, displayMode: 'buttons' },
    harder: { ...ask('harder', 'checkbox'), choices: choices('walking', 'working', 'sleeping') },
    sleep: { ...ask('sleep', 'radiogroup'), isRequired: true, choices: choices('well', 'badly') },
    note: ask('note', 'comment'),
  };
}

/** A layout from the names of each page's questions. */
function layoutOf(...pages: (keyof ReturnType<typeof questionsIn>)[][]): Sample['layout'] {
  // Each inner list becomes one page, in the order given: sample 11 has "pain" and "harder" on the
  // first page, "sleep" and "note" on the second.
  return (language) => {
    const questions = questionsIn(language);
    return { pages: pages.map((names) => ({ elements: names.map((name) => questions[name]) })) };
  };
}

/** Made up, one for each status. */
export const samples: readonly Sample[] = [
  {
    nid: '11',
    name: 'Your week',
    status: 'TO BE COMPLETED',
    layout: layoutOf(['pain', 'harder'], ['sleep', 'note']),
  },
  {
    nid: '12',
    name: 'Your sleep',
    status: 'TO BE UPDATED',
    earlierAnswers: { sleep: 'badly', note: 'I woke up twice.' },
    layout: layoutOf(['sleep', 'note']),
  },
  {
    nid: '13',
    name: 'First visit',
    status: 'RECENTLY COMPLETED',
    earlierAnswers: { pain: 6, harder: ['walking'] },
    layout: layoutOf(['pain', 'harder']),
  },
];
