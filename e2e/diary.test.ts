import type { Page } from 'playwright-core';
import { devices, newDevice, openApp, passOnboarding, touchable } from './support/app';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const text = (page: Page, shown: string) => page.getByText(shown, { exact: true });

async function firstRecord(page: Page) {
  await passOnboarding(page);
  await button(page, 'Add pain record').click();
}

async function openResults(page: Page) {
  await page.getByRole('tab', { name: 'Results' }).click();
  await page.getByRole('tab', { name: 'Records' }).click();
}

async function chooseInMenu(page: Page, entry: string) {
  await button(page, 'More').first().click();
  await page.getByRole('menuitem', { name: entry }).click();
}

test('a new user notes a pain, finds it the next day, corrects and deletes it', async () => {
  const device = await newDevice();
  const page = await openApp(device);
  await passOnboarding(page);

  const slider = page.getByRole('slider', { name: 'Severity' });
  const track = (await slider.boundingBox())!;
  await page.touchscreen.tap(track.x + track.width * 0.7, track.y + track.height / 2);
  await button(page, 'Add pain record').click();
  await button(page, 'Where does it hurt?').click();
  await page.getByRole('checkbox', { name: 'Head' }).click();
  await button(page, 'What besides medication did you try').click();
  await page.getByRole('checkbox', { name: 'Heat' }).click();
  await button(page, 'Save record and close').click();
  await text(page, 'Pain record saved successfully').waitFor();
  await page.close();

  const nextDay = await openApp(device);
  await openResults(nextDay);
  await text(nextDay, 'Head').waitFor();
  await text(nextDay, 'Details').click();
  await text(nextDay, 'Heat').waitFor();
  expect(await nextDay.getByText('1/1 record shown').count()).toBe(1);

  await chooseInMenu(nextDay, 'Edit');
  await button(nextDay, 'Notes').click();
  await nextDay.getByRole('textbox').fill('It began after lunch');
  await button(nextDay, 'Save record and close').click();
  await text(nextDay, 'It began after lunch').waitFor();

  await chooseInMenu(nextDay, 'Delete');
  await nextDay.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await text(nextDay, 'It began after lunch').waitFor({ state: 'detached' });
  await nextDay.reload();
  await openResults(nextDay);
  await nextDay.getByText('0/0 records shown').waitFor();
});

test('typing goes on behind what a field and a note already hold, or replaces what is selected', async () => {
  const page = await openApp(await newDevice());
  await firstRecord(page);
  await button(page, 'How long').click();
  await page.getByRole('checkbox', { name: 'Set duration' }).click();
  const duration = page.getByRole('textbox', { name: 'Duration' });
  await duration.pressSequentially('5');
  await button(page, 'Notes').click();
  await page.getByRole('textbox').last().pressSequentially('Took a walk.');
  await duration.click();
  await page.keyboard.type('4');
  expect(await duration.inputValue()).toBe('54');

  await duration.dblclick();
  await page.keyboard.type('7');
  expect(await duration.inputValue()).toBe('7');
  await page.keyboard.press('ControlOrMeta+A');
  await duration.click();
  // The browser takes back what was selected a moment after the click.
  await page.evaluate(() => new Promise((done) => setTimeout(done)));
  await page.keyboard.type('5');
  expect(await duration.inputValue()).toBe('75');
  // A mouse that slips selects nothing.
  const { x, y } = (await duration.boundingBox())!;
  await page.mouse.move(x + 100, y + 19);
  await page.mouse.down();
  await page.mouse.move(x + 101, y + 21);
  await page.mouse.up();
  await page.keyboard.type('1');
  expect(await duration.inputValue()).toBe('751');
  // On a page that hangs, the next key comes right after the click.
  await page.mouse.move(x + 100, y + 8);
  await page.mouse.down();
  void page.evaluate(() => {
    const end = Date.now() + 500;
    while (Date.now() < end);
  });
  await Promise.all([page.mouse.up(), page.keyboard.press('Home')]);
  await page.evaluate(() => new Promise((done) => setTimeout(done)));
  await page.keyboard.type('2');
  expect(await duration.inputValue()).toBe('2751');
  await button(page, 'Save record and close').click();

  await openResults(page);
  await chooseInMenu(page, 'Edit');
  await button(page, 'Notes').click();
  await page.locator('textarea:focus').waitFor();
  await page.keyboard.type(' Better now.');
  await button(page, 'Save record and close').click();
  await text(page, 'Took a walk. Better now.').waitFor();
});

