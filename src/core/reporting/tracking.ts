import { deviceFacts } from '@/platform/deviceFacts';
import type { Language } from '../catalogs/languages';
import { MILLISECONDS_IN_DAY } from '../dates/clock';
import { type AnalyticsParameters, getAnalytics } from './analytics';

/** The privacy settings as applied; both stay off until they are known. */
export let usageStatisticsEnabled = false;
let analyticsEnabled = false;

export function setTrackingEnabled(usage: boolean, analytics: boolean): void {
  usageStatisticsEnabled = usage;
  analyticsEnabled = analytics;
}

function logEvent(name: string, parameters: AnalyticsParameters = {}): void {
  if (analyticsEnabled) getAnalytics().logEvent(name, parameters);
}

function setUserProperties(properties: AnalyticsParameters): void {
  if (analyticsEnabled) getAnalytics().setUserProperties(properties);
}

type Value = string | number | undefined;

/** An operation that logs one event; its arguments become the named parameters, absent ones are left out. */
function event<Arguments extends readonly Value[] = []>(
  name: string,
  ...parameters: { readonly [Index in keyof Arguments]-?: string }
): (...values: Arguments) => void {
  return (...values) => {
    const given = parameters.flatMap((parameter, index) => {
      const value = values[index];
      return value === undefined ? [] : [[parameter, String(value)]];
    });
    logEvent(name, Object.fromEntries(given));
  };
}

type RecordType = 'PainRecord' | 'DailyReflection';

function recordEvent(name: string): (recordType?: RecordType) => void {
  const log = event<[RecordType]>(name, 'record_type');
  return (recordType) => recordType && log(recordType);
}

export const trackAppLaunch = event<[loginStatus: string]>('app_launch', 'login_status');
export const trackScreenOpen = (name: string): void =>
  logEvent('screen_view', { screen_class: name, screen_name: name });
export const trackBottomNavigatorClicks = event<[tab: string]>('navigation_bar_click', 'tab');

export const trackStartRecordCreation = recordEvent('record_create_start');
export const trackCompletesRecordCreation = recordEvent('record_create_completed');
export const trackStartRecordEditing = recordEvent('record_edit_started');
export const trackCompletesRecordEditing = recordEvent('record_edit_completed');
export const trackDuplicatePainRecord = event('duplicate_pain_record');
export const trackDuplicateDailyReflection = event('duplicate_daily_reflection');
export const trackDeletePainRecord = event('delete_pain_record');
export const trackDeleteDailyReflection = event('delete_daily_reflection');
export const trackTimeChange = event<[record: 'pain_record' | 'daily_reflection']>('time_change', 'record');
export const trackAddCustomValue = event<[type: string]>('add_custom_value', 'type');
export const trackDateRangeOpen = event('daterange_open');
export const trackFilterOpen = event('filter_open');
export const trackGenerateReport = event('generate_report');
export const trackSyncPress = event('sync_press');

type ListPress = [kind: 'edit' | 'openList'];
export const trackAddMedication = event('add_medication');
export const trackMedicationsPress = event<ListPress>('medications_press', 'event_type');
export const trackAddPainCondition = event('add_pain_condition');
export const trackPainConditionsPress = event<ListPress>('pain_conditions_press', 'event_type');
export const trackRecentRecordsPress = event<
  [kind: 'press' | 'edit' | 'duplicate' | 'delete' | 'allRecords' | 'previous_day' | 'sync']
>('recent_records_press', 'event_type');

export function trackHomeCardsSorted(cards: readonly { type: string; position?: number }[]): void {
  const places = cards.map(({ type, position }) => [`home_${type.toLowerCase()}`, `position_${position}`]);
  logEvent('home_cards_sorted', Object.fromEntries(places));
}

export const trackIntroScreen = event<
  [
    action:
      | 'first_screen_add_record_button'
      | 'first_screen_learn_button'
      | 'first_screen_eula_button'
      | 'first_screen_login_button'
      | 'feature_showcase_add_record'
      | 'feature_showcase_eula_button',
  ]
>('intro_screen', 'action');
export const trackTutorialScreen = event<
  [
    action: 'click_ok' | 'click_add_new' | 'click_login' | 'click_select' | 'click_back' | 'click_none',
    page: number,
  ]
>('tutorial_screen', 'action', 'page_index');
export const trackTutorialConditionAdded = event('tutorial_condition_added');
export const trackTutorialMedicationAdded = event('tutorial_medication_added');
export const trackTutorialComplete = event<[reason: 'pass' | 'login']>('tutorial_complete', 'reason');

