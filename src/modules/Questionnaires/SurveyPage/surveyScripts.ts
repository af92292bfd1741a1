/*
 * Builds the script text that hands a questionnaire to the survey page and reads the messages
 * which that page posts back. An entry, with any partial answers, becomes a record; the record
 * then travels with the layout into two page calls. Whatever comes back is narrowed to a changed
 * answer, a finished result or a failure.
 */
import { localeTag } from '@/core/catalogs/languages';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { formatString } from '@/core/catalogs/StringCatalog';
import { formatReading } from '@/core/dates';
import { callInPage, parseMessage } from '@/core/pageScripts';
import { isObject } from '@/core/persistence/shape';
import {
  isCompleted,
  isUpdate,
  type QuestionnaireDetail,
  type QuestionnaireEntry,
  type QuestionnaireProgress,
} from '../model';
import { Questionnaires } from '../texts';
import type { SurveyPage, SurveyPageMessage, SurveyRecord } from './contract';

function surveyCall<Name extends keyof SurveyPage>(name: Name, ...values: Parameters<SurveyPage[Name]>) {
  return callInPage(name, ...values);
}

/** Who gave the earlier response, and when. */
function noticeOf(entry: QuestionnaireEntry): string | null {
  // A missing response or a zero timing gives no notice. The offset is added before formatting:
  // 7,200,000 makes the time read two hours past `timing`.
  const { completed_by = '', timing, offset } = entry.response ?? {};
  if (!timing) return null;
  const time = formatReading(Number(timing) + (offset ?? 0), 'medium', 'short');
  if (isCompleted(entry)) {
    return formatString(Questionnaires.text('questionnaire_completed_by'), completed_by, time);
  }
  const origin = formatString(Questionnaires.text('questionnaire_completed_by_update'), completed_by, time);
  return `${Questionnaires.text('questionnaire_completed_update_response')}\n${origin}`;
}

export function surveyRecord(entry: QuestionnaireEntry, progress?: QuestionnaireProgress): SurveyRecord {
  const texts = {
    language: localeTag(Questionnaires.getLanguage()),
    unclear_number: SharedStrings.text('number_field_unclear_error'),
  };
  // Partial answers win over the entry's own status and its earlier response, so even a begun
  // update opens as INCOMPLETE and without a notice.
  if (progress) return { status: 'INCOMPLETE', answers: progress, completed_by: null, ...texts };
  if (!isUpdate(entry) && !isCompleted(entry)) return { status: entry.status, completed_by: null, ...texts };
  const earlier = entry.response?.response;
  const answers = isObject(earlier) ? earlier : {};
  return { status: entry.status, answers, completed_by: noticeOf(entry), ...texts };
}

export function surveyScript(
  { styles = '', layout_code }: QuestionnaireDetail,
  record: SurveyRecord,
): string {
  return surveyCall('loadStyle', styles) + surveyCall('loadSurvey', JSON.stringify(layout_code), record);
}

/** Undefined for whatever the contract doesn't name. */
export function readSurveyMessage(text: string): SurveyPageMessage | undefined {
  const message = parseMessage(text);
  if (!message) return undefined;
  const { name, value, result, failed } = message;
  // The presence of a key decides, not its value. An answer that was cleared may come as null or
  // with `oldValue` alone, and still passes on its name with an undefined value.
  if (typeof name === 'string' && ('value' in message || 'oldValue' in message)) {
    return { name, value: value ?? undefined };
  }
  if (isObject(result)) return { result };
  return failed === true ? { failed } : undefined;
}
