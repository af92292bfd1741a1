import type { Locator, Page } from 'playwright-core';
import { devices, newDevice, openApp } from './support/app';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const shows = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();
const inDialog = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name }).click();

async function chooseInMenu(page: Page, row: Locator, entry: string) {
  await row.locator('../..').getByRole('button', { name: 'Mehr' }).click();
  await page.getByRole('menuitem', { name: entry }).click();
}

async function answerWizard(page: Page) {
  await button(page, 'Schmerzeintrag hinzufügen').click();
  await page.getByRole('checkbox', { name: 'Rückenschmerzen' }).click();
  await button(page, 'Weiter').click();
  await page.getByRole('checkbox', { name: 'Pregabalin' }).click();
  await page.getByRole('textbox', { name: 'Stärke' }).pressSequentially('82,5');
  await button(page, /^Hinzufügen$/).click();
  await page.getByRole('checkbox', { name: '82,5mg', checked: true }).waitFor();
  await button(page, 'Los geht’s!').click();
}

async function addMixture(page: Page) {
  await page.getByRole('textbox', { name: 'Medikament' }).fill('Codeinphosphat');
  await button(page, /Paracetamol - Codeinphosphat Kombi/).click();
  const strengths = page.getByRole('textbox', { name: 'Stärke' });
  await strengths.first().fill('300');
  await shows(page, 'Bitte einen Wert eingeben');
  await strengths.last().pressSequentially('7,5');

  await button(page, 'Einnahme').click();
  await button(page, 'Dosierung hinzufügen').click();
  await page.getByRole('textbox', { name: 'Dosierung' }).pressSequentially(',5');
  await button(page, /Zeiteinheit/).click();
  await page.getByRole('radio', { name: 'Tag(e)' }).click();
  await button(page, 'Fertig').click();
  await shows(page, '0,5 Tabletten');
  await shows(page, 'Jeden Tag');

  await button(page, 'Wofür').click();
  await page.getByRole('checkbox', { name: 'Rückenschmerzen' }).waitFor();
  await button(page, 'Liste bearbeiten').click();
  await button(page, 'Neu hinzufügen').click();
  await page.getByRole('textbox', { name: 'Erkrankung' }).fill('Migrä');
  await button(page, /^Migräne$/).click();
  await button(page, 'Änderungen übernehmen').click();
  await page.getByRole('switch', { name: 'Migräne' }).waitFor();
  await button(page, 'Zurück').click();
  await page.getByRole('checkbox', { name: 'Migräne' }).click();
  await button(page, 'Änderungen übernehmen').click();
  await shows(page, 'Medikament hinzugefügt');
}

test('after the wizard a mixture is found, used in a record, changed and deleted, in German', async () => {
  const page = await openApp(await newDevice({ ...devices.phone, locale: 'de-DE' }));
  await answerWizard(page);
  await button(page, 'Schmerzeintrag hinzufügen').click();
  await button(page, 'Welche Medikamente').click();
  await page.getByRole('checkbox', { name: 'Pregabalin 82,5mg' }).waitFor();
  await button(page, 'Liste ergänzen / bearbeiten').click();
  await button(page, 'Nicht das Richtige dabei?').click();
  await addMixture(page);
  await button(page, 'Zurück').click();
  expect(await page.evaluate(() => brelvio.store.getState().profile.content.medications)).toMatchObject([
    { common_name: 'Pregabalin', strength: '82.5' },
    { strength: '300/7.5', dosage: [{ value: '0.5' }], purpose: [201] },
  ]);

  await page.getByRole('checkbox', { name: 'Paracetamol - Codeinphosphat Kombi 300/7,5mg' }).click();
  await button(page, /^0,5$/).click();
  await button(page, 'Speichern').click();
  await page.getByRole('tab', { name: 'Ergebnisse' }).click();
  await page.getByRole('tab', { name: 'Einträge' }).click();
  await shows(page, /Codeinphosphat.*300\/7,5/);

  await button(page, 'Einträge filtern').click();
  await button(page, 'Medikamente').click();
  await shows(page, 'Pregabalin 82,5mg');
  await shows(page, 'Paracetamol - Codeinphosphat Kombi 300/7,5mg');
  await button(page, 'Liste bearbeiten').click();
  await button(page, /^Paracetamol - Codeinphosphat Kombi - 300\/7,5 mg/).click();
  await page.getByRole('textbox', { name: 'Stärke' }).last().fill('30');
  await button(page, 'Änderungen übernehmen').click();
  await shows(page, 'Dieses Medikament steht in 1 Eintrag');
  await inDialog(page, 'Weiter');
  await shows(page, 'Paracetamol - Codeinphosphat Kombi - 300/30 mg');
  await button(page, 'Weiter').click();
  await shows(page, 'Paracetamol - Codeinphosphat Kombi 300/30mg');
  // The record lies under the filter.
  await shows(page, 'Paracetamol - Codeinphosphat Kombi - 300/30 mg');
  expect(await page.getByText('300/7,5').count()).toBe(0);

  await button(page, 'Liste bearbeiten').click();
  const mixture = button(page, /^Paracetamol - Codeinphosphat Kombi - 300\/30 mg/);
  await chooseInMenu(page, mixture, 'Löschen');
  await inDialog(page, 'Löschen');
  await shows(page, 'Medikament gelöscht');
  await shows(page, 'Pregabalin - 82,5 mg');
  await button(page, 'Weiter').click();
  await button(page, 'Schließen').click();
  await button(page, 'Mehr').waitFor();
  expect(await page.getByText(/Codeinphosphat/).count()).toBe(0);
});
