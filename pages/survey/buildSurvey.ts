import './texts';
import { Model, type Question } from 'survey-core';
import type { SurveyRecord } from '@/modules/Questionnaires/SurveyPage/contract';
import { balanceScales } from './balanceScales';
import { readNumbers } from './readNumbers';
import { escapeWords, sanitize } from './sanitize';

class SafeSurvey extends Model {
  /** The library's own hook comes too early: it fills answers into "{name}" afterwards. */
  override processHtml(html: string, reason?: string): string {
    return sanitize(super.processHtml(html, reason));
  }
}

function parseLayout(text: string): object {
  const value: unknown = JSON.parse(text);
  // A server may keep the layout as text.
  const layout: unknown = typeof value === 'string' ? JSON.parse(value) : value;
  if (typeof layout !== 'object' || layout === null) throw new Error('The layout is no object');
  // A cookie would lock the form after its first completion, and in a browser the page may not even read one.
  return { ...layout, cookieName: undefined };
}

/** The page reaches no address, so such a question would lack its choices or its picture. */
function needsNetwork(question: Question): boolean {
  let isFound = false;
  JSON.stringify(question.toJSON(), (key, value: unknown) => {
    if (key === 'choicesByUrl' || (key === 'choicesLazyLoadEnabled' && value)) isFound = true;
    if (key !== 'imageLink' || !value) return value;
    // A picture can differ by language.
    const links: unknown[] = typeof value === 'object' ? Object.values(value) : [value];
    if (links.some((link) => !String(link).startsWith('data:'))) isFound = true;
    return value;
  });
  return isFound;
}

/** The library leaves out a question that it doesn't know, also a required one. An unknown setting hides none. */
function isWhole(survey: Model): boolean {
  const errors = (survey.jsonErrors ?? []).filter(({ type }) => type !== 'unknownproperty');
  return errors.length === 0 && survey.state !== 'empty' && !survey.getAllQuestions().some(needsNetwork);
}

/** The form with its answers. Throws for a layout that it can't show whole. */
export function buildSurvey(
  layout: string,
  { status, answers, language, unclear_number }: SurveyRecord,
): Model {
  const survey = new SafeSurvey();
  survey.onTextMarkdown.add((_survey, options) => {
    const text = escapeWords(options.text);
    if (/<\/?[a-z][^<>]*>/i.test(text)) options.html = sanitize(text);
  });
  survey.onNavigateToUrl.add((_survey, options) => (options.allow = false));
  survey.fromJSON(parseLayout(layout));
  survey.locale = language.toLowerCase();
  readNumbers(survey, language, unclear_number);
  balanceScales(survey);
  // The app may be closed in the middle of a sentence.
  survey.textUpdateMode = 'onTyping';
  // It is the app that thanks, once the server has the result.
  survey.showCompletePage = false;
  if (status === 'RECENTLY COMPLETED') survey.readOnly = true;
  if (answers) survey.data = answers;
  if (!isWhole(survey)) throw new Error('The layout cannot be shown whole');
  return survey;
}
