/*
 * Mounts the feed's cards over an example store and checks how they follow the date, the device
 * and the store. The clock is faked and starts at noon on 29 December 2024. `showFeed` mounts the
 * list with a single record, and `returnOn` moves the clock and then brings the app to the
 * foreground.
 */
import { act, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { Provider } from 'react-redux';
import { designConstants } from '@/core/designConstants';
import type { AuthUser } from '@/modules/Auth/model';
import { emptyPainRecord } from '@/modules/Records/actions';
import { setCurrentSeverity } from '@/modules/Records/editing';
import { comeToForeground } from '@/platform/fakes/appState';
import { painCondition } from '@/testing/exampleMeds';
import { diary, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import { delayQuestionnaires } from '../actions';
import { CardsFeedList } from './CardsFeedList';

/**
 * Takes months from 1, unlike Date, so 12 is December. Noon keeps the local day well away from
 * midnight.
 */
const noon = (year: number, month: number, day: number) => new Date(year, month - 1, day, 12);

async function showFeed(lastRecord: Date, state: Parameters<typeof exampleStore>[0] = {}) {
  // The offset is in milliseconds and positive east of UTC, the reverse of what Date reports: at
  // UTC+1 it gives -60, which becomes 3,600,000.
  const record = painRecord({
    recordTime: lastRecord.getTime(),
    timeOffset: -lastRecord.getTimezoneOffset() * 60_000,
  });
  // The diary is spread in last, so any records passed in `state` are replaced.
  const store = exampleStore({ ...state, records: diary({ list: [record] }) });
  const onRender = jest.fn();
  await renderPart(
    <Provider store={store}>
      <Profiler id="feed" onRender={onRender}>
        <CardsFeedList onPressSync={() => undefined} />
      </Profiler>
    </Provider>,
  );
  return { store, onRender };
}

/**
 * The clock has to move first, since coming to the foreground is what makes the feed look at the
 * date.
 */
async function returnOn(date: Date) {
  jest.setSystemTime(date);
  await act(comeToForeground);
}

beforeEach(() => jest.useFakeTimers({ now: noon(2024, 12, 29) }));
// Puts back the real `isTablet`, so the tablet case can't leak into later tests.
afterEach(() => jest.restoreAllMocks());

test('the days are counted anew when the app is opened on another day', async () => {
  // The record is one day old at this point, too recent for the notice. A day later it is two days
  // old and the notice appears.
  await showFeed(noon(2024, 12, 28));
  expect(screen.queryByText(/since your last record/)).toBeNull();

  await returnOn(noon(2024, 12, 30));
  expect(screen.getByText('2 days since your last record')).toBeVisible();
  expect(screen.getByText('Dec 29 - Today')).toBeVisible();

  // The range now spans two years, so its start is shown with the year.
  await returnOn(noon(2025, 1, 2));
  expect(screen.getByText('Dec 29, 2024 - Today')).toBeVisible();
});

test.each([
  ['phone', false],
  ['tablet', true],
])('a %s shows every card once', async (_device, isTablet) => {
  jest.spyOn(designConstants, 'isTablet').mockReturnValue(isTablet);
  await showFeed(noon(2024, 12, 28), {
    profile: { content: { condition: [painCondition()], medications: [] } },
  });
  // Comparing the whole list of labels checks the order too, and a card drawn twice would show up
  // as an extra entry.
  const cards = screen.getAllByRole('button', { expanded: true });
  expect(cards.map(({ props }) => props.accessibilityLabel)).toEqual([
    'Recent Records',
    'Pain Conditions',
    'Medications',
  ]);
  expect(screen.getByText('Back Pain')).toBeVisible();
  expect(screen.getByText('View pain condition')).toBeVisible();
});

test('moving the slider redraws no card', async () => {
  const { store, onRender } = await showFeed(noon(2024, 12, 28));
  // Forgets the renders from mounting, so that only those caused by the two dispatches would
  // count.
  onRender.mockClear();
  await act(() => store.dispatch(emptyPainRecord()));
  await act(() => void store.dispatch(setCurrentSeverity(7)));
  expect(onRender).not.toHaveBeenCalled();
});

test('questionnaires that were put off come back at their time', async () => {
  const { store } = await showFeed(noon(2024, 12, 28), {
    auth: { user: { user_id: 1 } as AuthUser },
    questionnaires: { questionnairesToBeCompleted: 3 },
  });
  const question = /You have 3 questionnaires/;
  // Put off until noon on the 30th, exactly the time the clock is set to below, so the moment
  // itself already counts as due.
  await act(() => void store.dispatch(delayQuestionnaires(noon(2024, 12, 30).getTime())));
  expect(screen.queryByText(question)).toBeNull();

  await returnOn(noon(2024, 12, 30));
  expect(screen.getByText(question)).toBeVisible();
});

test('a screen reader hears that changes wait for their account, and that a sync has failed', async () => {
  // There are unsent changes but no user yet, so nothing is announced until one is set.
  const { store } = await showFeed(noon(2024, 12, 28), {
    profile: { content: { condition: [], medications: [] }, unsent: {} },
  });
  const waiting = 'Some changes have not been sent yet';
  expect(screen.queryByText(waiting)).toBeNull();
  await act(() => void store.dispatch({ type: 'SET_USER', payload: { user_id: 1 } }));
  expect(screen.getByText(waiting)).toBeOnTheScreen();
  await act(() => void store.dispatch({ type: 'API_ERROR', reason: 'SYNC', error: '', errorCode: -1 }));
  expect(screen.getByText('The last sync failed')).toBeOnTheScreen();
});
