import type { AppThunk } from '@/core/store/types';

/** There is no server yet that could send a push message: the token stays on the device. */
export const registerPushToken: (token: string, signedIn: boolean) => AppThunk<Promise<void>> = () => () =>
  Promise.resolve();
