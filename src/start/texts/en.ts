/**
 * Gives the English wording for the start of the app: a diary open elsewhere, blocked storage,
 * failed or partial reading, and a crash. The other languages are typed against `typeof en`, so
 * the keys here are the list that they follow. Since there is no `as const`, each value counts as
 * a plain string, which leaves a translation free to differ. The texts also make promises, such as
 * that a restart deletes nothing, so a change in what the app does may need new wording in each
 * language.
 */
export const en = {
  already_open_title: 'Brelvio is already open',
  already_open_text: 'Close the other tab or window, and Brelvio opens here. That way no entry gets lost.',
  one_tab_title: 'Use only one tab',
  one_tab_text:
    'At this address the browser can’t tell whether Brelvio is open twice. Two tabs would overwrite each other’s entries.',
  storage_blocked_title: 'Your browser can’t keep a diary',
  storage_blocked_text:
    'Brelvio stores your diary in this browser, whose settings don’t allow that. Please allow cookies and site data for this website, then reload the page.',
  unreadable_title: 'Your diary could not be read',
  unreadable_text:
    'Nothing has been changed or deleted. Please try again. If that doesn’t help, restart your device.',
  unreadable_retrying: 'Reading…',
  unreadable_continue_button: 'Continue anyway',
  unreadable_warning:
    'Brelvio will open with what it can read. Entries, list values or medications may be missing, and what you change may replace what could not be read.',
  unreadable_warning_button: 'Open',
  loss_title: 'Something could not be read',
  loss_text:
    'Some of what Brelvio stored on this device could not be read; the rest is kept. Please check your entries, lists and medications. If you have an account, the next sync brings back what was saved there.',
  failure_title: 'Something went wrong',
  failure_text: 'Brelvio has to start again. Restarting deletes nothing.',
  failure_restart_button: 'Restart',
  failure_reset_text:
    'If this keeps happening, reset the filter, the home screen’s cards, the report options and the guide. Your diary stays as it is.',
  failure_reset_button: 'Reset and restart',
};
