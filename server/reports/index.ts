/*
 * Generates reports, lists them and serves them as PDF files. A request is settled into finished
 * content and stored at once, then announced by mail and push; the PDF is drawn from the stored
 * content each time a link is opened. To download, the account first asks for a link, whose secret
 * then stands in for the token. The days are chosen after filtering, so a report without a given
 * range spans only the entries that the filter let through.
 */
import { randomUUID } from 'node:crypto';
import { dayText } from '@/core/dates/clock';
import type { ApiReportGenerateObject, PreviousReport } from '@/core/server/operations/reports';
import { accountOf } from '../accounts/user';
import { entriesSince } from '../diary/entries';
import { medicationDetails } from '../diary/medications';
import { lists } from '../diary/model';
import { profileRecord } from '../diary/profile';
import type { Area, Call } from '../frame/area';
import { toLanguage } from '../frame/languages';
import { Refusal } from '../frame/Refusal';
import { hashSecret, newSecret } from '../frame/secrets';
import { sendPush } from '../push';
import { contentOf, rangeOf } from './content';
import { filterEntries } from './filter';
import type { Diary, ReportContent } from './model';
import { drawReport } from './pdf/drawReport';
import { sampleContent } from './sample';
import { texts } from './texts';
import { wordingOf } from './wording';

/** A link works without a token, so it is random and doesn't last. */
const LINK_LIFETIME = 10 * 60_000;

/** What the app's filter shows. */
function diaryOf(call: Call, { filter_settings }: ApiReportGenerateObject): Diary {
  // An account without a profile record gets an empty one, so the steps below need no check.
  const profile = profileRecord(call).content ?? {};
  // Pairs each medication's name in the list with its translation into the language of the call.
  // One without a translation adds no pair, and the cards then show the name from the entry.
  const names = lists.read(call).alleviating_factor.items.flatMap(({ fid, value }): [string, string][] => {
    const translations = medicationDetails(fid, profile.medications ?? []).value_translations;
    const translation = translations?.find(({ language }) => language === call.language);
    return translation ? [[value, translation.value]] : [];
  });
  // Deleted entries are still among the results and have to be left out here.
  const entries = entriesSince(call, 0).flatMap(({ content }) => (content.deleted ? [] : content));
  return { entries: filterEntries(entries, filter_settings), profile, medicationNames: new Map(names) };
}

/**
 * Stores the report and returns its uuid. The clock is read through `settings.now`, like the other
 * times in this file.
 */
function generate(call: Call, request: ApiReportGenerateObject): string {
  const { db, account, settings, language } = call;
  const diary = diaryOf(call, request);
  const range = rangeOf(request, diary, settings.now());
  // The offset is added before the time is written as UTC, so the text shows the user's own clock:
  // 20:30 UTC with an offset of two hours reads 22:30.
  const clock = new Date(settings.now() + request.time_offset).toISOString();
  // What the app sees in its list of reports. `generated_at` is cut after the minutes, and its
  // only colon becomes a hyphen, so 22:30 is written 22-30.
  const listed: PreviousReport = {
    uuid: randomUUID(),
    generated_at: clock.slice(0, 16).replace('T', ' ').replace(':', '-'),
    start_date: dayText(range[0]),
    end_date: dayText(range[1]),
    summary: Boolean(request.pain_summary),
    profile: Boolean(request.patient_profile),
    records: Boolean(request.pain_details),
    charts: Boolean(request.charts_view),
    timeline: Boolean(request.timeline_view),
    calendar: Boolean(request.calendar_view),
  };
  const content = contentOf(request, diary, range, wordingOf(language));
  // Two texts are kept: the short one answers the list without reading the content, the long one
  // is all that the PDF needs.
  db.run(
    'INSERT INTO reports VALUES (?, ?, ?, ?, ?)',
    db.newId(),
    account,
    listed.uuid,
    JSON.stringify(listed),
    JSON.stringify(content),
  );
  return listed.uuid;
}

