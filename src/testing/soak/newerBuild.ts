import { layEdits } from '@/core/layEdits';
import type * as Operations from '@/core/server/operations/records';
import type { FactorEntry } from '@/core/server/operations/records';
import { FIELDS_ALL, type FieldType } from '@/modules/Fields/model';
import type * as MedsEdits from '@/modules/Meds/edits';
import type * as LayEntry from '@/modules/Records/layEntry';
import type { FieldNameIndex } from '@/modules/Sync/entryValues';
import type * as RecordFormat from '@/modules/Sync/recordFormat';
import type * as TestPhones from '../server/TestPhone';
import { colourKey } from './labels';
import type { Facts } from './Model';
import type * as NewerEdits from './newerEdits';

const formatPath = '@/modules/Sync/recordFormat';
const layEntryPath = '@/modules/Records/layEntry';

interface Coloured {
  readonly colours?: Facts;
}

const colourIn = (part: object) => ('colour' in part ? { colour: part.colour } : {});

/** The key of a value or a medication that an entry on the server names. */
function keyOf(value: string | FactorEntry, type: FieldType, index: FieldNameIndex): string {
  const factor = typeof value === 'string' ? { value } : value;
  const item = index[type].byName.get(factor.value);
  const taken = item?.medication?.find(({ units }) => units === factor.dosage_units);
  return taken ? colourKey('medication', taken.nid) : colourKey(type, item?.id ?? factor.value);
}

/** The format of the entries with one answer more, and with a colour for each value and medication. */
function formatWithColours(): typeof RecordFormat {
  const { recordToServer, recordToLocal } = jest.requireActual<typeof RecordFormat>(formatPath);
  return {
    recordToServer(record, index) {
      const { content, ...sent } = recordToServer(record, index);
      const { colours = {} } = record as Coloured;
      const paint = (type: FieldType) => (value: string | FactorEntry) => {
        const colour = colours[keyOf(value, type, index)];
        return colour ? { ...(typeof value === 'string' ? { value } : value), colour } : value;
      };
      const values = FIELDS_ALL.flatMap((type) =>
        content[type] ? [[type, content[type].map(paint(type))]] : [],
      );
      return { ...sent, content: { ...content, ...Object.fromEntries(values), ...colourIn(record) } };
    },
    recordToLocal(record, index) {
      const { content } = record;
      const colours = FIELDS_ALL.flatMap((type) =>
        (content[type] ?? []).flatMap((value) =>
          typeof value === 'object' && 'colour' in value ? [[keyOf(value, type, index), value.colour]] : [],
        ),
      );
      return {
        ...recordToLocal(record, index),
        ...colourIn(content),
        colours: Object.fromEntries(colours),
      };
    },
  };
}

/** Two versions of an entry become one with each of these colours by itself. */
function layEntryWithColours(): typeof LayEntry {
  const actual = jest.requireActual<typeof LayEntry>(layEntryPath);
  return {
    ...actual,
    layEntry(opened, edited, stored) {
      const laid = actual.layEntry(opened, edited, stored);
      const [before = {}, after = {}, now = {}] = [opened, edited, stored].map(
        (version) => (version as Coloured).colours,
      );
      const each = Object.keys({ ...before, ...after }).map((key) => [key]);
      const colours = layEdits<Facts>(each, before, after, now);
      return colours === now ? laid : { ...laid, colours };
    },
  };
}

function loadModules() {
  const learn = (groups: unknown) => (groups as string[][]).push(['colour']);
  const { contentMembers } = jest.requireActual<typeof Operations>('@/core/server/operations/records');
  (contentMembers as Set<string>).add('colour');
  learn(jest.requireActual<typeof LayEntry>(layEntryPath).answerGroups);
  const { medicationGroups, conditionGroups } = jest.requireActual<typeof MedsEdits>('@/modules/Meds/edits');
  learn(medicationGroups);
  learn(conditionGroups);
  return {
    ...jest.requireActual<typeof TestPhones>('../server/TestPhone'),
    edits: jest.requireActual<typeof NewerEdits>('./newerEdits').newerEdits,
  };
}

/**
 * The app as a later build may be: a second instance of its modules, which knows a colour of each entry, of what an entry
 * names, and of each medication and condition. Today's build must keep what that one writes.
 */
export function loadNewerBuild(): ReturnType<typeof loadModules> {
  let build: ReturnType<typeof loadModules> | undefined;
  jest.doMock(formatPath, formatWithColours);
  jest.doMock(layEntryPath, layEntryWithColours);
  jest.isolateModules(() => (build = loadModules()));
  jest.dontMock(formatPath);
  jest.dontMock(layEntryPath);
  return build!;
}
