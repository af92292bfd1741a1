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
  await app.see(/Change overlays/i);

  const view = await app.screen.findByLabelText('Calendar');
  expect(view.props.newSource.html).toContain('drawCalendars');
  const store = await app.getStore();
  const post = (url: string) =>
    app.fireEvent(view, 'message', { nativeEvent: { url, data: 'calendar-05-3-2024' } });

  await post('https://page.brelvio.invalid.example.com');
  await post('null');
  expect(store.getState().filter.current.dateRange).not.toBe('custom');

  await post('https://page.brelvio.invalid');
  await app.wait(600);
  expect(store.getState().filter.current.date).toBe(new Date(2024, 2, 5).getTime());
  app.screen.getByRole('tab', { name: /Records/i, selected: true });
});
