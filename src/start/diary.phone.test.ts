import { launch, type RunningApp } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';

async function writeFirstRecord(app: RunningApp, note: string) {
  await app.passOnboarding();
  await app.press(/Add pain record/i);
  await app.press(/Notes/);
  await app.wait(500);
  await app.fireEvent.changeText(app.screen.getByDisplayValue(''), note);
}

test('a new user notes a pain, and finds it after a restart', async () => {
  const phone = new Phone();
  const app = await launch(phone);
  expect(phone.calls).toContainEqual(['hideSplash']);
  await writeFirstRecord(app, 'Nach dem Essen, 饭后');
  await app.press(/Save record and close/i);
  await app.see('Pain record saved successfully');

  const nextDay = await launch(phone);
  await nextDay.press(/Results/, 'tab');
  await nextDay.press(/Records/i, 'tab');
  await nextDay.see('Nach dem Essen, 饭后');
});

test('a record that is saved as its user leaves the app has the time of the press', async () => {
  const app = await launch(new Phone());
  await app.passOnboarding();
  await app.press(/Add pain record/i);
  const pressed = Date.now();
  await app.press(/Save record and close/i);
  await app.emit('appStateDidChange', { app_state: 'background' });
  // Android runs no timers of an app in the background.
  jest.setSystemTime(pressed + 3_600_000);
  await app.emit('appStateDidChange', { app_state: 'active' });
  await app.see('Pain record saved successfully');
  const [saved] = (await app.getStore()).getState().records.list;
  expect(saved!.recordTime - pressed).toBeLessThan(60_000);
});

test('the back button asks before a record is lost, and leaves the app from the home screen', async () => {
  const phone = new Phone();
  const app = await launch(phone);
  await writeFirstRecord(app, 'Do not lose me');
  await app.pressBack();
  await app.press(/Save and close/i);
  await app.see('Pain record saved successfully');
  expect(phone.calls).not.toContainEqual(['exitApp']);
  await app.pressBack();
  expect(phone.calls).toContainEqual(['exitApp']);
});

test('changes are stored in the background too, where no timer runs', async () => {
  const phone = new Phone();
  const leave = (app: RunningApp) => app.emit('appStateDidChange', { app_state: 'background' });
  const change = async (app: RunningApp, payload: object) => {
    const store = await app.getStore();
    await app.act(async () => store.dispatch({ type: 'APP_UPDATE_SETTINGS', payload }));
  };

  let app = await launch(phone);
  await change(app, { eulaAccepted: 1 });
  await leave(app);

  app = await launch(phone);
  await leave(app);
  await change(app, { wizardFirstStepViewed: true });

  app = await launch(phone);
  expect((await app.getStore()).getState().intro).toMatchObject({
    eulaAccepted: 1,
    wizardFirstStepViewed: true,
  });
});

test('what was encrypted is read back after a restart', async () => {
  const phone = new Phone();
  await launch(phone);
  const cipher = () => jest.requireActual('@/platform/secrets').deviceCipher();
  const encrypted = await (await cipher()).encrypt('töken');
  await launch(phone);
  expect(await (await cipher()).decrypt(encrypted)).toBe('töken');
});

test('another language draws the open screens anew, and the back button still asks', async () => {
  const app = await launch(new Phone());
  await writeFirstRecord(app, 'Do not lose me');
  await app.press(/Where does it hurt/);
  await app.press(/Head/, 'checkbox');
  const store = await app.getStore();
  await app.act(async () => {
    jest.requireActual('@/core/catalogs/setAppLanguage').setAppLanguage('de');
    store.dispatch({ type: 'SETTINGS_SET_LANGUAGE', payload: 'de' });
  });

  app.screen.getByRole('checkbox', { name: /Kopf/, checked: true });
  app.screen.getByDisplayValue('Do not lose me');
  const english = app.screen.queryAllByText(/\b(Head|Where|Notes|Home|Results|pain)\b/, { hidden: true });
  expect(english.map((text) => text.props.children)).toEqual([]);
  await app.pressBack();
  await app.see(/Speichern und schließen/i);
});

test('the filter narrows the results, and the back button closes its panel', async () => {
  const app = await launch(new Phone());
  await writeFirstRecord(app, 'Filter me');
  await app.press(/Save record and close/i);
  await app.see('Pain record saved successfully');
  await app.press(/Results/, 'tab');
  await app.see('Pain Records: 1');

  await app.press(/Filter Records/);
  await app.press(/Pain Records/, 'checkbox');
  await app.see('0/1 record shown');
  await app.pressBack();
  await app.see(/^No records have been added/);
});
