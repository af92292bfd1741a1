/*
 * Reuses the English phrase table itself for German, not a copy.
 */
import type { Phrases } from '../shared';
import { en } from './en';

export const de: Phrases = en;
