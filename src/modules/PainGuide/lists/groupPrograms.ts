import { isCompleted, type PainGuideProgram } from '../model';

type Modules = readonly PainGuideProgram[];

const earlierOf = (module: PainGuideProgram) => module.related_program_ids ?? [];

/** Sorts modules into their programs. One whose earlier modules are all unknown is left out. */
export function groupPrograms(modules: Modules): Modules[] {
  const groups: PainGuideProgram[][] = [];
  for (const module of [...modules].sort((one, other) => earlierOf(one).length - earlierOf(other).length)) {
    const earlier = earlierOf(module);
    if (earlier.length === 0) groups.push([module]);
    else groups.find((group) => group.some(({ program_id }) => earlier.includes(program_id)))?.push(module);
  }
  return groups;
}

/** A finished program keeps the row of its last module. */
export function unfinishedOf(group: Modules): Modules {
  const unfinished = group.filter((module) => !isCompleted(module));
  return unfinished.length > 0 ? unfinished : group.slice(-1);
}
