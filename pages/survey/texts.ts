/*
 * Loads the survey library's translations and then overwrites some of their messages in place.
 * Importing the module is enough, as all its work happens while it loads. The language imports
 * have to come first, since the loop at the end writes into the tables that they register. A
 * language without corrections, such as German, keeps the library's wording.
 */
import 'survey-core/i18n/french';
import 'survey-core/i18n/german';
import 'survey-core/i18n/korean';
import 'survey-core/i18n/russian';
import 'survey-core/i18n/simplified-chinese';
import 'survey-core/i18n/spanish';
import { getLocaleStrings, type surveyStrings } from 'survey-core';

/**
 * The keys come from the library's own table, so the compiler rejects a misspelled one.
 * Placeholders such as {0} are filled in by the library and must stay in the text.
 */
type Corrections = Partial<Record<keyof typeof surveyStrings, string>>;

/** Laid over those of the library's own texts that mislead, or that a patient can't make out. */
const corrections: Readonly<Record<string, Corrections>> = {
  es: {
    otherRequiredError: 'Escriba su respuesta en «Otro».',
    numericError: 'Escriba un número.',
    minError: 'El valor no puede ser menor que {0}.',
    maxError: 'El valor no puede ser mayor que {0}.',
    requiredInAllRowsError: 'Responda en todas las filas.',
    textMinLength: 'Escriba al menos {0} caracteres.',
    textMaxLength: 'Escriba como máximo {0} caracteres.',
    textMinMaxLength: 'Escriba entre {0} y {1} caracteres.',
    minSelectError: 'Elija al menos {0} opciones.',
    maxSelectError: 'Elija como máximo {0} opciones.',
    filterStringPlaceholder: 'Escriba para buscar…',
  },
  fr: { textMaxLength: 'Merci de saisir au plus {0} caractères.' },
  ko: {
    otherRequiredError: '‘기타’의 내용을 적어 주세요.',
    minSelectError: '{0}개 이상 선택해 주세요.',
    maxSelectError: '{0}개까지만 선택해 주세요.',
    filterStringPlaceholder: '검색어 입력…',
    dontKnowItemText: '모름',
  },
  ru: {
    textMinLength: 'Введите не меньше символов: {0}',
    textMaxLength: 'Введите не больше символов: {0}',
    textMinMaxLength: 'Введите от {0} до {1} символов.',
    minSelectError: 'Выберите не меньше вариантов: {0}',
    maxSelectError: 'Выберите не больше вариантов: {0}',
  },
  'zh-cn': { otherRequiredError: '请写出“其他答案”的内容' },
};

for (const [language, texts] of Object.entries(corrections)) {
  // Changes the library's own table, so texts that aren't named here remain as they were.
  Object.assign(getLocaleStrings(language) as Corrections, texts);
}