export const trackNotificationPermissionScreen = event<
  [action: 'click_yes' | 'click_skip' | 'click_pop_up_yes' | 'click_pop_up_no']
>('notification_permission_screen', 'action');
export const trackNotificationPermissionProvided = event('notification_permission_provided');
export const trackNotificationPressed = event<[title: string]>('notification_pressed', 'title');

export const trackRateAppMessageShown = event('rate_app_message_received');
export const trackRateAppMessagePressed = event<[reason: 'rate' | 'contact' | 'ignore' | 'delay']>(
  'rate_app_message_pressed',
  'reason',
);
export const trackSignUpMessagePressed = event<[reason: 'signup' | 'ignore']>(
  'sign_up_message_pressed',
  'reason',
);
export const trackQuestionnairesMessagePressed = event<[reason: 'accept' | 'ignore']>(
  'questionnaires_message_pressed',
  'reason',
);
type QuestionnaireIds = [institutionId: string, questionnaireId: string];
export const trackQuestionnaireStart = event<QuestionnaireIds>(
  'questionnaire_start',
  'institution_id',
  'questionnaire_id',
);
export const trackQuestionnaireSubmit = event<QuestionnaireIds>(
  'questionnaire_submit',
  'institution_id',
  'questionnaire_id',
);

type Id = string | number;
export const trackPainGuide = event<[action: string, id?: Id]>('pain_guide', 'action', 'id');
export const trackPainGuideCategory = event<
  [action: 'home_open_category' | 'category_open_tab', categoryId: Id]
>('pain_guide', 'action', 'category_id');
export const trackPainGuideProgram = event<
  [action: 'progress_open' | 'progress_update' | 'back_pressed', programId: Id, module?: Id]
>('pain_guide_program', 'action', 'id', 'module_id');
export const trackPainGuideProgramStart = event<[programId: Id]>('pain_guide_program_start', 'id');
export const trackPainGuideProgramEnd = event<[programId: Id]>('pain_guide_program_end', 'id');

export const trackSignUp = event<[method: 'Drupal' | 'facebook' | 'google']>('sign_up', 'method');
export const trackRelogin = event<
  [action: 'error143_success_login' | 'error143_cancelled' | 'error143_force_logout' | 'error143_keep_diary']
>('relogin', 'action');

export function trackLogin(method: string, institutionMember: boolean): void {
  logEvent('login', { method });
  trackUserProperties(true, institutionMember);
}

export function trackUserProperties(signedIn: boolean, institutionMember: boolean): void {
  setUserProperties({
    login_status: signedIn ? 'loggedin' : 'loggedout',
    is_institution_member: institutionMember ? '1' : '0',
  });
}

/** `counts` is the number of enabled reminders and of all, such as "1/2". */
export function trackNotificationSettings(enabled: 0 | 1, counts: string): void {
  setUserProperties({ notifications_enabled: String(enabled), reminders_count: counts });
}

const languageNames: Readonly<Record<Language | 'default', string>> = {
  default: 'System Default',
  en: 'English',
  de: 'German',
  es: 'Spanish',
  fr: 'French',
  ko: 'Korean',
  ru: 'Russian',
  'zh-rCN': 'Simplified Chinese',
};

export function trackLanguageChange(setting: Language | 'default'): void {
  logEvent('language_change', { language: languageNames[setting] });
}

export function trackAddPainRecord(): void {
  logEvent('add_pain_record');
  void trackFirstOpen();
}

export function trackAddDailyReflection(): void {
  logEvent('add_daily_reflection');
  void trackFirstOpen();
}

const firstOpenThresholds = [1, 7, 30, 180, 365];

async function trackFirstOpen(): Promise<void> {
  if (!analyticsEnabled) return;
  const installed = await deviceFacts.firstInstallationTime().catch(() => null);
  if (installed === null) return;
  const days = Math.floor((Date.now() - installed) / MILLISECONDS_IN_DAY);
  setUserProperties({
    days_since_first_open: String(days),
    ...Object.fromEntries(
      firstOpenThresholds.map((threshold) => [
        `opened_after_${threshold}_days`,
        days >= threshold ? '1' : '0',
      ]),
    ),
  });
}

/** The UI kit and the screens report every press and goal; none of it is recorded. */
export const trackButtonPress: (name: string, value?: string) => void = () => {};
export const trackGoal: (name: string, value?: string) => void = () => {};
