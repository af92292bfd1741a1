import * as v from 'valibot';
import { isObject } from '../../persistence/shape';
import { empty, ignored, maybe, numberOrText, numeric, open, operation, readableItems } from './operation';

const text = v.string();
const id = v.pipe(numberOrText, v.transform(String));
const flag = v.pipe(
  v.union([v.boolean(), numeric]),
  v.transform((value) => Boolean(value)),
);

const request = open({
  request_id: id,
  response_id: maybe(id),
  /** "YYYY-MM-DD". */
  due_date: maybe(text),
  completed: maybe(flag),
});

const response = open({
  response_id: id,
  timing: maybe(numeric),
  /** Milliseconds east of UTC at that time. */
  offset: maybe(numeric),
  completed_by: maybe(text),
  /** The answers by the question's name. */
  response: v.optional(v.unknown()),
});

/** It names the request and the response that it is about, if any. */
const status = open({ status: text, request: maybe(id), response: maybe(id) });

const questionnaire = open({
  questionnaire_nid: id,
  institution_id: id,
  name: text,
  statuses: maybe(readableItems('status', status)),
  request: maybe(readableItems('request', request)),
  responses: maybe(readableItems('response', response)),
});

const institution = open({
  institution_id: id,
  /** The clinic's name. */
  title: text,
  organization: maybe(text),
  questionnaires: maybe(readableItems('questionnaire', questionnaire)),
});

const ids = { institution_id: text, questionnaire_id: text };

/** Not `v.record`, which would drop the answer to a question called "constructor". */
const answers = v.custom<Record<string, unknown>>(isObject);

export const questionnaireOperations = {
  questionnaireGetQuestionnairesPost: operation(
    '/questionnaire/getQuestionnaires',
    empty,
    readableItems('clinic', institution),
    { sendsLanguage: false },
  ),
  questionnaireGetQuestionnairePost: operation(
    '/questionnaire/getQuestionnaire',
    v.object(ids),
    open({ layout_code: v.optional(v.unknown()), styles: maybe(text) }),
  ),
  questionnaireSubmitQuestionnairePost: operation(
    '/questionnaire/submitQuestionnaire',
    v.object({
      ...ids,
      response: answers,
      timing: v.number(),
      offset: v.number(),
      /** Milliseconds that the user spent on it. */
      duration: v.number(),
      /** The response that this one replaces. */
      response_id: v.optional(text),
    }),
    ignored,
  ),
};
