import type { FrameLocator, Page } from 'playwright-core';
import type { TestAccount } from '../src/testing/server/TestServer';
import { newDevice, openApp, passOnboarding, touchable } from './support/app';
import { networkOf, server } from './support/server';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const formOf = (page: Page, name: string) => page.frameLocator(`iframe[title="${name}"]`);

/** Not a real click: the app removes the frame at once, and Playwright may then wait for the click's end forever. */
const complete = (form: FrameLocator) =>
  form.getByRole('button', { name: 'Complete' }).dispatchEvent('click');

let patients = 0;

async function openList() {
  const account = await server.createAccount(`patient${++patients}@clinic.example`);
  const device = await newDevice();
  const page = await openApp(device);
  await passOnboarding(page);
  await page.evaluate(
    async (user) => {
      brelvio.store.dispatch({ type: 'LOGIN_SUCCESS', payload: user, isNewUser: true });
      await brelvio.flush();
    },
    await server.logIn(account),
  );
  // The large page comes as a file of its own, and already with the list: later there may be no network.
  const surveyPage = page.waitForResponse(/\/survey-\w+\.js$/);
  await page.goto(`${process.env.APP_ADDRESS}/questionnaires_page`);
  await surveyPage;
  await page.getByText('1 out of 3').waitFor();
  return { account, page, network: networkOf(device) };
}

/** Opens a questionnaire, and waits until its form takes touches. */
async function open(page: Page, name: string, control = name) {
  await button(page, control).click();
  return shown(page, name);
}

async function shown(page: Page, name: string) {
  const form = formOf(page, name);
  await form.getByText(name).waitFor();
  await touchable(page);
  return form;
}

function serveLayout(page: Page, ...elements: object[]) {
  return page.route('**/questionnaire/getQuestionnaire?*', (route) =>
    route.fulfill({
      json: { layout_code: { title: 'Your week', elements, cookieName: 'done' } },
      headers: { 'Access-Control-Allow-Origin': '*' },
    }),
  );
}

async function responsesOf(account: TestAccount, name: string) {
  const [clinic] = await account.call('questionnaireGetQuestionnairesPost', {});
  const questionnaire = clinic?.questionnaires?.find((candidate) => candidate.name === name);
  return questionnaire?.responses?.map(({ response }) => response);
}

const storedAnswers = (page: Page) =>
  page.evaluate(() => brelvio.store.getState().questionnaires.incompleteQuestionnaires);

async function reloadOnceStored(page: Page, answer: string) {
  await page.waitForFunction(
    (text) => JSON.stringify(brelvio.store.getState().questionnaires.incompleteQuestionnaires).includes(text),
    answer,
  );
  await page.evaluate(() => brelvio.flush());
  await page.reload();
}

test('half a questionnaire outlives a reload, and after a lost network the clinic has every answer once', async () => {
  const { account, page, network } = await openList();
  const form = await open(page, 'Your week');
  await form.getByText('7', { exact: true }).click();
  await form.getByText('Working').click();
  await reloadOnceStored(page, 'working');

  await open(page, 'Your week');
  expect(await form.getByRole('checkbox', { name: 'Working' }).isChecked()).toBe(true);
  await form.getByRole('button', { name: 'Next' }).click();
  await form.getByText('Badly').click();
  await form.getByRole('textbox').fill(`It's "worse" at night\n</script>`);

  network.isOffline = true;
  await complete(form);
  await page.getByText('Error happened while trying to send results to server').waitFor();
  const answers = { pain: 7, harder: ['working'], sleep: 'badly', note: `It's "worse" at night\n</script>` };
  expect(Object.values(await storedAnswers(page))).toEqual([answers]);
  expect(await responsesOf(account, 'Your week')).toEqual([]);

  network.isOffline = false;
  await button(page, 'Retry').click();
  await page.getByText('Thank you for completing questionnaire!').waitFor();
  expect(await responsesOf(account, 'Your week')).toEqual([answers]);
  expect(await storedAnswers(page)).toEqual({});

  await button(page, 'Close').first().click();
  await page.getByText('2 out of 3').waitFor();
  await open(page, 'Your week');
  await form.getByText(`Completed by: ${account.email} on`).waitFor();
  await form.getByRole('button', { name: 'Next' }).click();
  expect(await form.getByRole('textbox').inputValue()).toBe(answers.note);
  expect(await form.getByRole('textbox').isEditable()).toBe(false);
  expect(await form.getByRole('button', { name: 'Complete' }).count()).toBe(0);
});