test('a tap into a long note puts the caret into the tapped line', async () => {
  const page = await openApp(await newDevice());
  await firstRecord(page);
  await button(page, 'Notes').click();
  await page.locator('textarea:focus').waitFor();
  await page.keyboard.insertText('Pain\n'.repeat(50));
  const note = page.getByRole('textbox').last();
  await note.blur();
  await note.tap({ position: { x: 200, y: 35 } });
  await page.locator('textarea:focus').waitFor();
  await page.keyboard.type('less');
  expect(await note.inputValue()).toMatch(/^Painless\n/);
});

test('the Escape that drops half-typed syllables leaves the note open, and the next one leads back', async () => {
  const page = await openApp(await newDevice());
  await firstRecord(page);
  await button(page, 'Notes').click();
  await page.locator('textarea:focus').waitFor();
  const browser = await page.context().newCDPSession(page);
  await browser.send('Input.imeSetComposition', { text: 'ni', selectionStart: 2, selectionEnd: 2 });
  await browser.send('Input.dispatchKeyEvent', {
    type: 'rawKeyDown',
    key: 'Process',
    code: 'Escape',
    windowsVirtualKeyCode: 229,
  });
  await browser.send('Input.imeSetComposition', { text: '', selectionStart: 0, selectionEnd: 0 });
  await browser.send('Input.dispatchKeyEvent', { type: 'keyUp', key: 'Escape', code: 'Escape' });
  await page.keyboard.type('Hi');
  expect(await page.getByRole('textbox').last().inputValue()).toBe('Hi');
  await page.keyboard.press('Escape');
  await button(page, 'Back to editing').click();
});

test("a finger that slides to the glass's left edge sets a pain of 0", async () => {
  const page = await openApp(await newDevice());
  await passOnboarding(page);
  const slider = page.getByRole('slider', { name: 'Severity' });
  await touchable(page);
  const { x, y, width, height } = (await slider.boundingBox())!;
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', toX: number) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: toX, y: y + height / 2 }] });
  await touch('touchStart', x + width * 0.7);
  expect(await slider.getAttribute('aria-valuenow')).toBe('7');
  await touch('touchMove', x);
  await touch('touchMove', 0);
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  expect(await slider.getAttribute('aria-valuenow')).toBe('0');
  await button(page, 'Add pain record').click();
  await button(page, 'Save record and close').click();
  await text(page, 'Pain record saved successfully').waitFor();
});

/** Does what a browser's page translation does: it puts a node of its own in the place of each text. */
function replaceTexts() {
  new MutationObserver(() => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const own: Text[] = [];
    while (texts.nextNode()) own.push(texts.currentNode as Text);
    for (const text of own.filter(({ parentElement }) => !parentElement?.closest('font, script, style'))) {
      const font = document.createElement('font');
      font.textContent = text.data;
      text.replaceWith(font);
    }
  }).observe(document, { subtree: true, childList: true, characterData: true });
}

test('on a page that the browser translates, entries of other days are saved and shown', async () => {
  const device = await newDevice();
  await device.addInitScript(replaceTexts);
  await device.clock.install({ time: '2025-03-10T09:00+01:00' });
  const page = await openApp(device);
  await firstRecord(page);
  await button(page, 'Change date/time').click();
  await page.locator('input[type="date"]').fill('2025-03-05');
  await button(page, 'Ok').click();
  await page.locator('input[type="time"]').press('Enter');
  await button(page, 'Save record and close').click();
  await text(page, '5 days since your last record').waitFor();

  await button(page, 'Add pain record').first().click();
  await button(page, 'Save record and close').click();
  await text(page, '4 days without a record').waitFor();
});

