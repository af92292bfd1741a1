import { launch, type RunningApp } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';

const NOTE = 'Ten lines that took ten minutes';

async function openNotes(app: RunningApp) {
  await app.press(/Notes/);
  await app.wait(500);
}

const recordsOf = async (app: RunningApp) => (await app.getStore()).getState().records;

test('a new entry goes on where it was, after its activity was closed and after its process was killed', async () => {
  const phone = new Phone();
  let app = await launch(phone);
  await app.passOnboarding();
  await app.press(/Add pain record/i);
  await openNotes(app);
  await app.fireEvent.changeText(app.screen.getByDisplayValue(''), NOTE);
  const written = Date.now();
  await app.reopen(() => app.wait(3_600_000));
  app.screen.getByText('Add Pain Record');
  await openNotes(app);
  app.screen.getByDisplayValue(NOTE);

  app = await launch(phone);
  await app.see('Add Pain Record');
  await openNotes(app);
  app.screen.getByDisplayValue(NOTE);
  await app.press(/Save record and close/i);
  await app.see('Pain record saved successfully');
  const [saved] = (await recordsOf(app)).list;
  expect(saved).toMatchObject({ note: NOTE });
  expect(Math.abs(saved!.recordTime - written)).toBeLessThan(1000);

  // It was stored as a record and no longer as begun, in one write.
  app = await launch(phone);
  expect(app.screen.queryByText('Add Pain Record')).toBeNull();
  expect((await recordsOf(app)).list).toHaveLength(1);

  const store = await app.getStore();
  const { editEntry } = jest.requireActual('@/modules/Records/RecordList/cardActions');
  await app.act(async () => store.dispatch(editEntry(saved)));
  await app.wait(1000);
  await openNotes(app);
  await app.fireEvent.changeText(app.screen.getByDisplayValue(NOTE), 'Changed');
  await app.reopen(() => app.wait(1000));
  app.screen.getByText('Edit Pain Record');
  app = await launch(phone);
  app.screen.getByText('Edit Pain Record');
  await app.press(/Save record and close/i);
  await app.see('Pain record saved successfully');
  expect((await recordsOf(app)).list).toMatchObject([{ note: 'Changed', recordTime: saved!.recordTime }]);
});

test('a look at a list leaves the editor open, also when a reminder has opened it above that list', async () => {
  const app = await launch(new Phone());
  await app.passOnboarding();
  const { rootNavigation } = jest.requireActual('@/core/navigation/rootNavigation');
  const open = (screen: string, params?: object) =>
    app.act(async () => rootNavigation.navigate('common', { screen, params }));
  await open('editList', { field: 'location' });
  await open('createRecord');
  await openNotes(app);
  await app.fireEvent.changeText(app.screen.getByDisplayValue(''), NOTE);
  await app.press(/Where does it hurt/);
  await app.press(/Edit list/i);
  await app.wait(1000);
  await app.pressBack();
  await app.wait(1000);
  app.screen.getByDisplayValue(NOTE);
});
