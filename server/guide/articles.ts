/*
 * Holds the guide's sample content as constants: four categories, five short articles and the
 * texts that belong to no single article. Articles point to their category and to each other by
 * plain numbers, while drawings go by name. Nearly all wording passes through `translated`, which
 * takes exactly seven strings and files them by position, so a language that is left out fails to
 * compile but two that are swapped go unnoticed. Nothing here changes at run time.
 */
import { type Translated, translated } from '../frame/languages';
import type { DrawingName } from './drawings';

/**
 * The compiler checks the drawing's name and that each text has all its languages. It can't check
 * the numbers: a category or related article that doesn't exist compiles just as well, so these
 * need care whenever an entry is added or removed.
 */
export interface Article {
  /**
   * Has to be unique, because `related` names articles by it. Whoever changes an id must change it
   * in those arrays too: 4, for example, stands in the arrays of articles 1 and 2.
   */
  readonly id: number;
  /**
   * Must be the id of an entry in `categories`. At present category 1 has two articles, 1 and 2,
   * and each of the others has one.
   */
  readonly category_id: number;
  /**
   * Several entries may share a drawing. The first article of each category uses the same one as
   * the category itself, and only "words", in article 2, belongs to no category.
   */
  readonly drawing: DrawingName;
  /** The article's text links to the first. */
  readonly related: readonly number[];
  /**
   * Every language needs its own wording here, unlike the name of a category, which is a single
   * English string.
   */
  readonly title: Translated;
  /**
   * In each language it begins with that language's word for a sample, such as "Sample:",
   * "Beispiel:" or "Ejemplo:". A new sample article should do the same, so that it can be told
   * from real advice before it is opened.
   */
  readonly description: Translated;
  /**
   * One plain paragraph without markup or links. The link to a related article isn't written into
   * the wording, so changing `related` needs no new translation.
   */
  readonly text: Translated;
}

/** The app translates these four names itself. */
export const categories: readonly { id: number; name: string; drawing: DrawingName }[] = [
  { id: 1, name: 'Learn About Pain', drawing: 'scale' },
  { id: 2, name: 'Coping Strategies', drawing: 'cup' },
  { id: 3, name: 'Treatments', drawing: 'list' },
  { id: 4, name: 'User Stories', drawing: 'people' },
];

/**
 * These are the same for all articles, so they stand here once instead of in each entry. The
 * reading time is a fixed text and isn't computed from an article's length: it suits paragraphs of
 * the present size, and a much longer article would need a value of its own. Korean, Russian and
 * Chinese write the unit in their own way, which is why even this short text is translated.
 */
export const articleTexts = {
  readingInfo: translated('1 min', '1 Min.', '1 min', '1 min', '1분', '1 мин', '1 分钟'),
  readOn: translated(
    'Read on',
    'Weiterlesen',
    'Siga leyendo',
    'À lire aussi',
    '이어서 읽기',
    'Читайте также',
    '继续阅读',
  ),
  sample: translated(
    'This is a sample for trying the app. It is not medical advice.',
    'Dies ist ein Beispiel zum Ausprobieren der App und kein ärztlicher Rat.',
    'Esto es un ejemplo para probar la aplicación. No es un consejo médico.',
    'Ceci est un exemple pour essayer l’application. Ce n’est pas un avis médical.',
    '앱을 체험해 보기 위한 예시이며 의학적 조언이 아닙니다.',
    'Это пример для знакомства с приложением, а не медицинская рекомендация.',
    '这是供试用应用的示例，不是医疗建议。',
  ),
};

/**
 * The order within `related` matters, since the first id is the one that the text links to.
 * Following only first ids leads from 1 to 2, on to 4 and back to 1, while 3 leads to 5, where the
 * empty array ends the path. Code that reads the first id must therefore expect to find none, and
 * code that follows the ids must expect a circle. Removing article 5 would leave 3 pointing at
 * nothing. The wording uses typographic quotes and apostrophes, as in “tight shoe”, because a
 * straight apostrophe would end the string.
 */
