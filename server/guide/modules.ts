/*
 * Holds the modules and the fixed wording of their pages in seven languages. The order of the
 * array is the order of the program: the list of programs opens a module by the progress of the
 * one before it, and a module's page repeats the questions of those before it. The texts for
 * `translated` go by position, English first and Chinese last, so one left out or swapped would
 * show up under the wrong language.
 */
import { type Translated, translated } from '../frame/languages';
import type { DrawingName } from './drawings';

/**
 * A module asks one question, and its page has one text field for it.
 */
export interface Module {
  /**
   * Stored with each account's progress and built into the name of the answer, such as `answer2`.
   * A changed id would cut a module off from the progress and answers already stored.
   */
  readonly id: number;
  readonly drawing: DrawingName;
  readonly title: Translated;
  /**
   * Shown as the label of the text field, and again above the answer in the summaries of this
   * module and of those after it.
   */
  readonly question: Translated;
}

/** The sample program, in its order. */
export const modules: readonly Module[] = [
  {
    id: 1,
    drawing: 'sprout',
    title: translated(
      'Sample 1: Looking back',
      'Beispiel 1: Rückblick',
      'Ejemplo 1: Mirar atrás',
      'Exemple 1 : Se souvenir',
      '예시 1: 돌아보기',
      'Пример 1: оглянуться',
      '示例 1：回顾',
    ),
    question: translated(
      'Which was your best day this week?',
      'Welcher Tag war diese Woche Ihr bester?',
      '¿Cuál fue su mejor día esta semana?',
      'Quel a été votre meilleur jour cette semaine ?',
      '이번 주에 가장 좋았던 날은 언제였나요?',
      'Какой день на этой неделе был лучшим?',
      '这周您哪一天过得最好？',
    ),
  },
  {
    id: 2,
    drawing: 'plant',
    title: translated(
      'Sample 2: Looking closer',
      'Beispiel 2: Genauer hinsehen',
      'Ejemplo 2: Mirar de cerca',
      'Exemple 2 : Observer',
      '예시 2: 들여다보기',
      'Пример 2: присмотреться',
      '示例 2：细看',
    ),
    question: translated(
      'What was different on that day?',
      'Was war an diesem Tag anders?',
      '¿Qué fue distinto ese día?',
      'Qu’y avait-il de différent ce jour-là ?',
      '그날은 무엇이 달랐나요?',
      'Чем отличался этот день?',
      '那天有什么不同？',
    ),
  },
  {
    id: 3,
    drawing: 'flower',
    title: translated(
      'Sample 3: Looking ahead',
      'Beispiel 3: Ausblick',
      'Ejemplo 3: Mirar adelante',
      'Exemple 3 : Prévoir',
      '예시 3: 내다보기',
      'Пример 3: взгляд вперёд',
      '示例 3：展望',
    ),
    question: translated(
      'What would you like to note next week?',
      'Was möchten Sie nächste Woche notieren?',
      '¿Qué le gustaría anotar la próxima semana?',
      'Que voulez-vous noter la semaine prochaine ?',
      '다음 주에는 무엇을 기록하고 싶나요?',
      'Что вы хотите записывать на следующей неделе?',
      '下周您想记录什么？',
    ),
  },
];

/**
 * Wording that the module pages share. The page builder takes its keys from this object, so a
 * renamed key no longer compiles there. The welcome text speaks of one question and of stopping at
 * any time, which rests on the page saving after a pause in typing and at each turn.
 */
export const moduleTexts = {
  welcome: translated(
    'One question awaits you. You can stop at any time and go on later.',
    'Eine Frage wartet auf Sie. Sie können jederzeit aufhören und später weitermachen.',
    'Le espera una pregunta. Puede parar cuando quiera y seguir más tarde.',
    'Une question vous attend. Vous pouvez vous arrêter à tout moment et reprendre plus tard.',
    '질문이 하나 있습니다. 언제든 멈추고 나중에 이어서 할 수 있습니다.',
    'Вас ждёт один вопрос. Можно в любой момент прерваться и продолжить позже.',
    '有一个问题等着您。您可以随时停下，以后再继续。',
  ),
  answers: translated(
    'Your answers so far',
    'Ihre bisherigen Antworten',
    'Sus respuestas hasta ahora',
    'Vos réponses jusqu’ici',
    '지금까지의 답변',
    'Ваши ответы',
    '您目前的回答',
  ),
  done: translated(
    'You have finished this module.',
    'Sie haben dieses Modul abgeschlossen.',
    'Ha terminado este módulo.',
    'Vous avez terminé ce module.',
    '이 모듈을 마쳤습니다.',
    'Вы завершили этот модуль.',
    '您已完成本单元。',
  ),
  back: translated('Back', 'Zurück', 'Atrás', 'Retour', '이전', 'Назад', '上一步'),
  next: translated('Next', 'Weiter', 'Siguiente', 'Suivant', '다음', 'Далее', '下一步'),
  previousModule: translated(
    'Previous module',
    'Voriges Modul',
    'Módulo anterior',
    'Module précédent',
    '이전 모듈',
    'Предыдущий модуль',
    '上一单元',
  ),
  nextModule: translated(
    'Next module',
    'Nächstes Modul',
    'Siguiente módulo',
    'Module suivant',
    '다음 모듈',
    'Следующий модуль',
    '下一单元',
  ),
};
