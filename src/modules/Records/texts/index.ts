/*
 * Joins the seven language tables into one catalog, from which texts are read by their key.
 */
import { StringCatalog } from '@/core/catalogs/StringCatalog';
import { de } from './de';
import { en } from './en';
import { es } from './es';
import { fr } from './fr';
import { ko } from './ko';
import { ru } from './ru';
import { zhRCN } from './zh-rCN';

export const Records = new StringCatalog({ en, de, es, fr, ko, ru, 'zh-rCN': zhRCN });
