/*
 * Checks that a new language is in the store and in the texts at once, and that only a signed-in
 * user causes a request.
 */
import '@/start/catalogs';
import { createClient } from '@/core/server/client';
import { exampleStore } from '@/testing/exampleStore';
import { setLanguage } from './operations';
import { Settings } from './texts';

beforeEach(() => Settings.setLanguage('en'));

test.each([
  ['signed out', null, []],
  ['signed in and offline', { user_id: 7, token: 'token' }, ['/sync/getRecord?lang=de']],
])('a language is chosen at once, %s', async (_, user, requests) => {
  const asked: string[] = [];
  const client = createClient('', async (address) => {
    asked.push(address);
    throw new Error('No network');
  });
  const store = exampleStore({ auth: { user: user as never } }, { client });
  store.dispatch(setLanguage('de'));
  expect(store.getState().settings.language).toBe('de');
  expect(Settings.text('settings_scene_header')).toBe('Einstellungen');
  // The thunk doesn't hand out the request's promise, so the test gives it a turn of the event
  // loop before it compares the calls.
  await new Promise((resolve) => setImmediate(resolve));
  expect(asked).toEqual(requests);
});
