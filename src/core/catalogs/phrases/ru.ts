/*
 * Reuses the English phrase table itself for Russian, not a copy.
 */
import type { Phrases } from '../shared';
import { en } from './en';

export const ru: Phrases = en;
