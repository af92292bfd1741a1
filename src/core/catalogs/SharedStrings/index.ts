import { StringCatalog } from '../StringCatalog';
import { de } from './de';
import { en } from './en';
import { es } from './es';
import { fr } from './fr';
import { ko } from './ko';
import { ru } from './ru';
import { zhRCN } from './zh-rCN';

/** The texts of the UI kit and of a few core functions. */
export const SharedStrings = new StringCatalog({ en, de, es, fr, ko, ru, 'zh-rCN': zhRCN });
