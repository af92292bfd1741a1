/*
 * Runs sample passwords through the real estimator and checks score, warning and acceptance;
 * "x7#Kq2!" fails by its length alone, "aaaaaaaaaa" by its score alone.
 */
import { Auth } from '../texts';
import { isAcceptable, loadEstimator } from './strength';

test.each([
  ['', 0, undefined, false],
  ['password', 1, 'topTen', false],
  ['aaaaaaaaaa', 1, 'simpleRepeat', false],
  ['x7#Kq2!', 2, undefined, false],
  ['velvet otter lantern', 4, undefined, true],
])('"%s" scores %d', async (password, score, warning, acceptable) => {
  const strength = (await loadEstimator())(password);
  // `toEqual` ignores undefined properties, so a result without `warning` matches too.
  expect(strength).toEqual({ score, warning });
  expect(isAcceptable(password, strength)).toBe(acceptable);
  if (warning) expect(Auth.find(`password_checker_warning_${warning}`)).toBeDefined();
});
