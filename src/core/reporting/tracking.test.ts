/*
 * Calls the tracking operations and compares what arrives at the analytics object, whose two
 * methods are replaced by silent spies. Both switches are turned on before each test, because they
 * are module state that an earlier test may have left off. The installation time comes from a
 * stubbed device call.
 */
import { deviceFacts } from '@/platform/deviceFacts';
import { getAnalytics } from './analytics';
import * as tracking from './tracking';

const day = 24 * 60 * 60 * 1000;
const logEvent = jest.spyOn(getAnalytics(), 'logEvent').mockImplementation();
const setUserProperties = jest.spyOn(getAnalytics(), 'setUserProperties').mockImplementation();

beforeEach(() => {
  jest.clearAllMocks();
  tracking.setTrackingEnabled(true, true);
});

// Parameters arrive as texts, so page 2 becomes "2", and an argument that isn't given, such as the
// guide's `id`, leaves no key behind.
test.each([
  [() => tracking.trackDateRangeOpen(), 'daterange_open', {}],
  [
    () => tracking.trackTutorialScreen('click_ok', 2),
    'tutorial_screen',
    { action: 'click_ok', page_index: '2' },
  ],
  [() => tracking.trackPainGuide('card_view_all'), 'pain_guide', { action: 'card_view_all' }],
  [() => tracking.trackScreenOpen('home'), 'screen_view', { screen_class: 'home', screen_name: 'home' }],
  [() => tracking.trackLanguageChange('default'), 'language_change', { language: 'System Default' }],
  [
    () => tracking.trackStartRecordCreation('PainRecord'),
    'record_create_start',
    { record_type: 'PainRecord' },
  ],
])('%s', (track, name, parameters) => {
  track();
  expect(logEvent.mock.calls).toEqual([[name, parameters]]);
});

test('a record event without a record type is not sent', () => {
  tracking.trackStartRecordCreation();
  expect(logEvent).not.toHaveBeenCalled();
});

test('nothing is sent while analytics are off', async () => {
  // Usage statistics alone are not enough: events and user properties both depend on the second
  // switch.
  tracking.setTrackingEnabled(true, false);
  tracking.trackAddPainRecord();
  tracking.trackUserProperties(true, true);
  await Promise.resolve();
  expect(logEvent).not.toHaveBeenCalled();
  expect(setUserProperties).not.toHaveBeenCalled();
});

describe('a new record tells how long the app has been installed', () => {
  // The operations don't hand out the promise of their device query. `setImmediate` fires after
  // the pending promise callbacks, so the user properties have been set by then.
  const settled = () => new Promise((resolve) => setImmediate(resolve));

  // Only full days count, and a threshold is reached on its very day: 14.2 days become 14, which
  // passes 1 and 7 but not 30, while 365 passes all five.
  test.each([
    [0.9, '0', ['0', '0', '0', '0', '0']],
    [14.2, '14', ['1', '1', '0', '0', '0']],
    [365, '365', ['1', '1', '1', '1', '1']],
  ])('%d days', async (days, count, reached) => {
    jest.spyOn(deviceFacts, 'firstInstallationTime').mockResolvedValue(Date.now() - days * day);
    tracking.trackAddPainRecord();
    await settled();
    expect(logEvent).toHaveBeenCalledWith('add_pain_record', {});
    // Without a call, the defaults let the expectations below fail plainly instead of the
    // destructuring.
    const [properties = {}] = setUserProperties.mock.lastCall ?? [];
    expect(properties.days_since_first_open).toBe(count);
    expect([1, 7, 30, 180, 365].map((limit) => properties[`opened_after_${limit}_days`])).toEqual(reached);
  });

  test('and only the event is sent when the device does not know', async () => {
    // The rejection is turned into an unknown time, which ends the query quietly; the event was
    // logged before the device was asked.
    jest.spyOn(deviceFacts, 'firstInstallationTime').mockRejectedValue(new Error('unknown'));
    tracking.trackAddDailyReflection();
    await settled();
    expect(logEvent).toHaveBeenCalledWith('add_daily_reflection', {});
    expect(setUserProperties).not.toHaveBeenCalled();
  });
});
