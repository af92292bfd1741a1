/*
 * Plays the sign-in with Google and the opening of a browser tab. Whether Play services exist and
 * which account the user picks lie in the phone's memory, for a test to set. The app has to call
 * `configure` before signing in or out.
 */
import type { KotlinFake } from '../Phone';

interface GoogleAccount {
  readonly serverAuthCode: string | null;
  readonly user: { id: string; email: string; name: string | null; photo: string | null };
}

export const playServices = () => ({
  isInstalled: true,
  /** What the user picks in Google's dialog; without one they leave it. */
  account: undefined as GoogleAccount | undefined,
});

/**
 * The app tells failures apart by `code`, as with errors from the native side.
 */
const rejection = (code: string, message: string) => Object.assign(new Error(message), { code });

export const fake: KotlinFake = (phone) => {
  const google = phone.memory(playServices);
  // Lives as long as one process: after a new launch the app must configure the client again,
  // though the account in the phone's memory is still there.
  let options: { offlineAccess?: boolean } | undefined;
  function client() {
    if (!options) throw rejection('RNGoogleSignin', 'apiClient is null - call configure() first');
    return options;
  }
  return {
    RNGoogleSignin: {
      getConstants: () => ({ SIGN_IN_CANCELLED: '12501', SIGN_IN_REQUIRED: '4' }),
      configure: async (given: object) => void (options = given),
      async playServicesAvailable() {
        if (google.isInstalled) return true;
        throw rejection('PLAY_SERVICES_NOT_AVAILABLE', 'Play services not available');
      },
      signOut: async () => void client(),
      async signIn() {
        const { offlineAccess } = client();
        if (!google.account) throw rejection('12501', 'Sign in action cancelled');
        // The server code is handed out only if `offlineAccess` was configured; otherwise it is
        // null, even when the account has one.
        return { ...google.account, ...(!offlineAccess && { serverAuthCode: null }) };
      },
    },
    // Android only opens a tab of the browser; the answer comes as a link to the app.
    ExpoWebBrowser: { openBrowserAsync: phone.noting('openBrowser', { type: 'opened' }) },
  };
};
