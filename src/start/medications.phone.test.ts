/*
 * Searches for a medication while the phone is offline, then restores the connection and adds the
 * one that is found.
 */
import { network } from '@/testing/phone/kotlin/network';
import { launch } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';

test('a search without a connection says so, and is sent again when the phone has one', async () => {
  const phone = new Phone();
  const app = await launch(phone);
  const store = await app.getStore();
  const connection = phone.memory(network);
  const found = [{ common_name: 'Ibuprofen', brand_name: 'Advil', top_strengths: ['200mg'] }];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    // Reads the phone's state at each request, so the same mock fails offline and answers once the
    // phone is connected.
    if (!connection.state().isConnected) throw new TypeError('Network request failed');
    return new Response(JSON.stringify(found));
  });
  connection.changeTo('NONE');
  await app.act(async () => {
    store.dispatch({
      type: 'APP_UPDATE_SETTINGS',
      payload: { eulaAccepted: 1, wizardSecondStepViewed: true },
    });
  });
  await app.press(/Add pain record/i);
  await app.press(/Medications/);
  // Counted before the search opens: the comparison at the end shows that no listener of the
  // search is left behind.
  const listenersBefore = connection.listeners.size;
  await app.press('Add new');
  await app.fireEvent.changeText(app.screen.getByLabelText('Medication'), 'adv');
  await app.see('Data connection cannot be established');

  await app.act(async () => connection.changeTo('CELLULAR'));
  // Nothing is typed again: the text entered while offline must lead to this result.
  await app.press(/^Advil/);
  await app.press('Apply changes');
  await app.see('Medication successfully added');
  expect(connection.listeners.size).toBe(listenersBefore);
});
