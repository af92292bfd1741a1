import { devices, newDevice, openApp, passOnboarding } from './support/app';

test('a time chosen after a flight is stored as the clock there shows it', async () => {
  const device = await newDevice({ ...devices.phone, timezoneId: undefined });
  const page = await openApp(device);
  const session = await device.newCDPSession(page);
  const flyTo = (timezoneId: string) => session.send('Emulation.setTimezoneOverride', { timezoneId });
  await flyTo('Europe/Berlin');
  await page.reload();
  await passOnboarding(page);
  await flyTo('America/New_York');

  const yesterday = await page.evaluate(() => new Date(Date.now() - 86_400_000).toLocaleDateString('en-CA'));
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  await button('Add pain record').click();
  await button(/Change date/).click();
  await page.locator('input[type="date"]').fill(yesterday);
  await button('Ok').click();
  await page.locator('input[type="time"]').fill('10:00');
  await button('Ok').click();
  await page.locator('input[type="time"]').waitFor({ state: 'detached' });
  await button('Save record and close').click();
  await page.waitForFunction(() => brelvio.store.getState().records.list.length === 1);
  const stored = await page.evaluate(() => {
    const { recordTime, timeOffset } = brelvio.store.getState().records.list[0]!;
    return [new Date(recordTime + timeOffset).toISOString().slice(0, 16), recordTime];
  });
  const chosen = await page.evaluate((day) => new Date(`${day}T10:00`).getTime(), yesterday);
  expect(stored).toEqual([`${yesterday}T10:00`, chosen]);
});
