/*
 * Checks which steps `upgradeTo` picks for a pair of builds, and what the real steps leave in an
 * old store.
 */
import { getDefaultFields } from '@/modules/Fields/defaults';
import { items } from '@/platform/fakes/deviceItems';
import { exampleStore } from '@/testing/exampleStore';
import { upgradeTo } from './upgrade';
import { upgradeSteps } from './upgradeSteps';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

// The lower bound is excluded and the upper one included: from 1741 to 1742 runs 1742, from 2806
// to 2806 nothing. A downgrade keeps the higher number. Build 1 counts as 2806, so no step is left
// for it even at 3000.
test.each([
  [1806, 2681, [1850, 1976, 2474, 2681], 2681],
  [1741, 1742, [1742], 1742],
  [0, 1742, [1680, 1742], 1742],
  [2806, 2806, [], 2806],
  [2806, 2681, [], 2806],
  [1, 3000, [], 3000],
])(
  'from build %d to %d the steps %j run, even when each throws',
  (appVersion, installed, steps, recorded) => {
    const started: number[] = [];
    jest.spyOn(console, 'warn').mockImplementation();
    for (const step of upgradeSteps) {
      jest.spyOn(step, 'script').mockImplementation(() => {
        started.push(step.version);
        throw new Error('broken');
      });
    }
    const store = exampleStore({ upgrade: { appVersion } });
    store.dispatch(upgradeTo(installed));
    expect(started).toEqual(steps);
    expect(store.getState().upgrade.appVersion).toBe(recorded);
  },
);

test('an old installation gets the newer values hidden, keeps its own, and stays light', () => {
  const arms = {
    id: 0,
    name: 'Arms',
    type: 'location',
    show: true,
    position: 4,
    systemDefault: false,
  } as const;
  const store = exampleStore({
    upgrade: { appVersion: 1600 },
    fields: { ...getDefaultFields(), location: [arms] },
  });
  store.dispatch(upgradeTo(3000));
  const { fields, settings } = store.getState();
  const [kept, ...added] = fields.location;
  expect(kept).toMatchObject({ ...arms, systemDefault: true, icon_code: 'locations-arms' });
  // The first step with values brings six locations, of which 'Arms' is already there, and the
  // last brings two more: 5 + 2 = 7.
  expect(added.map((item) => item?.show)).toEqual(Array(7).fill(false));
  expect(settings.show_dark_mode_introduction).toBe(true);
  expect(items.get('THEME_STATE')).toBe('light');
});
