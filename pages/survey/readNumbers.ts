import { type Model, type Question, QuestionTextModel } from 'survey-core';
import { decimalMarkOf, readDecimal, withMark } from '@/core/decimals';

/** What stands in the fields for numbers. */
const typed = new WeakMap<object, string>();
let mark = '.';

function isNumber(question: Question): boolean {
  return question instanceof QuestionTextModel && question.inputType === 'number';
}

/** The number as the form stores it; null for what can't be understood. Unlike a dose it may be below zero. */
function read(text: string): string | null {
  const [, minus = '', rest = ''] = /^\s*([-−]?)(.*)$/s.exec(text) ?? [];
  const number = readDecimal(rest, mark);
  return number && minus ? `-${number}` : number;
}

function isUnclear(question: Question): boolean {
  return isNumber(question) && read(typed.get(question) ?? '') === null;
}

/**
 * The library draws these questions as the browser's field for numbers, which drops the comma of "2,5" and gives 25.
 * They become text fields: `inputValue` is what the library puts into a field and takes from it.
 */
const library = Object.getOwnPropertyDescriptor(QuestionTextModel.prototype, 'inputValue')!;
Object.defineProperty(QuestionTextModel.prototype, 'inputValue', {
  ...library,
  get(this: QuestionTextModel) {
    if (!isNumber(this)) return library.get!.call(this) as unknown;
    const text = typed.get(this);
    const isShown = text !== undefined && String(this.value ?? '') === (read(text) ?? '');
    return isShown ? text : withMark((this.value as number | undefined) ?? '', mark);
  },
  set(this: QuestionTextModel, text: string) {
    if (!isNumber(this)) return library.set!.call(this, text);
    typed.set(this, text);
    this.value = read(text) || undefined;
  },
});

/** Lets the form's questions for a number read what the language writes, and keep what can't be understood. */
export function readNumbers(survey: Model, language: string, unclearText: string): void {
  mark = decimalMarkOf(language);
  survey.onValidateQuestion.add((_survey, options) => {
    if (isUnclear(options.question)) options.error = unclearText;
  });
  survey.onAfterRenderQuestionInput.add((_survey, { question, htmlElement }) => {
    if (!isNumber(question) || !(htmlElement instanceof HTMLInputElement)) return;
    htmlElement.type = 'text';
    htmlElement.inputMode = 'decimal';
    htmlElement.value = String((question as QuestionTextModel).inputValue);
    // The library doesn't tell of a text that leaves the value as it is.
    htmlElement.addEventListener('input', () => typed.set(question, htmlElement.value));
    htmlElement.addEventListener('blur', () => {
      if (isUnclear(question) || question.errors.length > 0) question.validate();
    });
  });
}
