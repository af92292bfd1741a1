/*
 * Runs the real filter on one record in German and compares the localized result with the stored
 * one. It also checks both sides of the first run: awaited before the timers have run, and no
 * longer afterwards.
 */
import { getDefaultFields } from '@/modules/Fields/defaults';
import { FieldNames } from '@/modules/Fields/fieldNames';
import { performFilter } from '@/modules/Filter/actions';
import { filterRecordsMiddleware } from '@/modules/Filter/middleware';
import type { ParserResult } from '@/modules/Insights/model';
import { exampleDevice } from '@/testing/exampleDevice';
import { painRecord } from '@/testing/exampleRecords';
import { getLocalizedResult, isAwaitingFirstRun } from './selectors';

// The language is shared by whatever uses FieldNames, so it is put back for other tests.
afterEach(() => FieldNames.setLanguage('en'));

test('built-in values are translated in a copy; a value of the user keeps its name', () => {
  jest.useFakeTimers();
  FieldNames.setLanguage('de');
  const { location } = getDefaultFields();
  const head = location.findIndex((item) => item?.name === 'Head');
  // Fields are stored as indexes. The second one is the length of the default list, so it points
  // to the value that is added at its end further down.
  const record = painRecord({
    recordTime: Date.now(),
    timeOffset: 0,
    fields: { location: [head, location.length] },
  });
  const { store, dispatch } = exampleDevice([record], undefined, filterRecordsMiddleware);
  dispatch({ type: 'ADD_FIELD', payload: { fieldType: 'location', fieldName: 'Heat' } });
  dispatch(performFilter());
  expect(isAwaitingFirstRun(store.getState())).toBe(true);
  jest.runAllTimers();
  expect(isAwaitingFirstRun(store.getState())).toBe(false);

  const locations = (result?: Partial<ParserResult>) =>
    result?.processedData?.sections.find(({ id }) => id === 'location')?.items.map(({ name }) => name);
  expect(locations(getLocalizedResult(store.getState()))).toEqual(['Kopf', 'Heat']);
  // The stored names must stay English, or the translation would have changed the store's own
  // result.
  expect(locations(store.getState().filter.parsedRecords)).toEqual(['Head', 'Heat']);
});
