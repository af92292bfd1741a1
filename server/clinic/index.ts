/*
 * Serves a made-up clinic to accounts marked as institution members: it lists the questionnaires,
 * gives out the layout of one and stores the answers sent. The questionnaires come from the
 * samples, and the table holds only what patients have sent. The list merges both, and a sent
 * response takes the place of the sample's own answers and status.
 */
import { accountOf, userContent, users } from '../accounts/user';
import type { Area, Call } from '../frame/area';
import { Refusal } from '../frame/Refusal';
import { type Sample, sampleClinic, samples } from './samples';

const DAY = 86_400_000;

interface Response {
  readonly timing: number;
  readonly offset: number;
  readonly response: unknown;
}

const isPatient = (call: Call) => userContent(accountOf(call)).is_institution_member === 1;

/** Each sample is asked for once, so a patient has one request for it and at most one response. */
const idOf = ({ account }: Call, { nid }: Sample) => `${account}0${nid}`;

/**
 * Both calls that name a questionnaire pass through here. An unknown questionnaire, a wrong
 * institution and a caller who is no member all get the same refusal.
 */
function findSample(call: Call, ids: { institution_id: string; questionnaire_id: string }): Sample {
  const sample = samples.find(({ nid }) => nid === ids.questionnaire_id);
  if (sample && ids.institution_id === sampleClinic.institution_id && isPatient(call)) return sample;
  throw new Refusal('invalidRequest');
}

function sentResponse({ db, account }: Call, { nid }: Sample): Response | undefined {
  const sql = 'SELECT content FROM clinic_responses WHERE account = ? AND questionnaire = ?';
  const row = db.find<{ content: string }>(sql, account, nid);
  return row && JSON.parse(row.content);
}

/** A sample as it stands for the caller. Its dates count from the sign-up. */
function questionnaireOf(call: Call, sample: Sample) {
  const { created } = users.head(call);
  const id = idOf(call, sample);
  const sent = sentResponse(call, sample);
  const { earlierAnswers } = sample;
  // Until something is sent, sample 12 shows its earlier answers, dated three days before the
  // sign-up. Sample 11 has none, so its response_id is '' and its responses are empty.
  const response =
    sent ?? (earlierAnswers && { timing: created - 3 * DAY, offset: 0, response: earlierAnswers });
  const status = sent ? 'RECENTLY COMPLETED' : sample.status;
  const response_id = response ? id : '';
  // Counted in UTC: a sign-up on the 1st is due on the 8th.
  const due_date = new Date(created + 7 * DAY).toISOString().slice(0, 10);
  return {
    questionnaire_nid: sample.nid,
    institution_id: sampleClinic.institution_id,
    name: sample.name,
    statuses: [{ status, request: id, response: response_id }],
    request: [{ request_id: id, response_id, due_date, completed: status === 'RECENTLY COMPLETED' }],
    responses: response ? [{ ...response, response_id, completed_by: accountOf(call).email }] : [],
  };
}

export const clinic: Area = {
  tables: `
    CREATE TABLE IF NOT EXISTS clinic_responses (
      account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
      questionnaire TEXT NOT NULL,
      content TEXT NOT NULL,
      PRIMARY KEY (account, questionnaire));`,

  handlers: {
    questionnaireGetQuestionnairesPost: (call) =>
      isPatient(call)
        ? [{ ...sampleClinic, questionnaires: samples.map((sample) => questionnaireOf(call, sample)) }]
        : [],

    questionnaireGetQuestionnairePost(call, ids) {
      const { name, layout } = findSample(call, ids);
      return { layout_code: { title: name, ...layout(call.language) } };
    },

    questionnaireSubmitQuestionnairePost(call, request) {
      const sample = findSample(call, request);
      const { response, timing, offset, duration, response_id = idOf(call, sample) } = request;
      // The id contains the caller's account, so another patient's is refused: account 7 and
      // sample 11 make '7011'. One left out defaults to the caller's own.
      if (response_id !== idOf(call, sample)) throw new Refusal('invalidRequest');
      const content = JSON.stringify({ response, timing, offset, duration });
      // The primary key makes a second submission replace the first.
      call.db.run(
        'INSERT OR REPLACE INTO clinic_responses VALUES (?, ?, ?)',
        call.account,
        sample.nid,
        content,
      );
    },
  },
};
