/*
 * Plays the reports tab through on a simulated phone, from a tap on a link or button to the texts,
 * files and system calls that follow. Each test gets a fresh phone and app from openReports, sets
 * how the fake network, download manager or permission dialog will answer, and then checks the
 * screen, system.files or the order of names in phone.calls. The answers are plain fields, so a
 * test changes them between two taps. The last two tests also route fetch to a TestServer and log
 * in by dispatching LOGIN_SUCCESS, which lets them lose chosen requests.
 */
import type * as ReactNative from 'react-native';
import type * as Navigation from '@/core/navigation/rootNavigation';
import type * as RecordActions from '@/modules/Records/actions';
import { downloadManager } from '@/testing/phone/kotlin/downloads';
import { network } from '@/testing/phone/kotlin/network';
import { launch } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';
import { TestServer } from '@/testing/server/TestServer';

async function openReports(androidVersion: number) {
  const phone = new Phone();
  // The Android version is told twice: to the fake network before launch, and to React Native by
  // the spy on Platform.Version afterwards. Both have to agree, and API level 28 is Android 9.
  phone.memory(network).isAndroid9 = androidVersion === 28;
  const app = await launch(phone);
  const { Platform, Linking } = jest.requireActual<typeof ReactNative>('react-native');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(androidVersion);
  // Recorded in the same list as the phone's own calls, so that a test can check its order among
  // them.
  jest.spyOn(Linking, 'openSettings').mockImplementation(async () => void phone.calls.push(['openSettings']));
  const navigation = jest.requireActual<typeof Navigation>('@/core/navigation/rootNavigation');
  await app.passOnboarding();
  await app.press(/Reports/, 'tab');
  // A function, so that each use reads the list as it is by then. Names outside these four, such
  // as showAlert, are dropped, and a test that needs them or the arguments reads phone.calls.
  const calls = () =>
    phone.calls
      .map(([name]) => name)
      .filter((name) => /^(view|share|requestPermission|openSettings)$/.test(name));
  return { app, phone, system: phone.memory(downloadManager), calls, ...navigation };
}

test('a failed download can be tried again, and one that ends late closes no other screen', async () => {
  const { app, system, calls, rootNavigation, getCurrentScreen } = await openReports(34);
  system.transfer = () => Promise.reject(new Error('The download ended with status 16'));
  await app.press('View sample report', 'link');
  await app.see('Downloading failed');
  await app.see('Data connection cannot be established');

  // Replaced before the tap on Retry, so the second attempt takes 5 seconds. That leaves time to
  // move to another screen, and the wait of 6 seconds below outlasts it.
  system.transfer = () => new Promise((resolve) => setTimeout(resolve, 5000));
  await app.press('Retry');
  await app.see('Downloading in progress...');
  await app.act(async () => rootNavigation.navigate('common', { screen: 'createReport' }));
  await app.wait(6000);
  expect([...system.files.keys()]).toEqual(['Brelvio-sample-report.pdf']);
  // One view for two attempts: the failed one opened nothing, and the late one still shows its
  // file.
  expect(calls()).toEqual(['view']);

  // Goes one screen further and back, to show that the late end of the download took nothing off
  // the stack. The second step back then has to land on reports, with no download screen left in
  // between.
  await app.press(/records/);
  await app.pressBack();
  expect(getCurrentScreen()).toBe('createReport');
  await app.pressBack();
  await app.wait(500);
  expect(getCurrentScreen()).toBe('reports');
});

test('Android 9 asks for the storage first, and without a viewer the file is offered for sharing', async () => {
  const { app, system, calls } = await openReports(28);
  Object.assign(system, { hasViewer: false, storageAnswer: 'denied' });
  await app.press('View sample report', 'link');
  await app.see('Grant permission');
  system.storageAnswer = 'never_ask_again';
  await app.press('Grant permission');
  await app.wait(100);
  // The first request came from opening the report, the second from the button. Though the second
  // answer was never_ask_again, the settings are not opened yet.
  expect(calls()).toEqual(['requestPermission', 'requestPermission']);
  await app.press('Grant permission');
  await app.wait(100);
  // Skips the two requests checked above. Only this further tap, answered with never_ask_again
  // once more, leads on to the settings.
  expect(calls().slice(2)).toEqual(['requestPermission', 'openSettings']);
  expect(system.files.size).toBe(0);

  system.storageAnswer = 'granted';
  await app.press('Grant permission');
  await app.wait(100);
  // With hasViewer false the view is still tried first, and sharing follows it.
  expect(calls().slice(-2)).toEqual(['view', 'share']);
});

