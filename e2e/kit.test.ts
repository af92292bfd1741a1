import type { Page } from 'playwright-core';
import { darkPalette, lightPalette } from '../src/shared/components/theme/palettes';
import { seriousFindings, withoutAccepted } from './support/accessibility';
import { newDevice, openApp, passOnboarding } from './support/app';

/** Each test has a panel of the gallery to itself. */
let page: Page;
beforeAll(async () => {
  page = await openApp(await newDevice(), '/components');
});

const panel = (name: string) => page.getByRole('region', { name, exact: true });
const dialog = () => page.getByRole('dialog');

async function slide(from: [x: number, y: number], to: [x: number, y: number]): Promise<void> {
  await page.mouse.move(...from);
  await page.mouse.down();
  await page.mouse.move(...to, { steps: 4 });
  await page.mouse.up();
}

test('a field tells what is wrong with its text', async () => {
  const form = panel('Input states');
  const field = form.getByLabel('Email Address');
  const error = form.getByText('This field cannot be empty');
  const before = await error.count();
  await field.fill('alex');
  await field.fill('');
  await error.nth(before).waitFor();
  expect(await field.getAttribute('aria-invalid')).toBe('true');
  await field.fill('alex@example.org');
  expect(await error.count()).toBe(before);
});

test('a date is picked', async () => {
  const form = panel('Inputs');
  await form.getByRole('button', { name: 'Datepicker input' }).click();
  const input = dialog().getByLabel('Datepicker input');
  await input.fill('2024-02-29');
  const { x, y } = (await input.boundingBox())!;
  await slide([x + 5, y + 5], [5, 5]);
  await dialog().getByRole('button', { name: 'Ok' }).click();
  await form.getByText('2/29/2024').waitFor();
});

test('a picker and a drop-down list take a choice', async () => {
  const choices = panel('Choices');
  await choices.getByRole('button', { name: 'Constant' }).first().click();
  await page.getByRole('radio', { name: 'Breakthrough' }).click();
  await choices.getByRole('button', { name: 'Breakthrough' }).last().click();
  await page.getByRole('radio', { name: 'Intermittent' }).click();
  expect(await choices.getByRole('button', { name: 'Intermittent' }).count()).toBe(2);
});

test('a section opens and closes', async () => {
  const drawer = panel('Section drawer');
  const header = drawer.getByRole('button', { name: 'Section 2' });
  await header.click();
  await drawer.getByText('Custom sample').waitFor();
  await header.click();
  await drawer.getByText('Custom sample').waitFor({ state: 'hidden' });
});

test('the arrow keys move a row, which keeps the focus', async () => {
  const grip = panel('Sortable list').getByRole('slider', { name: 'Move Locations' });
  await grip.focus();
  for (const [key, place] of [
    ['ArrowDown', 2],
    ['End', 3],
    ['ArrowDown', 3],
    ['ArrowUp', 2],
  ] as const) {
    await page.keyboard.press(key);
    await page.waitForFunction((now) => document.activeElement?.ariaValueNow === String(now), place);
  }
  expect(await grip.getAttribute('aria-valuetext')).toBe('2 of 3');
});

test('a frequency is set', async () => {
  const selector = panel('Frequency selector');
  await selector.getByLabel('Repeat every').fill('2');
  await selector.getByRole('button', { name: 'Unit of time' }).click();
  await page.getByRole('radio', { name: 'week(s)' }).click();
  await selector.getByRole('checkbox', { name: 'Wednesday' }).click();
  await selector.getByRole('checkbox', { name: 'Wednesday', checked: true }).waitFor();
  await selector.getByRole('button', { name: 'Time of Day' }).click();
  await dialog().getByLabel('Time of Day').fill('08:30');
  await dialog().getByRole('button', { name: 'Ok' }).click();
  await selector.getByText('8:30 AM').waitFor();
});

test('an alert waits for its answer', async () => {
  await panel('Messages').getByRole('button', { name: 'Question' }).click();
  await dialog().getByText('Pain Record').waitFor();
  await page.keyboard.press('Escape');
  await dialog().getByRole('button', { name: 'Delete' }).click();
  await dialog().waitFor({ state: 'detached' });
  await page.locator('[aria-live]').getByText('Delete').waitFor();
});

