import { requireOptionalNativeModule } from 'expo';

// Only the app shell for developers lacks our module.
const native = requireOptionalNativeModule<{ clear(): Promise<void> }>('BrelvioWebStorage');

/** Deletes what pages in web views have stored: cookies, `localStorage` and their databases. */
export async function clearWebStorage(): Promise<void> {
  await native?.clear();
}
