/*
 * Turns the server's list into sorted sections of rows, and picks from them what is due or what a
 * link means. `mapQuestionnaires` comes first, since the functions that count and find take its
 * sections. `withoutEntry` works on the server's form instead, so that its result can be stored
 * and mapped again like a fresh list.
 */
import { collatorOf } from '@/core/catalogs/collatorOf';
import { formatString } from '@/core/catalogs/StringCatalog';
import { dayOf, wallTime } from '@/core/dates/clock';
import {
  type InstitutionQuestionnaires,
  isDue,
  isUpdate,
  type Questionnaire,
  type QuestionnaireEntry,
  type QuestionnaireRequest,
  type QuestionnaireResponse,
  type QuestionnaireSection,
  type QuestionnaireStatus,
} from './model';
import { Questionnaires } from './texts';

const statusOrder: readonly QuestionnaireStatus[] = [
  'INCOMPLETE',
  'TO BE UPDATED',
  'TO BE COMPLETED',
  'RECENTLY COMPLETED',
];

function getStatusOrder(status: QuestionnaireStatus): number {
  // `indexOf` would give -1 for an unknown status and put it first; the length, 4, puts it last.
  return statusOrder.includes(status) ? statusOrder.indexOf(status) : statusOrder.length;
}

export function getStatusString(status: QuestionnaireStatus): string {
  switch (status) {
    case 'INCOMPLETE':
    case 'TO BE COMPLETED':
      return Questionnaires.text('questionnaire_status_to_be_completed');
    case 'TO BE UPDATED':
      return Questionnaires.text('questionnaire_status_to_be_updated');
    case 'RECENTLY COMPLETED':
      return Questionnaires.text('questionnaire_status_recently_completed');
    default:
      return 'NONE';
  }
}

/** The local midnight at which the due date begins. */
export function dueTimeOf(request: QuestionnaireRequest | undefined): number | undefined {
  // Without a request or date the text can't be parsed, and NaN becomes undefined. "2024-03-09" is
  // first read as midnight in UTC, then `wallTime` finds the moment at which the local clock shows
  // the same.
  const reading = Date.parse(`${request?.due_date?.slice(0, 10)}T00:00:00Z`);
  return Number.isNaN(reading) ? undefined : wallTime(reading);
}

/** What the clock showed where the response was given. */
function readingOf(response: QuestionnaireResponse | undefined): number | undefined {
  return response?.timing ? response.timing + (response.offset ?? 0) : undefined;
}

function lastCompleted({ request: requests = [], responses = [] }: Questionnaire): number {
  const readings = responses.flatMap((response) => {
    // A response counts unless its request is known and still open; one that no request names
    // counts too. Those without a timing drop out.
    const request = requests.find(({ response_id }) => response_id === response.response_id);
    return request && !request.completed ? [] : (readingOf(response) ?? []);
  });
  // `Math.max` of nothing is -Infinity, hence the 0 for a questionnaire that was never completed.
  return readings.length > 0 ? wallTime(Math.max(...readings)) : 0;
}

function entriesOf(questionnaire: Questionnaire): QuestionnaireEntry[] {
  const last_completed = lastCompleted(questionnaire);
  // One questionnaire gives a row for each of its statuses, all with the same `last_completed`.
  // Empty ids become undefined, which `withoutEntry` relies on when it compares them. A completed
  // request is left out, so its due date no longer affects the order.
  return (questionnaire.statuses ?? [])
    .filter(({ status }) => status !== 'NONE')
    .map((record) => {
      const request = questionnaire.request?.find(({ request_id }) => request_id === record.request);
      return {
        questionnaire,
        name: questionnaire.name,
        status: record.status,
        request_id: record.request || undefined,
        response_id: record.response || undefined,
        request: request?.completed ? undefined : request,
        response: questionnaire.responses?.find(({ response_id }) => response_id === record.response),
        last_completed,
      };
    });
}

/** Whatever has no date stands behind the dated ones. */
function compareDates(a: number | undefined, b: number | undefined, order: 1 | -1): number {
  // With a date on one side only, the result is 1 or -1 whatever `order` says. With none on either
  // side it is 0, and the next comparison decides.
  if (a === undefined || b === undefined) return Number(a === undefined) - Number(b === undefined);
  return order * (a - b);
}