test('a finger that slides off a switch or a backdrop takes the press back', async () => {
  const control = panel('Rows').getByRole('switch', { name: 'Pain Records' });
  await control.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await control.boundingBox())!;
  const middle: [number, number] = [x + width / 2, y + height / 2];
  const before = await control.isChecked();
  await slide(middle, [x - 100, y]);
  expect(await control.isChecked()).toBe(before);
  await slide(middle, middle);
  expect(await control.isChecked()).toBe(!before);

  await panel('Messages').getByRole('button', { name: 'Sheet' }).click();
  await dialog().waitFor();
  const sheet = (await dialog().getByRole('button', { name: 'Done' }).boundingBox())!;
  await slide([5, 5], [sheet.x + 5, sheet.y + 5]);
  await page.waitForTimeout(400);
  expect(await dialog().count()).toBe(1);
  await slide([5, 5], [5, 5]);
  await dialog().waitFor({ state: 'detached' });
});

test('the keyboard reaches every control and presses it', async () => {
  const controls = await page.evaluate(() => {
    const roles = ['button', 'checkbox', 'radio', 'switch', 'slider', 'link'].map((role) => `[role=${role}]`);
    const found = [...document.querySelectorAll<HTMLElement>(`${roles}, input, textarea`)];
    const away = '[aria-disabled=true], [aria-hidden=true]';
    return found.filter((control) => control.checkVisibility() && !control.closest(away)).length;
  });
  const reached = new Set<string>();
  for (;;) {
    await page.keyboard.press('Tab');
    const path = await page.evaluate(() => {
      const steps: number[] = [];
      for (let at = document.activeElement; at?.parentElement; at = at.parentElement)
        steps.push([...at.parentElement.children].indexOf(at));
      return steps.join();
    });
    if (reached.has(path)) break;
    reached.add(path);
  }
  expect(reached.size).toBeGreaterThanOrEqual(controls);

  const rows = panel('Rows');
  for (const control of [
    rows.getByRole('checkbox', { name: 'End User License Agreement' }),
    rows.getByRole('switch', { name: 'Pain Records' }),
  ]) {
    const before = await control.isChecked();
    await control.press('Space');
    expect(await control.isChecked()).toBe(!before);
  }
});

test('the home screen introduces the dark theme until a choice is made', async () => {
  const home = await openApp(await newDevice());
  await passOnboarding(home);
  await home.getByRole('button', { name: 'Add pain record' }).click();
  await home.getByRole('button', { name: 'Save record and close' }).click();
  await home.getByRole('tab', { name: 'Results' }).click();
  await home.evaluate(() =>
    brelvio.store.dispatch({ type: 'SETTINGS_SET_DARK_MODE_INTRODUCTION_SHOW', payload: true }),
  );
  // Over the results, the introduction would stand in the way of this press.
  await home.getByRole('tab', { name: 'Home' }).click();
  const introduction = home.getByRole('dialog', { name: 'You asked, we listened. Dark Mode is here.' });
  await introduction.waitFor();
  await home.keyboard.press('Escape');
  await home.mouse.click(5, 5);
  await introduction.getByRole('button', { name: 'Use light theme' }).click();
  await introduction.waitFor({ state: 'detached' });
  expect(await home.evaluate(() => brelvio.store.getState().settings.show_dark_mode_introduction)).toBe(
    false,
  );
});

test.each([
  { theme: 'light', switches: 1, colors: lightPalette },
  { theme: 'dark', switches: 2, colors: darkPalette },
])('the $theme gallery shuts nobody out', async ({ switches, colors }) => {
  const gallery = await openApp(await newDevice(), '/components');
  const themeSwitch = gallery.getByRole('button', { name: 'Switch theme' });
  for (let press = 0; press < switches; press++) await themeSwitch.click();
  // The check can't judge texts out of sight.
  await gallery.setViewportSize({ width: 390, height: 15_000 });
  const findings = await seriousFindings(gallery);
  expect(findings).toContain(`${colors.white} on ${colors.lightGreen}`.toLowerCase());
  expect(withoutAccepted(findings, colors)).toEqual([]);
});
