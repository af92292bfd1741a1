import { newDevice, openApp } from './support/app';
import { networkOf, server } from './support/server';

test('the link in a mail sets a new password, once', async () => {
  const { email } = await server.createAccount();
  const device = await newDevice();
  const page = await openApp(device);
  const forgotPassword = () =>
    page.evaluate(
      ([url, body]) =>
        fetch(url, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body }).then(
          ({ status }) => status,
          () => 'no answer',
        ),
      [`${server.address}/core/forgotPassword?lang=de`, JSON.stringify({ email })] as const,
    );
  networkOf(device).loseRequest('coreForgotPasswordPost');
  expect(await forgotPassword()).toBe('no answer');
  expect(await forgotPassword()).toBe(200);

  const password = 'Grüße & 100 % +mehr';
  await page.goto(server.linkTo(email));
  await page.getByLabel('Neues Passwort').fill(password);
  await page.getByRole('button', { name: 'Speichern' }).click();
  await page.getByRole('heading', { name: 'Ihr Passwort ist festgelegt' }).waitFor();
  expect(await server.logIn({ email, password })).toMatchObject({ email });

  await page.goto(server.linkTo(email));
  await page.getByRole('heading', { name: /schon benutzt/ }).waitFor();
});
