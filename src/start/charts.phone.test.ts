import { dayOf } from '@/core/dates/clock';
import { launch } from '@/testing/phone/launch';
import { Phone } from '@/testing/phone/Phone';

test('a day pressed in the calendar opens its records, and nothing but the page can press it', async () => {
  const app = await launch(new Phone());
  await app.passOnboarding();
  await app.press(/Add pain record/i);
  await app.press(/Save record and close/i);
  await app.see('Pain record saved successfully');
  await app.press(/Results/, 'tab');
  await app.press(/Calendar/i, 'tab');

  const view = await app.screen.findByLabelText('Calendar');
  expect(view.props.newSource.html).toContain('drawCalendars');
  const store = await app.getStore();
  const post = (url: string, data = 'calendar-05-3-2024') =>
    app.fireEvent(view, 'message', { nativeEvent: { url, data } });

  // The button comes once the month has pushed it to its place.
  expect(app.screen.queryByText(/Change overlays/i)).toBeNull();
  await post('https://page.brelvio.invalid', 'FINISHED{"height":"416"}');
  await app.see(/Change overlays/i);

  await post('https://page.brelvio.invalid.example.com');
  await post('null');
  expect(store.getState().filter.shownDay).toBeUndefined();

  await post('https://page.brelvio.invalid');
  await app.wait(600);
  expect(store.getState().filter.shownDay).toBe(dayOf(Date.UTC(2024, 2, 5)));
  app.screen.getByRole('tab', { name: /Records/i, selected: true });

  // It was only looked at: the next visit shows the range chosen before.
  await app.press(/Home/, 'tab');
  expect(store.getState().filter.shownDay).toBeUndefined();
});
