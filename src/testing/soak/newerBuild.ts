import type * as Operations from '@/core/server/operations/records';
import type * as MedsEdits from '@/modules/Meds/edits';
import type * as LayEntry from '@/modules/Records/layEntry';
import type * as RecordFormat from '@/modules/Sync/recordFormat';
import type * as TestPhones from '../server/TestPhone';
import type * as NewerEdits from './newerEdits';

const formatPath = '@/modules/Sync/recordFormat';

const colourIn = (part: object) => ('colour' in part ? { colour: part.colour } : {});

/** The format of the entries with one answer more. */
function formatWithColour(): typeof RecordFormat {
  const { recordToServer, recordToLocal } = jest.requireActual<typeof RecordFormat>(formatPath);
  return {
    recordToServer(record, index) {
      const sent = recordToServer(record, index);
      return { ...sent, content: { ...sent.content, ...colourIn(record) } };
    },
    recordToLocal: (record, index) => ({ ...recordToLocal(record, index), ...colourIn(record.content) }),
  };
}

function loadModules() {
  const learn = (groups: unknown) => (groups as string[][]).push(['colour']);
  const { contentMembers } = jest.requireActual<typeof Operations>('@/core/server/operations/records');
  (contentMembers as Set<string>).add('colour');
  learn(jest.requireActual<typeof LayEntry>('@/modules/Records/layEntry').answerGroups);
  const { medicationGroups, conditionGroups } = jest.requireActual<typeof MedsEdits>('@/modules/Meds/edits');
  learn(medicationGroups);
  learn(conditionGroups);
  return {
    ...jest.requireActual<typeof TestPhones>('../server/TestPhone'),
    edits: jest.requireActual<typeof NewerEdits>('./newerEdits').newerEdits,
  };
}

/**
 * The app as a later build may be: a second instance of its modules, which knows one thing more, a colour, of entries,
 * medications and conditions. Today's build must keep what that one writes.
 */
export function loadNewerBuild(): ReturnType<typeof loadModules> {
  let build: ReturnType<typeof loadModules> | undefined;
  jest.doMock(formatPath, formatWithColour);
  jest.isolateModules(() => (build = loadModules()));
  jest.dontMock(formatPath);
  return build!;
}
