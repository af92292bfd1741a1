/*
 * Gives the browser a title for the screen in front. A table maps screen names to texts borrowed
 * from the modules that own the screens; a name without an entry falls back to the title in the
 * screen's options, and without that to the bare app name. The entries are functions, so the texts
 * are looked up when a title is asked for and not when the module loads.
 */
import type { ScreenName } from '@/core/navigation/screens';
import { Auth } from '@/modules/Auth/texts';
import { getSectionHeader } from '@/modules/Fields/display';
import { toFieldType } from '@/modules/Fields/model';
import { Fields } from '@/modules/Fields/texts';
import { Filter } from '@/modules/Filter/texts';
import { Questionnaires } from '@/modules/Questionnaires/texts';
import { Report } from '@/modules/Report/texts';
import { Settings } from '@/modules/Settings/texts';
import { Navigator } from './texts';

/**
 * `unknown`, because the value can come straight from the path of a link, such as the last part of
 * "fields/add/…".
 */
type Params = { readonly field?: unknown };

/** Titles end up in the browser's history, so none tells anything from the diary. */
const titles: { readonly [Name in ScreenName]?: (params: Params) => string } = {
  // The one title that depends on a parameter: it names the kind of field being added, not an
  // entry of the user's.
  addField: ({ field }) =>
    Fields.formatString(
      Fields.text('add_field_screen_header'),
      getSectionHeader(toFieldType(field), 'singular'),
    ),
  changeEmail: () => Auth.text('change_email_screen_header'),
  changePassword: () => Auth.text('change_password_screen_header'),
  contactUs: () => Navigator.text('contact_us_screen_header'),
  createReport: () => Report.text('report_screen_screen_header'),
  downloadReport: () => Report.text('downloading_report_screen_header'),
  downloadReportOld: () => Report.text('downloading_report_screen_header'),
  editFactorMedicationsList: () => Fields.text('edit_list_screen_header'),
  // Unlike `addField`, this leaves out which field is edited, though the route carries it.
  editList: () => Fields.text('edit_list_screen_header'),
  editReminder: () => Settings.text('edit_reminder_edit_reminder_header'),
  eulaFrame: () => Navigator.text('eula_screen_header'),
  faq: () => Navigator.text('faq_screen_header'),
  'forgot-password': () => Auth.text('reset_password_screen_header'),
  login: () => Auth.text('login_screen_header'),
  // A separate route that shares the title of `login`.
  login143: () => Auth.text('login_screen_header'),
  // Borrows the text of a button, as this screen has no header of its own.
  logout: () => Auth.text('login_force_logout_button'),
  privacyPolicy: () => Navigator.text('privacy_policy_screen_header'),
  questionnaires: () => Questionnaires.text('questionnaires_screen_header'),
  register: () => Auth.text('signup_screen_header'),
  reportOverlays: () => Filter.text('overlays_screen_header'),
  settings: () => Settings.text('settings_scene_header'),
  subscriptionSettings: () => Navigator.text('subscription_settings_screen_header'),
  userGuide: () => Navigator.text('user_guide_screen_header'),
};

/** What the browser calls the page. Tabs bring their title in their options. */
export function pageTitle(
  options?: { readonly title?: string },
  route?: { readonly name: string; readonly params?: Params },
): string {
  // The table wins over the options. A missing route or an unlisted name such as `editRecord`
  // gives undefined, and missing params become an empty object so that `addField` can still take
  // its `field` apart.
  const title = titles[route?.name as ScreenName]?.(route?.params ?? {}) ?? options?.title;
  // An empty title counts as none, so the pattern is never filled with nothing.
  return title ? Navigator.formatString(Navigator.text('web_screen_header'), title) : 'Brelvio';
}
