import type { ProviderSignIn } from './ProviderIdentity';

/** Both providers answer only to the installed app. */
const unavailable: ProviderSignIn = {
  configure: () => undefined,
  isAvailable: async () => false,
  signIn: async () => null,
};

export const google = unavailable;
export const facebook = unavailable;