test('after a refusal, the next request for the storage tells its reason first', async () => {
  const { app, phone, system } = await openReports(28);
  system.storageAnswer = 'denied';
  await app.press('View sample report', 'link');
  await app.press('Grant permission');
  await app.wait(100);
  // The request made on opening was denied, so the one from the button has to come directly after
  // the alert.
  expect(phone.calls.slice(-2)).toEqual([
    ['showAlert', 'File storage permission needed'],
    ['requestPermission', 'android.permission.WRITE_EXTERNAL_STORAGE'],
  ]);
  await app.see('Grant permission');
});

test.each([28, 34])('without a network it fails at once on Android API %i', async (androidVersion) => {
  const { app, phone, system } = await openReports(androidVersion);
  phone.memory(network).changeTo('NONE');
  await app.press('View sample report', 'link');
  await app.see('Downloading failed');
  expect(system.files.size).toBe(0);
});

test('a file that arrives in the background opens on return', async () => {
  const { app, system, calls } = await openReports(34);
  system.transfer = () => new Promise((resolve) => setTimeout(resolve, 5000));
  await app.press('View sample report', 'link');
  await app.emit('appStateDidChange', { app_state: 'background' });
  await app.wait(6000);
  // The 5 seconds of the transfer are over, so the file is there, but no viewer may open while the
  // app is in the background.
  expect([system.files.size, calls()]).toEqual([1, []]);
  await app.emit('appStateDidChange', { app_state: 'active' });
  await app.wait(100);
  expect(calls()).toEqual(['view']);
});

test('a report that would lack an entry is asked for only when the user says so', async () => {
  const server = new TestServer();
  const payload = await server.logIn(await server.createAccount());
  const { app, rootNavigation } = await openReports(34);
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => server.network.fetch(String(url), init));
  const { emptyPainRecord, saveRecord } =
    jest.requireActual<typeof RecordActions>('@/modules/Records/actions');
  const store = await app.getStore();
  // Infinity keeps every attempt to send the record from succeeding, so it stays on the phone only
  // and the report would lack it.
  server.network.loseRequest('syncCreateRecordsPost', Infinity);
  await app.act(async () => {
    store.dispatch({ type: 'LOGIN_SUCCESS', payload, isNewUser: true });
    await store.dispatch(emptyPainRecord());
    await store.dispatch(saveRecord());
    rootNavigation.navigate('common', { screen: 'createReport' });
  });
  const requests = () => server.network.calls.filter(({ name }) => name === 'coreGenerateReportPost');

  await app.press('Generate report');
  await app.see(/would be missing from the report/);
  await app.press('Cancel');
  // Gives a request wrongly sent after Cancel the time to show up in the count below.
  await app.wait(1000);
  await app.press('Generate report');
  await app.see(/would be missing from the report/);
  expect(requests()).toHaveLength(0);
  await app.press('Generate anyway');
  await app.see(/Report request received/);
  expect(requests()).toHaveLength(1);
});

test('a list of reports that never came is not called empty, and can be asked for again', async () => {
  const server = new TestServer();
  const payload = await server.logIn(await server.createAccount());
  const { app } = await openReports(34);
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => server.network.fetch(String(url), init));
  const store = await app.getStore();
  server.network.loseRequest('coreListUserReportsPost', Infinity);
  await app.act(async () => store.dispatch({ type: 'LOGIN_SUCCESS', payload, isNewUser: true }));
  await app.see('Data connection cannot be established');
  expect(app.screen.queryByText(/first report/)).toBeNull();
  // Ends the loss set up above, so that only the tap on Retry stands between the user and the
  // list.
  server.network.mend();
  await app.press('Retry');
  await app.see(/first report/);
});
