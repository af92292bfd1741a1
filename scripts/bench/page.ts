import { diaryOf } from './diary';
import { filter } from './filter';
import type { Section } from './measure';
import { saving } from './saving';
import { storage } from './storage';

/** Every part of the benchmark, in the order in which it is printed. */
const sections: readonly Section[] = [storage, saving, filter];

Object.assign(window, { sections, diaryOf });
