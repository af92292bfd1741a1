// Writes the names of all countries in the interface languages. The phone's engine has no Intl.DisplayNames,
// so the table is committed; run this again when a country or a language is added.
import { writeFileSync } from 'node:fs';

const languages = ['en', 'de', 'es', 'fr', 'ko', 'ru', 'zh'];
const names = languages.map((tag) => new Intl.DisplayNames(tag, { type: 'region', fallback: 'none' }));

/** Regions that have a name, but no code in ISO 3166-1. */
const unassigned = 'AC CP CQ DG EA EU EZ IC QO TA UN XA XB XK ZZ'.split(' ');
const isFormer = (code) => new Intl.Locale(`und-${code}`).region !== code;

const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
const rows = letters
  .flatMap((first) => letters.map((second) => first + second))
  .filter((code) => names[0].of(code) && !isFormer(code) && !unassigned.includes(code))
  .map((code) => [code, ...names.map((inLanguage) => inLanguage.of(code))]);

const lines = [['code', ...languages], ...rows].map((row) => JSON.stringify(row));
writeFileSync(
  new URL('../src/modules/MyProfile/AboutMe/countries.json', import.meta.url),
  `[\n${lines.join(',\n')}\n]\n`,
);
