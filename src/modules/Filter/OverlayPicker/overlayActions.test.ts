/*
 * Runs the overlay actions against the store of an example device, to pin down the limit of six
 * and the way a medication's effects count towards it.
 */
import type { EffectType } from '@/modules/Records/model';
import { exampleDevice } from '@/testing/exampleDevice';
import { chosenEffects, countOverlays, toggleMedicationOverlay, toggleOverlay } from './overlayActions';

const pill = { id: 40, name: 'Advil' };

/**
 * Chooses the ids from 0 to `count - 1`, so `count` itself is the next location that is still
 * free.
 */
function withLocations(count: number) {
  const device = exampleDevice();
  const toggle = (id: number) => device.dispatch(toggleOverlay('location', { id, name: `Place ${id}` }));
  for (let id = 0; id < count; id += 1) toggle(id);
  return { ...device, toggle, total: () => countOverlays(device.store.getState()) };
}

test('the seventh overlay is refused until one is given up', () => {
  const { toggle, total } = withLocations(6);
  expect([toggle(6), total()]).toEqual([false, 6]);
  expect([toggle(0), toggle(6), total()]).toEqual([true, true, 6]);
});

/**
 * Stands for a press on the row itself, which names no effect.
 */
const row = undefined;

// In the case at the limit, five locations and the first effect make six. The second effect then
// replaces the first, and the total stays at 6.
test.each<[string, number, (EffectType | undefined)[], EffectType[], boolean]>([
  ['starts as one that helped', 0, [row], ['alleviating'], true],
  ['takes several effects', 4, [row, 'aggravating'], ['alleviating', 'aggravating'], true],
  ['is dropped with all its effects', 4, [row, 'aggravating', row], [], true],
  ['changes its effect at the limit', 5, [row, 'aggravating'], ['aggravating'], true],
  ['is refused at the limit', 6, [row], [], false],
])('a medication %s', (_, locations, presses, effects, isAccepted) => {
  const { dispatch, diary, total } = withLocations(locations);
  const answers = presses.map((effect) => dispatch(toggleMedicationOverlay(pill, effect)));
  expect(answers.at(-1)).toBe(isAccepted);
  expect(chosenEffects(diary().overlays, pill)).toEqual(effects);
  expect(total()).toBe(locations + effects.length);
});
