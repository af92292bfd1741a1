import { diaryOf } from './diary';
import { filter } from './filter';
import type { Section } from './measure';
import { saving } from './saving';
import { storage } from './storage';
import { firstSync, syncOfOneChange } from './sync';

/** Every part of the benchmark, in the order in which it is printed. */
const sections: readonly Section[] = [storage, saving, filter, syncOfOneChange, firstSync];

Object.assign(window, { sections, diaryOf });