test('an interrupted update keeps its unchanged answers, and the walk goes on to the next questionnaire', async () => {
  const { account, page } = await openList();
  const form = await open(page, 'Your sleep');
  await form.getByText('Originally Completed by').waitFor();
  expect(await storedAnswers(page)).toEqual({});
  await form.getByText('Well', { exact: true }).click();
  await reloadOnceStored(page, 'well');

  await open(page, 'Your sleep', 'Enter responses');
  await page.getByRole('heading', { name: '1 out of 2' }).waitFor();
  await complete(form);
  await shown(page, 'Your week');
  await page.getByRole('heading', { name: '2 out of 2' }).waitFor();
  expect(await responsesOf(account, 'Your sleep')).toEqual([{ sleep: 'well', note: 'I woke up twice.' }]);
});

test('numbers are read as the language writes them, and what is none is kept and led back to', async () => {
  const { account, page } = await openList();
  await page.evaluate(async () => {
    brelvio.store.dispatch({ type: 'SETTINGS_SET_LANGUAGE', payload: 'de' });
    await brelvio.flush();
  });
  await page.reload();
  const number = { type: 'text', inputType: 'number' };
  await serveLayout(page, { ...number, name: 'mg', defaultValue: 7.5 }, { ...number, name: 'degrees' });
  const form = await open(page, 'Your week');
  const mg = form.getByRole('textbox', { name: 'mg' });
  expect(await mg.inputValue()).toBe('7,5');
  await mg.fill('');
  await mg.pressSequentially('2,50');
  expect(await mg.inputValue()).toBe('2,50');

  const degrees = form.getByRole('textbox', { name: 'degrees' });
  await degrees.pressSequentially('1.125');
  const send = () => form.getByRole('button', { name: 'Abschließen' }).dispatchEvent('click');
  await send();
  await form.getByText('Bitte eine Zahl wie 0,5 oder 1000').waitFor();
  expect(await degrees.inputValue()).toBe('1.125');
  await degrees.fill('');
  await degrees.pressSequentially('-1,125');
  await send();
  await page.getByText('Vielen Dank').waitFor();
  expect(await responsesOf(account, 'Your week')).toEqual([{ mg: 2.5, degrees: -1.125 }]);
});

test('a layout runs no script and reaches no address, and one that cannot be shown whole is refused', async () => {
  const { account, page } = await openList();
  const reached: string[] = [];
  await page.route('https://elsewhere.example/**', (route, request) => {
    reached.push(request.url());
    return route.abort();
  });

  const name = { type: 'text', name: 'name' };
  const choicesByUrl = { url: 'https://elsewhere.example/{name}' };
  for (const question of [{ type: 'bodymap' }, { type: 'dropdown', choicesByUrl }]) {
    await serveLayout(page, name, { ...question, name: 'where' });
    const asked = page.waitForResponse('**/questionnaire/getQuestionnaires');
    await button(page, 'Your week').click();
    await asked;
    await page.getByText("This questionnaire can't be shown").waitFor();
  }

  const attack = '<img src="https://elsewhere.example/a" onerror="document.body.remove()">';
  const link =
    '<svg role="img"><a xlink:href="https://elsewhere.example/{value}"><rect width="300" height="150" /></a></svg>';
  await serveLayout(
    page,
    name,
    { type: 'text', name: 'value' },
    { type: 'html', name: 'echo', html: `${attack}Hi {name}${link}` },
  );
  const form = await open(page, 'Your week');
  await form.getByRole('textbox', { name: 'name' }).fill(`Ann${attack}`);
  await form.getByRole('textbox', { name: 'value' }).fill('5');
  await form.getByText('Hi Ann').waitFor();
  expect(await form.locator('[onerror]').count()).toBe(0);
  await form.locator('svg[role="img"] rect').click();
  await complete(form);
  await page.getByText('Thank you for completing questionnaire!').waitFor();
  expect(await responsesOf(account, 'Your week')).toEqual([{ name: `Ann${attack}`, value: '5' }]);
  expect(reached).toEqual([]);
});

test('a word in angle brackets is no markup, and the 10 of a scale never stands in a row of its own', async () => {
  const { page } = await openList();
  const title = 'How <b>bad</b> is it<o:p></o:p><!-- pasted -->, if <yes>?';
  await serveLayout(page, {
    type: 'rating',
    name: 'pain',
    title,
    rateMin: 0,
    rateMax: 10,
    maxRateDescription: 'The worst pain that you can imagine',
    displayMode: 'buttons',
  });
  const form = await open(page, 'Your week');
  await form.getByText('How bad is it, if <yes>?').waitFor();
  const frame = await (await form.owner().elementHandle())!.contentFrame();
  for (const width of [280, 390, 720]) {
    await page.setViewportSize({ width, height: 800 });
    await frame!.waitForFunction((room) => {
      const tops = [...document.querySelectorAll('label')].map((step) => step.getBoundingClientRect().top);
      const end = document.querySelector('.sd-rating__max-text span')!;
      return (
        innerWidth <= room && tops[9] === tops[10] && tops.length === 11 && end.scrollWidth <= end.clientWidth
      );
    }, width);
  }
});
