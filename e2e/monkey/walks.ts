// `npm run monkey`. Each seed is one walk on a new device. Timing plays a part too, so a repeat can stray.
import { mkdirSync, writeFileSync } from 'node:fs';
import type { BrowserContext, Page } from 'playwright-core';
import { languages } from '../../src/core/catalogs/languages';
import { exampleDiary } from '../../src/testing/exampleDiary';
import { Dice } from '../../src/testing/soak/Dice';
import { logIn } from '../support/account';
import { devices, newDevice } from '../support/app';
import { server } from '../support/server';
import { password } from './inputs';
import { Monkey, patience } from './Monkey';

const users = ['newcomer', 'user without an account', 'user with an account', 'clinic patient'] as const;
const narrowPhone = { ...devices.phone, viewport: { width: 320, height: 600 } };
const rounds = 7;
const stepsPerRound = 22;

/** What a lost connection, a lost token and a wrong entry in a form rightly cause. */
const expected = [
  /^Failed to load resource: (net::ERR_INTERNET_DISCONNECTED|.* status of 4\d\d)/,
  /^Crash report: .*no answer/,
  /^Crash report: \w+, code (101|136|139|186|188|1004|1021),/,
  /^Crash report: User declined login screen/,
  // On a very busy machine the start stops waiting for the settings, and takes their copy.
  /^Crash report: Not all of "settings" could be read/,
];

const walks = Array.from({ length: Number(process.env.MONKEY_WALKS) }, (_, index) => {
  const seed = Number(process.env.MONKEY_SEED) + index;
  return { seed, user: users[seed % users.length]! };
});
const monkeys: Monkey[] = [];

/** The error screen is among them: it sends a crash report. */
function collectFaults(device: BrowserContext): string[] {
  const faults: string[] = [];
  device.on('weberror', (thrown) => faults.push(thrown.error().stack ?? String(thrown.error())));
  device.on('console', (message) => {
    const text = message.text();
    const isFault = message.type() === 'error' || text.startsWith('Crash report:');
    if (isFault && !expected.some((pattern) => pattern.test(text))) faults.push(text);
  });
  return faults;
}

async function fillDiary(page: Page, seed: number): Promise<void> {
  await page.getByRole('button', { name: 'Add your first pain record' }).click();
  for (const name of ['Continue to next question', "Let's get started!"]) {
    await page.getByRole('button', { name }).waitFor();
    for (const row of [1, 2]) await page.getByRole('checkbox').nth(row).click();
    await page.getByRole('button', { name }).click();
  }
  await page.getByRole('tab', { name: 'Menu' }).waitFor();
  const fields = await page.evaluate(() => brelvio.store.getState().fields);
  const diary = JSON.stringify(exampleDiary({ size: 150, fields, end: Date.now(), seed }));
  await page.evaluate(async (text) => {
    const payload = { records: JSON.parse(text) };
    brelvio.store.dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload, shouldFilter: true });
    await brelvio.flush();
  }, diary);
}

async function prepare(page: Page, { seed, user }: (typeof walks)[number], dice: Dice): Promise<void> {
  page.setDefaultTimeout(patience);
  page.on('dialog', (dialog) => void dialog.accept());
  page.on('popup', (popup) => void popup.close());
  page.on('filechooser', (chooser) => void chooser.setFiles('assets/icon.png'));
  await page.goto(process.env.APP_ADDRESS!);
  await page.getByRole('button').first().waitFor();
  if (user !== 'newcomer') await fillDiary(page, seed);
  if (user === 'user with an account' || user === 'clinic patient') {
    const email = `walk${seed}@${user === 'clinic patient' ? 'clinic.example' : 'example.org'}`;
    await page.goto(`${process.env.APP_ADDRESS}/login`);
    await logIn(page, await server.createAccount(email, password));
  }
  await page.evaluate(async (payload) => {
    brelvio.store.dispatch({ type: 'SETTINGS_SET_LANGUAGE', payload });
    await brelvio.flush();
  }, dice.pick(languages)!);
  await page.reload();
}

test.concurrent.each(walks)('seed $seed, a $user', async (walk) => {
  const dice = new Dice(walk.seed);
  const size = dice.pick([narrowPhone, devices.phone, devices.tablet]);
  const device = await newDevice({ ...size, ...(walk.user === 'newcomer' && { permissions: [] }) });
  const faults = collectFaults(device);
  const page = await device.newPage();
  const monkey = new Monkey(page, dice);
  monkeys.push(monkey);
  try {
    await prepare(page, walk, dice);
    for (let round = 0; round < rounds && faults.length === 0; round++) {
      if (round > 0) await monkey.jump();
      for (let step = 0; step < stepsPerRound && faults.length === 0; step++) await monkey.step();
      if (faults.length === 0) await monkey.findWayOut();
    }
  } catch (error) {
    faults.push(String(error));
  }
  const file = `dist/monkey/${walk.seed}`;
  mkdirSync('dist/monkey', { recursive: true });
  writeFileSync(`${file}.txt`, [...monkey.steps, ...faults, ''].join('\n'));
  if (faults.length > 0) await page.screenshot({ path: `${file}.png` });
  await device.close();
  if (faults.length === 0) return;
  const help = `See ${file}.png and .txt, and repeat it with: npm run monkey -- ${walk.seed} 1`;
  throw new Error([...faults, '', 'The last steps:', ...monkey.steps.slice(-20), '', help].join('\n'));
});

afterAll(() => {
  const presses = monkeys.reduce((sum, monkey) => sum + monkey.presses, 0);
  const screens = [...new Set(monkeys.flatMap((monkey) => [...monkey.screens]))].sort();
  process.stdout.write(`\n${presses} presses on ${screens.length} screens: ${screens.join(', ')}\n\n`);
});