test('leaving with changes asks, by the icon and by the back button alike', async () => {
  const page = await openApp(await newDevice());
  await firstRecord(page);
  await button(page, 'Notes').click();
  await page.getByRole('textbox').fill('Do not lose me');

  await page.goBack();
  await button(page, 'Back to editing').click();
  expect(await page.getByRole('textbox').inputValue()).toBe('Do not lose me');

  await button(page, 'Back').first().click();
  await button(page, 'Save and close').click();
  await openResults(page);
  await text(page, 'Do not lose me').waitFor();
});

test('the back button asks before a new order of a list is lost', async () => {
  const page = await openApp(await newDevice());
  await firstRecord(page);
  await button(page, 'Where does it hurt?').click();
  await button(page, 'Add new / edit list').click();
  await button(page, 'Sort list').click();
  await button(page, 'Sort alphabetically').click();
  await page.goBack();
  await button(page, 'Sort list').waitFor();
  await page.goBack();
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click();
  await text(page, 'Add Pain Record').waitFor();
});

test('a correction that was begun goes on after a restart, and leaves the stored record as it was until then', async () => {
  const device = await newDevice();
  const page = await openApp(device);
  await firstRecord(page);
  await button(page, 'Notes').click();
  await page.getByRole('textbox').fill('As it was');
  await button(page, 'Save record and close').click();
  await openResults(page);
  await chooseInMenu(page, 'Edit');
  await button(page, 'Notes').click();
  await page.getByRole('textbox').fill('Half a sent');
  await page.close();

  const reopened = await openApp(device);
  await button(reopened, 'Notes').click();
  expect(await reopened.getByRole('textbox').inputValue()).toBe('Half a sent');
  await button(reopened, 'Back').click();
  await button(reopened, 'Close without saving').click();
  await openResults(reopened);
  await text(reopened, 'As it was').waitFor();
});

test('a device that is full says so, and takes the record once it can', async () => {
  const device = await newDevice();
  const page = await openApp(device);
  await firstRecord(page);
  await page.evaluate(() => {
    const { put } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.put = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
    Object.assign(globalThis, { makeRoom: () => Object.assign(IDBObjectStore.prototype, { put }) });
  });
  await button(page, 'Save record and close').click();
  await text(page, 'Not stored yet').waitFor();
  await page.evaluate('makeRoom()');
  await button(page, 'Retry').click();
  await text(page, 'Pain record saved successfully').waitFor();
  await page.close();

  const reopened = await openApp(device);
  await openResults(reopened);
  await reopened.getByText('1/1 record shown').waitFor();
});

test('the day gets one reflection, on a tablet too', async () => {
  const page = await openApp(await newDevice(devices.tablet));
  await firstRecord(page);
  await button(page, 'Save record and close').click();
  await button(page, 'Add daily reflection').first().click();
  await page.getByRole('slider').last().press('End');
  await button(page, /^Save/).click();
  await openResults(page);
  await page.getByText('2/2 records shown').waitFor();
});

test('on a tablet the list of sections follows the one that is shown', async () => {
  const page = await openApp(await newDevice(devices.tablet));
  await firstRecord(page);
  const last = button(page, /^Notes/);
  const isInSight = () => last.evaluate((node) => node.getBoundingClientRect().bottom <= innerHeight);
  expect(await isInSight()).toBe(false);
  const next = button(page, 'Continue to next section');
  for (let section = 1; section < 10; section++) await next.click();
  await next.waitFor({ state: 'detached' });
  await page.waitForTimeout(500);
  expect([await last.getAttribute('aria-expanded'), await isInSight()]).toEqual(['true', true]);
});

test('the second half of a double tap lands on nothing', async () => {
  const page = await openApp(await newDevice());
  await firstRecord(page);
  const section = button(page, 'Where does it hurt?');
  await section.dblclick();
  await page.getByRole('checkbox', { name: 'Head' }).click();
  expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(1);

  await button(page, 'Save record and close').click();
  // The menu's last row opens over its tab.
  await page.getByRole('tab', { name: 'Menu' }).dblclick();
  await touchable(page);
  expect(await page.getByRole('dialog').count()).toBe(1);
});
