/*
 * Walks through the first screens on a simulated phone, from the conditions to the medications and
 * on to the results, and reads from the store what has reached the profile. The tests interrupt
 * that path with the back button, a restart or a log-in, or bring in typed strengths and a
 * medication that was not picked on the screen.
 */
import { launch, type RunningApp } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';
import { TestServer } from '@/testing/server/TestServer';

const stateOf = async (app: RunningApp) => (await app.getStore()).getState();
/**
 * False also when no such checkbox is on the screen, so a check for false needs that screen to be
 * open.
 */
const isTicked = (app: RunningApp, name: string | RegExp) =>
  app.screen.queryByRole('checkbox', { name, checked: true }) !== null;
const type = (app: RunningApp, field: string, text: string) =>
  app.fireEvent.changeText(app.screen.getByLabelText(field), text);

async function openMedications(): Promise<RunningApp> {
  const app = await launch(new Phone());
  await app.press(/Add your first pain record/i);
  await app.press(/Continue to next question/);
  await app.see('Which medications do you take?');
  return app;
}

test('ticks outlast the back button and a restart, and reach the profile without a server', async () => {
  const phone = new Phone();
  let app = await launch(phone);
  await app.press(/Add your first pain record/i);
  await app.press(/Back pain/, 'checkbox');
  await app.press(/Continue to next question/);
  await app.press('Ibuprofen');
  await app.press(/Choose brand/);
  await app.press(/Advil/, 'radio');
  await app.wait(1000);
  await app.press('400mg', 'checkbox');
  await app.pressBack();
  await app.wait(3000);
  expect(app.screen.queryByText('Which medications do you take?')).toBeNull();

  // A second launch on the same phone has nothing to go by but what the first one stored.
  app = await launch(phone);
  expect(isTicked(app, /Back pain/)).toBe(true);
  await app.press(/Continue to next question/);
  await app.press(/Let's get started/);
  await app.see('Results');
  expect((await stateOf(app)).profile.content).toMatchObject({
    condition: [{ fid: 79 }],
    medications: [{ display_value: 'Advil 400mg' }],
  });
});

test('ticks outlast a log-in to a new account', async () => {
  const server = new TestServer();
  const { email, password } = await server.createAccount();
  const app = await launch(new Phone());
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => server.network.fetch(String(url), init));
  await app.press(/Add your first pain record/i);
  await app.press(/Back pain/, 'checkbox');
  await app.press(/^Log in$/i);
  await type(app, 'Email Address', email);
  await type(app, 'Password', password);
  await app.press(/^Log in$/i);
  await app.see('Results');
  // The account is new, so the condition can only come from the tick made before the log-in.
  expect((await stateOf(app)).profile.content).toMatchObject({ condition: [{ fid: 79 }], medications: [] });
});

test('a typed strength needs every ingredient, keeps its comma as a point and is listed once', async () => {
  const app = await openMedications();
  await app.press(/^Hydrocodone/);
  const addStrength = async (first: string, second: string) => {
    await type(app, 'Hydrocodone bitartrate', first);
    await type(app, 'Acetaminophen', second);
    await app.press('Add');
  };
  // None of these three may be added: one lacks a number, one has a fraction, and one has a comma
  // that would turn 1,000 into 1 if it were read as a point.
  await addStrength('2,5', '');
  await addStrength('1/2', '300');
  await addStrength('5', '1,000');
  await app.see('Enter one number, like 0.5 or 1000');
  await addStrength('2,5', '300');
  // 5/325 is already in the list, so typing it selects that entry; a second time must neither
  // unselect it nor list it twice.
  await addStrength('5', '325');
  await app.see('Strength already exists in the list');
  await addStrength('5', '325');

  // What was typed and not added counts too, or keeps the screen open.
  await type(app, 'Hydrocodone bitartrate', '7.5');
  // With one ingredient filled and one empty the screen stays; once the second is typed, 7.5/500
  // is taken without a press on Add.
  await app.press(/Let's get started/);
  await app.see(/Enter value before saving/);
  await type(app, 'Acetaminophen', '500');
  await app.press(/Let's get started/);
  await app.see('Results');
  const strengths = (await stateOf(app)).profile.content.medications?.map(({ strength }) => strength);
  expect(strengths).toEqual(['5/325', '2.5/300', '7.5/500']);
});

test('"None" unticks everything, and gives way to a medication from the search', async () => {
  const app = await openMedications();
  await app.press('Gabapentin', 'checkbox');
  await app.press(/^None/, 'checkbox');
  // While None is ticked this press must have no effect, so no medication is left checked.
  await app.press('Ibuprofen', 'checkbox');
  expect((await stateOf(app)).intro.medications.filter(({ checked }) => checked)).toEqual([]);

  const payload = { common_name: 'Calcitonin', brand_name: 'Generic', top_strengths: ['200IU'] };
  await app.act(async () => {
    // The medication arrives through the store and not by a press on this screen, and that alone
    // has to untick None.
    (await app.getStore()).dispatch({ type: 'ADD_UNSYNC_MEDICATION', payload, add_moment: Date.now() });
  });
  expect([isTicked(app, /^None/), isTicked(app, 'Calcitonin')]).toEqual([false, true]);
  await app.see('200IU');
});
