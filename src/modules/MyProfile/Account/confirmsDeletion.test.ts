/*
 * Checks which typed words confirm the deletion of an account in four languages, and that in each
 * listed language the dialog names a word that works.
 */
import { languages } from '@/core/catalogs/languages';
import { Profile } from '@/modules/Profile/texts';
import { confirmsDeletion } from './confirmsDeletion';

// The chosen language outlives a test, so it is put back for the next one.
afterEach(() => Profile.setLanguage('en'));

test.each([
  ['en', ['delete', 'Delete'], ['', ' DELETE', 'DELETE ', 'LOSCHEN']],
  ['de', ['delete', 'Löschen', 'loschen'], ['supprimer']],
  ['fr', ['supprimer'], ['LÖSCHEN', 'LOSCHEN']],
  ['ru', ['удалить'], ['удали']],
] as const)('in %s, %j confirm and %j do not', (language, right, wrong) => {
  Profile.setLanguage(language);
  // The filter keeps the order, so one comparison shows that the right words pass and the wrong
  // ones fail.
  expect([...right, ...wrong].filter(confirmsDeletion)).toEqual(right);
});

test.each(languages)('the dialog in %s asks for the word that confirms', (language) => {
  Profile.setLanguage(language);
  const word = Profile.text('delete_account_delete_text');
  expect(confirmsDeletion(word)).toBe(true);
  expect(Profile.text('delete_account_warning_text')).toContain(word);
  expect(Profile.text('delete_account_delete_field')).toContain(word);
});