export const articles: readonly Article[] = [
  {
    id: 1,
    category_id: 1,
    drawing: 'scale',
    related: [2, 4],
    title: translated(
      'Your own scale',
      'Ihre eigene Skala',
      'Su propia escala',
      'Votre propre échelle',
      '나만의 척도',
      'Ваша собственная шкала',
      '自己的量表',
    ),
    description: translated(
      'Sample: what a number from 0 to 10 can tell.',
      'Beispiel: was eine Zahl von 0 bis 10 sagen kann.',
      'Ejemplo: qué dice un número del 0 al 10.',
      'Exemple : ce que dit un chiffre de 0 à 10.',
      '예시: 0부터 10까지의 숫자가 알려 주는 것.',
      'Пример: о чём говорит число от 0 до 10.',
      '示例：0 到 10 的数字能说明什么。',
    ),
    text: translated(
      'Your five is not anyone else’s five, and it needn’t be. The number is there to compare today with your own last week. Take the one that comes to mind first.',
      'Ihre Fünf ist nicht die Fünf der anderen, und das muss sie auch nicht sein. Die Zahl vergleicht heute mit Ihrer letzten Woche. Nehmen Sie die, die Ihnen zuerst einfällt.',
      'Su cinco no es el cinco de los demás, ni tiene por qué serlo. El número sirve para comparar hoy con su semana pasada. Elija el primero que le venga a la mente.',
      'Votre cinq n’est pas celui des autres, et c’est très bien ainsi. Le chiffre sert à comparer aujourd’hui à votre semaine passée. Prenez le premier qui vous vient.',
      '나의 5점이 다른 사람의 5점과 같을 필요는 없습니다. 숫자는 오늘을 나의 지난주와 비교하기 위한 것입니다. 가장 먼저 떠오르는 숫자를 고르세요.',
      'Ваша пятёрка не такая, как у других, и это нормально. Число нужно, чтобы сравнить сегодняшний день с вашей прошлой неделей. Берите то, что первым приходит в голову.',
      '您的 5 分不必和别人的 5 分一样。数字是用来把今天和您自己的上周作比较的。选最先想到的那个就好。',
    ),
  },
  {
    id: 2,
    category_id: 1,
    drawing: 'words',
    related: [4, 1],
    title: translated(
      'Words for pain',
      'Worte für Schmerz',
      'Palabras para el dolor',
      'Des mots pour la douleur',
      '통증을 표현하는 말',
      'Слова для боли',
      '形容疼痛的词',
    ),
    description: translated(
      'Sample: dull, sharp or something else?',
      'Beispiel: dumpf, stechend oder ganz anders?',
      'Ejemplo: ¿sordo, agudo u otra cosa?',
      'Exemple : sourde, vive ou autre chose ?',
      '예시: 둔한가요, 날카로운가요?',
      'Пример: тупая, острая или другая?',
      '示例：钝痛、刺痛还是别的？',
    ),
    text: translated(
      'The diary offers some words, but yours may fit better. If it feels like a tight shoe, add “tight shoe” to the list. You will know what you meant months later.',
      'Das Tagebuch schlägt Wörter vor, doch Ihre passen vielleicht besser. Fühlt es sich an wie ein enger Schuh, ergänzen Sie „enger Schuh“. Sie wissen noch Monate später, was gemeint war.',
      'El diario propone palabras, pero quizá las suyas encajen mejor. Si se siente como un zapato apretado, añada «zapato apretado». Meses después sabrá a qué se refería.',
      'Le journal propose des mots, mais les vôtres conviennent peut-être mieux. Si cela ressemble à une chaussure trop serrée, ajoutez-le à la liste. Des mois plus tard, vous saurez de quoi il s’agissait.',
      '일기에 준비된 표현보다 나만의 말이 더 잘 맞을 수 있습니다. 꽉 끼는 신발 같다면 목록에 그대로 추가하세요. 몇 달 뒤에도 무슨 뜻인지 알 수 있습니다.',
      'Дневник предлагает слова, но ваши могут подойти лучше. Если похоже на тесный ботинок, так и запишите. Даже через месяцы вы поймёте, что имели в виду.',
      '日记提供了一些词，但您自己的说法也许更贴切。如果感觉像鞋太紧，就把它加进列表。几个月后您仍会明白当时的意思。',
    ),
  },
  {
    id: 3,
    category_id: 2,
    drawing: 'cup',
    related: [5],
    title: translated(
      'Notes on a bad day',
      'Notizen an schlechten Tagen',
      'Notas en un mal día',
      'Noter un mauvais jour',
      '힘든 날의 기록',
      'Записи в плохой день',
      '难熬日子里的记录',
    ),
    description: translated(
      'Sample: a short record is enough.',
      'Beispiel: Ein kurzer Eintrag genügt.',
      'Ejemplo: basta un registro breve.',
      'Exemple : une note brève suffit.',
      '예시: 짧은 기록이면 충분합니다.',
      'Пример: хватит и короткой записи.',
      '示例：简短的记录就够了。',
    ),
    text: translated(
      'Nobody fills in a long form on a bad day. Move the slider, save, and put the phone away. The rest can be added later, or never.',
      'An einem schlechten Tag füllt niemand lange Formulare aus. Regler schieben, speichern, Handy weglegen. Der Rest lässt sich später ergänzen, oder nie.',
      'Nadie rellena un formulario largo en un mal día. Mueva el control, guarde y deje el teléfono. Lo demás puede añadirse más tarde, o nunca.',
      'Personne ne remplit un long formulaire un mauvais jour. Déplacez le curseur, enregistrez, posez le téléphone. Le reste peut attendre.',
      '힘든 날에 긴 양식을 채울 사람은 없습니다. 막대를 움직여 저장하고 휴대전화을 내려놓으세요. 나머지는 나중에 적어도 됩니다.',
      'В плохой день никто не заполняет длинных анкет. Сдвиньте ползунок, сохраните и отложите телефон. Остальное можно дописать потом.',
      '难熬的日子里没人愿意填长表格。拖动滑块，保存，放下手机。其余的可以以后再补。',
    ),
  },
  {
    id: 4,
    category_id: 3,
    drawing: 'list',
    related: [1],
    title: translated(
      'Before an appointment',
      'Vor dem Arzttermin',
      'Antes de la consulta',
      'Avant un rendez-vous',
      '진료를 앞두고',
      'Перед приёмом у врача',
      '就诊之前',
    ),
    description: translated(
      'Sample: bring your notes and questions.',
      'Beispiel: Notizen und Fragen mitbringen.',
      'Ejemplo: lleve sus notas y preguntas.',
      'Exemple : apportez notes et questions.',
      '예시: 기록과 질문을 챙기세요.',
      'Пример: возьмите записи и вопросы.',
      '示例：带上记录和问题。',
    ),
    text: translated(
      'Appointments are short, and weeks are hard to remember. A report of your diary shows what you tried and when. What to do about it is for you and your doctor to decide.',
      'Termine sind kurz, und Wochen merkt man sich schwer. Ein Bericht aus dem Tagebuch zeigt, was Sie wann versucht haben. Was daraus folgt, entscheiden Sie mit Ihrer Ärztin oder Ihrem Arzt.',
      'Las consultas son cortas y cuesta recordar semanas enteras. Un informe del diario muestra qué probó y cuándo. Qué hacer lo deciden usted y su médico.',
      'Les rendez-vous sont courts et les semaines difficiles à retenir. Un rapport du journal montre ce que vous avez essayé, et quand. La suite se décide avec votre médecin.',
      '진료는 짧고 지난 몇 주는 기억하기 어렵습니다. 보고서는 언제 무엇을 시도했는지 보여 줍니다. 그다음은 의사와 함께 결정하세요.',
      'Приём короткий, а вспомнить целые недели трудно. Отчёт из дневника покажет, что и когда вы пробовали. Что делать дальше, вы решите вместе с врачом.',
      '就诊时间很短，几周的情况又难以记全。日记报告会显示您何时尝试过什么。接下来怎么做，由您和医生决定。',
    ),
  },
  {
    id: 5,
    category_id: 4,
    drawing: 'people',
    related: [],
    title: translated(
      'Mira’s Sundays',
      'Miras Sonntage',
      'Los domingos de Mira',
      'Les dimanches de Mira',
      '미라의 일요일',
      'Воскресенья Миры',
      '米拉的星期天',
    ),
    description: translated(
      'Sample: a made-up story.',
      'Beispiel: eine erfundene Geschichte.',
      'Ejemplo: una historia inventada.',
      'Exemple : une histoire inventée.',
      '예시: 지어낸 이야기입니다.',
      'Пример: вымышленная история.',
      '示例：一个虚构的故事。',
    ),
    text: translated(
      'Mira thought all her days were alike. After six weeks of notes, the calendar showed lighter Sundays. She still doesn’t know why, but now she has a question to ask.',
      'Mira dachte, alle ihre Tage seien gleich. Nach sechs Wochen zeigte der Kalender leichtere Sonntage. Warum, weiß sie noch nicht, aber jetzt hat sie eine Frage.',
      'Mira creía que todos sus días eran iguales. Tras seis semanas de notas, el calendario mostró domingos más llevaderos. Aún no sabe por qué, pero ya tiene una pregunta.',
      'Mira croyait que tous ses jours se ressemblaient. Après six semaines, le calendrier a montré des dimanches plus légers. Elle ignore encore pourquoi, mais elle a une question à poser.',
      '미라는 매일이 똑같다고 생각했습니다. 6주 동안 기록하자 달력에 한결 나은 일요일들이 보였습니다. 이유는 아직 모르지만 물어볼 질문이 생겼습니다.',
      'Мира думала, что все её дни одинаковы. Через шесть недель календарь показал, что по воскресеньям легче. Почему, она пока не знает, но теперь ей есть о чём спросить.',
      '米拉以为每天都一样。记录六周后，日历显示星期天要轻松一些。她还不知道原因，但现在有了想问的问题。',
    ),
  },
];
