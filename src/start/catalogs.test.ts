import type { StringCatalog } from '@/core/catalogs/StringCatalog';
import { catalogs } from './catalogs';

const placeholders = (text = '') => [...new Set(text.match(/\{\d+\}/g))].sort().join(' ');

/**
 * Only the text for exactly one thing may leave its number out. Russian shows that text for 21 and 31 too, so
 * there it carries the number like every other form.
 */
function misplaced(catalog: StringCatalog): string[] {
  catalog.setLanguage('en');
  const english = catalog.all();
  return catalog.getAvailableLanguages().flatMap((language) => {
    catalog.setLanguage(language);
    return Object.entries(catalog.all())
      .filter(([key, text]) => {
        const forMany = english[key.replace(/_(one|few|many)$/, '_other')];
        const mayLeaveOut = language !== 'ru' && key.endsWith('_one') && forMany !== undefined;
        return (
          placeholders(text) !== placeholders(forMany ?? english[key]) &&
          !(mayLeaveOut && !placeholders(text))
        );
      })
      .map(([key, text]) => `${language} ${key}: ${text}`);
  });
}

test.each(Object.entries(catalogs))(
  'the texts of %s have the same placeholders in every language',
  (_name, catalog) => {
    expect(misplaced(catalog as StringCatalog)).toEqual([]);
  },
);

test('no two catalogs share a plural key', () => {
  const keys = Object.values(catalogs).flatMap((catalog) =>
    'plurals' in catalog ? Object.keys(catalog.plurals) : [],
  );
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});
