export const password = 'correct horse battery';

export const oddTexts = [
  ...['', ' ', '0', '-1', '7', '31', '1,5', '.', '1/2', '1e9', '99999999999999999999', 'NaN', '٣'],
  ...['constructor', '__proto__', '{0}', '$& %s \\ (', "'; --", '<img src=x onerror=alert(1)>'],
  ...['Nothing', 'Head', '😖👩‍⚕️', 'ألم', '头痛', 'two\nlines', 'long '.repeat(300), 'W'.repeat(120)],
];

/** What gets a search or a form further. */
export const usefulTexts = ['2', '10', 'ibu', 'pain', 'ra', 'new@example.org', password, 'DELETE'];

/** Where a round begins: a link, also to what doesn't exist, or the name of a screen that has none. */
export const places = [
  ...['/records/add', '/records/edit/3', '/records/edit/none', '/reflections/create', '/reflections/edit/4'],
  ...['/fields/edit/location', '/fields/edit/alleviating_factor', '/fields/add/symptom', '/fields/edit/none'],
  ...['/conditions/add', '/conditions/search', '/conditions/list', '/conditions/edit/0'],
  ...['/medications/add', '/medications/search', '/medications/list', '/medications/edit/0'],
  ...['/results/charts', '/results/calendar', '/results/timeline', '/results/none', '/settings'],
  ...['/register', '/contact-us', '/privacy-policy', '/guide/home', '/questionnaires_page', '/report/none'],
  ...['myProfile', 'customizeHomeScreen', 'editFactorMedicationsList', 'editMedicationsList'],
];

export const placesOfAccount = [
  ...['/reports/create', '/reports/overlays', '/user/1/report/1', '/subscriptions-preferences', '/logout'],
  ...['/guide/categories', '/guide/bookmarked', '/guide/content/1', '/guide/program/1'],
  ...['/questionnaires_page', 'questionnaires', 'myProfile', 'changePassword', 'changeEmail'],
];
