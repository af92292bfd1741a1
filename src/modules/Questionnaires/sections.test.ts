/*
 * Checks how the server's list becomes sorted rows, and what is then counted as due or found by a
 * link. The helpers build small clinics whose questionnaires differ only in what a case is about.
 */
import type { InstitutionQuestionnaires, Questionnaire } from './model';
import { allEntries, findLinkedEntry, makeQuestionnairesSet, mapQuestionnaires } from './sections';

const [DUE, UPDATE, DONE] = ['TO BE COMPLETED', 'TO BE UPDATED', 'RECENTLY COMPLETED'];

function questionnaire(name: string, statuses: string[], rest: Partial<Questionnaire> = {}): Questionnaire {
  // Each status points to request "q" and response "r". `dueOn` and `answeredAt` use the same ids,
  // and without that match their dates would not reach the row.
  const records = statuses.map((status) => ({ status, request: 'q', response: 'r' }));
  return { questionnaire_nid: name, institution_id: '1', name, statuses: records, ...rest };
}

const sectionsOf = (...clinics: Questionnaire[][]) =>
  mapQuestionnaires(
    clinics.map((questionnaires, index): InstitutionQuestionnaires => {
      // Clinics are numbered from 1 by position, while the questionnaires keep institution "1"
      // unless a case overrides it.
      return { institution_id: String(index + 1), title: 'Clinic', organization: 'Trust', questionnaires };
    }),
  );

const dueOn = (due_date: string, completed = false) => ({
  request: [{ request_id: 'q', due_date, completed }],
});
const answeredAt = (time: string) => ({
  responses: [{ response_id: 'r', timing: Date.parse(time), offset: 0 }],
});

// Names run against the expected order, so a comparison that is skipped shows up. In the last case
// 01:00 and 23:00 fall on one day and the name decides; "ä" before "B" needs a collator, as plain
// string order would reverse them.
test.each<[string, Questionnaire, Questionnaire]>([
  ['an update before one to complete', questionnaire('b', [UPDATE]), questionnaire('a', [DUE])],
  ['a known status before another', questionnaire('b', [DONE]), questionnaire('a', ['LATER'])],
  [
    'the earlier due date',
    questionnaire('b', [DUE], dueOn('2024-03-09')),
    questionnaire('a', [DUE], dueOn('2024-03-10')),
  ],
  ['what has a due date', questionnaire('b', [DUE], dueOn('2024-03-09')), questionnaire('a', [DUE])],
  [
    'the later response',
    questionnaire('b', [DONE], answeredAt('2024-03-10T01:00Z')),
    questionnaire('a', [DONE], answeredAt('2024-03-09T23:00Z')),
  ],
  [
    'on one day, the name',
    questionnaire('ä', [DONE], answeredAt('2024-03-10T01:00Z')),
    questionnaire('B', [DONE], answeredAt('2024-03-10T23:00Z')),
  ],
])('first comes %s', (_case, first, second) => {
  expect(allEntries(sectionsOf([second, first])).map(({ name }) => name)).toEqual([first.name, second.name]);
});

test('an institution with nothing to show has no section', () => {
  const sections = sectionsOf(
    [questionnaire('a', ['NONE']), questionnaire('b', [])],
    [questionnaire('c', [DUE])],
  );
  expect(sections).toMatchObject([{ institution_id: '2', title: 'Questionnaires for Clinic at Trust' }]);
});

test('a completed request has no due date, and a response to an open one is no completion', () => {
  // The first response reads 23:00 plus two hours, so 01:00 on 2 March. The second is later but
  // answers a request that is still open, and must not count.
  const responses = [
    { response_id: 'old', timing: Date.parse('2024-03-01T23:00Z'), offset: 7_200_000 },
    { response_id: 'r', timing: Date.parse('2024-03-05T10:00Z'), offset: 0 },
  ];
  const request = [
    { request_id: 'q', response_id: 'old', due_date: '2024-03-02', completed: true },
    { request_id: 'open', response_id: 'r', completed: false },
  ];
  const [entry] = allEntries(sectionsOf([questionnaire('a', [DONE], { request, responses })]));
  expect(entry).toMatchObject({ request: undefined, last_completed: new Date(2024, 2, 2, 1).getTime() });
});

// Repeated requests to complete shrink to one, even across clinics, while each update stays. In
// the fourth case the first clinic's row comes first, and the second clinic adds only its update.
test.each<[string[][], string[]]>([
  [[[DUE, DUE]], [DUE]],
  [[[DUE, UPDATE, DONE]], [UPDATE, DUE]],
  [[[UPDATE, UPDATE]], [UPDATE, UPDATE]],
  [
    [[DUE], [DUE, UPDATE]],
    [DUE, UPDATE],
  ],
  [[[DONE, 'NONE']], []],
])('one questionnaire that clinics list as %j is walked as %j', (clinics, walked) => {
  const sections = sectionsOf(...clinics.map((statuses) => [questionnaire('a', statuses)]));
  expect(makeQuestionnairesSet(sections).map(({ status }) => status)).toEqual(walked);
});

// A bare id prefers a row that isn't an update and falls back to one; with "U_" nothing but an
// update will do.
test.each<[string, string, string[], string | undefined]>([
  ['1', 'a', [DONE, UPDATE, DUE], DUE],
  ['1', 'a', [UPDATE], UPDATE],
  ['1', 'U_a', [DUE, UPDATE], UPDATE],
  ['1', 'U_a', [DUE], undefined],
  ['2', 'a', [DUE], undefined],
])('a link to %s/%s finds among %j: %s', (institution, id, statuses, found) => {
  expect(findLinkedEntry(sectionsOf([questionnaire('a', statuses)]), institution, id)?.status).toBe(found);
});
