/*
 * Gives the French wording for the texts of the app's start, under the keys that the English
 * catalog sets. The imports serve the type check alone, so at run time this is a plain object of
 * strings.
 */
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * Apostrophes are typographic (’), as in "N’utilisez", so they don't end the single-quoted
 * strings; a straight one would need a backslash. Entries are "relevés" where a text names them,
 * and the reader is "vous". The label of the reset button names only the reset, while the English
 * one names the restart too, so a test can't expect the same two parts in each language. Keys are
 * checked against English, wording is not.
 */
export const fr: Translation<typeof en> = {
  already_open_title: 'Brelvio est déjà ouvert',
  already_open_text:
    'Fermez l’autre onglet ou l’autre fenêtre, et Brelvio s’ouvrira ici. Ainsi, rien de ce que vous notez ne se perd.',
  one_tab_title: 'N’utilisez qu’un seul onglet',
  one_tab_text:
    'À cette adresse, le navigateur ne peut pas savoir si Brelvio est ouvert deux fois. Chaque onglet écraserait les relevés de l’autre.',
  storage_blocked_title: 'Votre navigateur ne peut pas conserver de journal',
  storage_blocked_text:
    'Brelvio enregistre votre journal dans ce navigateur, dont les paramètres ne le permettent pas. Veuillez autoriser les cookies et les données de ce site, puis recharger la page.',
  unreadable_title: 'Votre journal n’a pas pu être lu',
  unreadable_text:
    'Rien n’a été modifié ni supprimé. Veuillez réessayer. Si cela ne suffit pas, redémarrez votre appareil.',
  unreadable_retrying: 'Lecture…',
  unreadable_continue_button: 'Continuer quand même',
  unreadable_warning:
    'Brelvio s’ouvrira avec ce qui est lisible. Des relevés, des éléments de listes ou des médicaments peuvent manquer, et vos modifications peuvent remplacer ce qui n’a pas pu être lu.',
  unreadable_warning_button: 'Ouvrir',
  loss_title: 'Des données n’ont pas pu être lues',
  loss_text:
    'Une partie de ce que Brelvio a enregistré sur cet appareil est illisible ; le reste est conservé. Vérifiez vos relevés, vos listes et vos médicaments. Si vous avez un compte, la prochaine synchronisation rétablira ce qui y est enregistré.',
  failure_title: 'Un problème est survenu',
  failure_text: 'Brelvio doit redémarrer. Le redémarrage ne supprime rien.',
  failure_restart_button: 'Redémarrer',
  failure_reset_text:
    'Si cela se reproduit, réinitialisez le filtre, les cartes de l’accueil, les options du rapport et le guide. Votre journal reste tel quel.',
  failure_reset_button: 'Réinitialiser',
};
