/*
 * Collects the wording of buttons, tabs and menu items from the text modules of several features,
 * so that a help page can quote a control exactly as it appears. PackagedPage calls it while
 * rendering and passes the result to the page function of the language. If a control's text
 * changes, the help follows without an edit, as long as the key here is still the one the screen
 * uses.
 */
import { Auth } from '@/modules/Auth/texts';
import { Feed } from '@/modules/Feed/texts';
import { Meds } from '@/modules/Meds/texts';
import { Profile } from '@/modules/Profile/texts';
import { Records } from '@/modules/Records/texts';
import { Settings } from '@/modules/Settings/texts';
import { toSentenceCase } from '@/shared/components';
import { Navigator } from '../texts';

/** The controls that the pages name, worded as the screens show them in the current language. */
export function currentLabels() {
  // Six button texts pass through toSentenceCase; the other labels are taken as they are. The
  // texts are looked up at each call, so an object kept from before a change of language would
  // hold the old wording.
  return {
    addRecord: toSentenceCase(Feed.text('main_screen_add_record_button')),
    addReflection: toSentenceCase(Feed.text('main_screen_add_daily_reflection_button')),
    addNew: toSentenceCase(Meds.text('medication_list_add_new_button')),
    sync: toSentenceCase(Feed.text('records_card_sync_button_text')),
    results: Navigator.text('app_navigator_bottom_tabbar_results_label'),
    guide: Navigator.text('app_navigator_bottom_tabbar_painguide_label'),
    reports: Navigator.text('app_navigator_bottom_tabbar_reports_label'),
    menu: Navigator.text('app_navigator_bottom_tabbar_menu_label'),
    questionnaires: Navigator.text('menu_scene_questionnaires'),
    logIn: Navigator.text('menu_scene_login_item'),
    logOut: Navigator.text('menu_scene_logout_item'),
    settings: Navigator.text('menu_scene_settings_item'),
    contact: Navigator.text('menu_scene_contact_us_item'),
    records: Records.text('records_tab_view_records_tab_text'),
    insights: Records.text('records_tab_view_insights_tab_text'),
    charts: Records.text('records_tab_view_charts_tab_text'),
    calendar: Records.text('records_tab_view_calendar_tab_text'),
    timeline: Records.text('records_tab_view_timeline_tab_text'),
    edit: Records.text('record_card_edit_action'),
    register: toSentenceCase(Auth.text('login_sign_up_button')),
    resetPassword: toSentenceCase(Auth.text('login_reset_password_button')),
    reminders: Settings.text('settings_scene_reminders_settings_title'),
    privacy: Settings.text('settings_privacy_header'),
    profile: Profile.text('my_profile_screen_header'),
    account: Profile.text('account_management'),
    deleteAccount: Profile.text('delete_account_delete_button'),
  };
}

/**
 * Derived from the returned object, so a new label needs no second declaration, and code typed
 * with Labels stops compiling when it names a label that was removed.
 */
export type Labels = ReturnType<typeof currentLabels>;
