/*
 * Gathers the server's areas into one read-only list, so that code can go through them without
 * knowing each by name.
 */
import { accounts } from './accounts';
import { catalog } from './catalog';
import { clinic } from './clinic';
import { diary } from './diary';
import type { Area } from './frame/area';
import { guide } from './guide';
import { pictures } from './pictures';
import { push } from './push';
import { reports } from './reports';

export const areas: readonly Area[] = [accounts, catalog, clinic, diary, guide, pictures, push, reports];