function dayOfResponse({ response }: QuestionnaireEntry): number | undefined {
  // Reduced to the day, so that two responses of the same day tie and are sorted by name.
  const reading = readingOf(response);
  return reading && dayOf(reading);
}

/**
 * The first difference that isn't 0 decides: status, earlier due date, later day of response, then
 * name in the app's language.
 */
function compareEntries(a: QuestionnaireEntry, b: QuestionnaireEntry): number {
  return (
    getStatusOrder(a.status) - getStatusOrder(b.status) ||
    compareDates(dueTimeOf(a.request), dueTimeOf(b.request), 1) ||
    compareDates(dayOfResponse(a), dayOfResponse(b), -1) ||
    collatorOf(Questionnaires.getLanguage()).compare(a.name, b.name)
  );
}

/** One section for each institution that has something to show, with what needs the user first. */
export function mapQuestionnaires(list: readonly InstitutionQuestionnaires[]): QuestionnaireSection[] {
  // `sort` works in place, but on the new array from `flatMap`, so the list passed in, which may
  // be the stored one, keeps its order.
  return list
    .map(({ institution_id, title, organization, questionnaires }) => ({
      institution_id,
      title: formatString(Questionnaires.text('questionnaires_section_header'), title, organization ?? ''),
      questionnaires: (questionnaires ?? []).flatMap(entriesOf).sort(compareEntries),
    }))
    .filter((section) => section.questionnaires.length > 0);
}

export function allEntries(sections: readonly QuestionnaireSection[]): QuestionnaireEntry[] {
  return sections.flatMap((section) => section.questionnaires);
}

/** All that is due, in the list's order. A questionnaire is to be completed once, however many ask for it. */
export function makeQuestionnairesSet(sections: readonly QuestionnaireSection[]): QuestionnaireEntry[] {
  const asked = new Set<string>();
  return allEntries(sections).filter((entry) => {
    // Updates pass at once and are not noted in `asked`, so a questionnaire can be walked both as
    // an update and as one to complete. What isn't due is dropped here.
    if (!isDue(entry) || isUpdate(entry)) return isUpdate(entry);
    const nid = entry.questionnaire.questionnaire_nid;
    const isFirst = !asked.has(nid);
    asked.add(nid);
    return isFirst;
  });
}

/** The server's list without the status that an entry stands for. */
export function withoutEntry(
  list: readonly InstitutionQuestionnaires[],
  { questionnaire: { institution_id, questionnaire_nid }, status, response_id }: QuestionnaireEntry,
): InstitutionQuestionnaires[] {
  function strike(other: Questionnaire): Questionnaire {
    if (other.institution_id !== institution_id || other.questionnaire_nid !== questionnaire_nid)
      return other;
    // The request isn't compared: two records "TO BE COMPLETED" without a response both go when
    // one is sent, just as they count once above. An update is told from another by its response.
    const statuses = other.statuses?.filter(
      (record) => record.status !== status || (record.response || undefined) !== response_id,
    );
    return { ...other, statuses };
  }
  return list.map((clinic) => ({ ...clinic, questionnaires: clinic.questionnaires?.map(strike) }));
}

const UPDATE_PREFIX = 'U_';

/** The entry that a link names: by "U_" and its nid an update, by the nid alone preferably another one. */
export function findLinkedEntry(
  sections: readonly QuestionnaireSection[],
  institutionId: string,
  questionnaireId: string,
): QuestionnaireEntry | undefined {
  const wantsUpdate = questionnaireId.startsWith(UPDATE_PREFIX);
  const nid = wantsUpdate ? questionnaireId.slice(UPDATE_PREFIX.length) : questionnaireId;
  const entries = allEntries(sections.filter((section) => section.institution_id === institutionId)).filter(
    ({ questionnaire }) => questionnaire.questionnaire_nid === nid,
  );
  // Rows are already sorted, so a bare nid gets the one to complete before a completed one. The
  // fallback matters only for a bare nid; with the prefix it finds nothing new.
  return entries.find((entry) => isUpdate(entry) === wantsUpdate) ?? entries.find(isUpdate);
}