function announce(call: Call, uuid: string): void {
  const link = `brv://report/${uuid}`;
  const [title, message] = [texts.ready[call.language], texts.openIt[call.language]];
  const mail = { to: accountOf(call).email, subject: title, text: message, link };
  // A mail can't be taken back, so it waits for the commit. The push message is a row in the same
  // database and can be written right away.
  call.db.afterCommit(() => call.settings.sendMail(mail));
  sendPush(call, { title, message, data: { urlToOpen: link } });
}

/** Another account's report is refused like one that doesn't exist. */
function ownReport({ db, account }: Call, key: 'id' | 'uuid', value: string | number) {
  // A column name can't be a bound parameter, so `key` goes into the text of the query, and its
  // type admits just two names. The value is bound.
  const sql = `SELECT id, listed FROM reports WHERE account = ? AND ${key} = ?`;
  const row = db.find<{ id: number; listed: string }>(sql, account, value);
  if (!row) throw new Refusal('unknownReport');
  return { id: row.id, ...(JSON.parse(row.listed) as PreviousReport) };
}

/**
 * Draws anew on each call and keeps no file. `no-store` asks the receiver not to keep the answer
 * in a cache either.
 */
async function pdfResponse(content: ReportContent): Promise<Response> {
  const headers = { 'Content-Type': 'application/pdf', 'Cache-Control': 'no-store' };
  return new Response(await drawReport(content), { headers });
}

export const reports: Area = {
  tables: `
    CREATE TABLE IF NOT EXISTS reports (
      id INTEGER PRIMARY KEY,
      account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
      uuid TEXT NOT NULL UNIQUE,
      listed TEXT NOT NULL,
      content TEXT NOT NULL);
    CREATE TABLE IF NOT EXISTS report_links (
      hash TEXT PRIMARY KEY,
      report INTEGER NOT NULL REFERENCES reports ON DELETE CASCADE,
      expires INTEGER NOT NULL);`,

  handlers: {
    // `generate` runs first, as an argument, so the report is stored before anything announces it.
    coreGenerateReportPost: (call, request) => announce(call, generate(call, request)),

    coreListUserReportsPost: ({ db, account }) =>
      db
        .all<{ listed: string }>('SELECT listed FROM reports WHERE account = ? ORDER BY id DESC', account)
        .map(({ listed }) => JSON.parse(listed)),

    // Turns the numeric id into the uuid that the download asks for.
    coreGetReportUuidPost: (call, { report_id }) => ({ report_uuid: ownReport(call, 'id', report_id).uuid }),

    coreDownloadUserReportPost(call, { report_uuid }) {
      const { db, settings } = call;
      // Comes before the link is made, so an account gets links to its own reports only.
      const { id, generated_at } = ownReport(call, 'uuid', report_uuid);
      // The secret leaves in the link alone; the table gets its hash, so the stored rows can't be
      // turned back into links.
      const secret = newSecret();
      // Each new link clears away the expired ones of all accounts.
      db.run('DELETE FROM report_links WHERE expires <= ?', settings.now());
      db.run(
        'INSERT INTO report_links VALUES (?, ?, ?)',
        hashSecret(secret),
        id,
        settings.now() + LINK_LIFETIME,
      );
      // The app replaces a file of the same name, so each report has its own.
      return { link: `${settings.address}/reports/${secret}/Brelvio-${generated_at.slice(0, 10)}-${id}.pdf` };
    },
  },

  routes(routes) {
    routes.get('/reports/:secret/:name', (context) => {
      // No account is asked for, since the link works without a token. The limit matches the
      // deletion above: at the very moment of `expires`, a link is already dead.
      const sql =
        'SELECT content FROM reports JOIN report_links ON report = id WHERE hash = ? AND expires > ?';
      // The secret from the path is hashed again to find its row. The name after it isn't looked
      // at.
      const report = context.var.inCall(({ db, settings }) =>
        db.find<{ content: string }>(sql, hashSecret(context.req.param('secret')), settings.now()),
      );
      if (!report) throw new Refusal('deadLink');
      return pdfResponse(JSON.parse(report.content));
    });

    // A sample has fixed content for each language, so it needs neither an account nor a stored
    // report.
    routes.get('/samples/:language/:name', ({ req }) =>
      pdfResponse(sampleContent(toLanguage(req.param('language')))),
    );
  },
};
