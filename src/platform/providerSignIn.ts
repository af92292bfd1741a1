import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { randomUUID } from 'expo-crypto';
import { openAuthSessionAsync } from 'expo-web-browser';
import * as v from 'valibot';
import type { ProviderSignIn } from './ProviderIdentity';
import { withTimeout } from './withTimeout';

export const google: ProviderSignIn = {
  configure: (webClientId) =>
    GoogleSignin.configure({
      scopes: [
        'https://www.googleapis.com/auth/userinfo.email',
        'https://www.googleapis.com/auth/userinfo.profile',
      ],
      webClientId,
      // Together they make every sign-in give a code for our server.
      offlineAccess: true,
      forceCodeForRefreshToken: true,
    }),

  isAvailable: () => GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false }).catch(() => false),

  async signIn() {
    // Otherwise the last account is taken without a question.
    await GoogleSignin.signOut();
    const { data } = await GoogleSignin.signIn();
    if (!data) return null;
    const { serverAuthCode: credential, user } = data;
    if (!credential) throw new Error('Google gave no code for the server');
    return { credential, name: user.name ?? undefined, email: user.email, image: user.photo ?? undefined };
  },
};

const graphVersion = 'v19.0';
/** An overlay covers the screen until Facebook has told who the user is. */
const profileTimeout = 20_000;

const facebookProfile = v.object({
  name: v.optional(v.string()),
  email: v.optional(v.string()),
  picture: v.optional(v.object({ data: v.object({ url: v.string() }) })),
});

let facebookAppId = '';

async function askForFacebookToken(): Promise<string | null> {
  const redirect_uri = `fb${facebookAppId}://authorize`;
  const state = randomUUID();
  const query = new URLSearchParams({
    client_id: facebookAppId,
    redirect_uri,
    state,
    response_type: 'token',
    scope: 'public_profile,email',
  });
  const dialog = `https://www.facebook.com/${graphVersion}/dialog/oauth?${query}`;
  const result = await openAuthSessionAsync(dialog, redirect_uri);
  if (result.type !== 'success') return null;

  // A token comes in the fragment, a refusal in the query.
  const answer = new URLSearchParams(result.url.split(/[?#]/).slice(1).join('&'));
  if (answer.get('error') === 'access_denied') return null;
  const token = answer.get('access_token');
  // Any app or page can open this address, to slip the user an account that isn't theirs.
  if (!token || answer.get('state') !== state) throw new Error('Facebook did not confirm the sign-in');
  return token;
}

/** Runs in the phone's browser. The app keeps nothing of it, so there is nothing to sign out of. */
export const facebook: ProviderSignIn = {
  configure(appId) {
    facebookAppId = appId;
  },

  isAvailable: async () => true,

  async signIn() {
    const credential = await askForFacebookToken();
    if (!credential) return null;
    const me = `https://graph.facebook.com/${graphVersion}/me?fields=name,email,picture.width(300)`;
    const profile = await withTimeout(profileTimeout, async (signal) => {
      const response = await fetch(me, { headers: { Authorization: `Bearer ${credential}` }, signal });
      if (!response.ok) throw new Error(`Facebook answered with status ${response.status}`);
      return response.json();
    });
    const { name, email, picture } = v.parse(facebookProfile, profile);
    return { credential, name, email, image: picture?.data.url };
  },
};
