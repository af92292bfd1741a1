/*
 * Builds the content of a sample report in a given language without any account. A fixed request
 * and a made-up diary go through the same `rangeOf` and `contentOf` as other content, so the
 * sample follows changes to them. The result then gets a subject line that marks it as a sample.
 */
import type { RecordContent } from '@/core/server/operations/records';
import type { ApiReportGenerateObject } from '@/core/server/operations/reports';
import { REPORT_FIELDS } from '@/modules/Report/model';
import type { ServerLanguage } from '../frame/languages';
import { contentOf, rangeOf } from './content';
import type { Diary, ReportContent } from './model';
import { sampleNotes } from './texts';
import { wordingOf } from './wording';

/**
 * With offsets of 0, the hours of the entries below are also the hours that the reader sees.
 */
const request: ApiReportGenerateObject = {
  pain_summary: 1,
  patient_profile: ['gender', 'birth_date', 'weight', 'height'],
  pain_details: REPORT_FIELDS.pain_details,
  start_offset: 0,
  end_offset: 0,
  time_offset: 0,
  filter_summary: 0,
  pkg_name: '',
  cover_page: '0',
};

function sampleEntries(language: ServerLanguage): RecordContent[] {
  // Taken by position, so the order of `sampleNotes` has to match these three names.
  const [stiff, desk, goodDay] = sampleNotes.map((note) => note[language]);
  // Fixed days in March 2024 keep the sample the same whenever it is made.
  const march = (day: number, hour: number) => Date.UTC(2024, 2, day, hour, 15);
  const pain = { pain_record_type: 'PainRecord', location: ['Back (Lower)'] } as const;
  return [
    {
      ...pain,
      timing: march(4, 7),
      severity: 7,
      character: ['Stiff', 'Aching'],
      alleviating_factor: ['Heat'],
      notes: stiff,
    },
    {
      ...pain,
      timing: march(6, 17),
      severity: 5,
      character: ['Dull'],
      alleviating_factor: ['Massage'],
      notes: desk,
    },
    { pain_record_type: 'DailyReflection', timing: march(9, 20), severity: 8, notes: goodDay },
  ];
}

export function sampleContent(language: ServerLanguage): ReportContent {
  const words = wordingOf(language);
  const diary: Diary = {
    entries: sampleEntries(language),
    profile: { gender: 'f', birth_date: '12-May-1971', weight: 68, height: 167 },
    medicationNames: new Map(),
  };
  // The subject comes after the spread, so it replaces one that `contentOf` may have set.
  return { ...contentOf(request, diary, rangeOf(request, diary, 0), words), subject: words.own('sample') };
}
