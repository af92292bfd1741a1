import { useEffect, useState } from 'react';
import { getConfig } from '@/core/config/getConfig';
import { isLocalServer } from '@/core/server/isOnServer';
import type { ProviderIdentity } from '@/platform/ProviderIdentity';
import { facebook, google } from '@/platform/providerSignIn';
import { askStandIn } from './standIn';

export const providerNames = { facebook: 'Facebook', google: 'Google' } as const;
export type Provider = keyof typeof providerNames;

const providers: readonly Provider[] = ['facebook', 'google'];
const services = { facebook, google };

const appIdOf = (provider: Provider) =>
  getConfig(provider === 'google' ? 'BRV_GOOGLE_SIGNIN_WEB_CLIENT_ID' : 'BRV_FACEBOOK_APP_ID');

const hasStandIn = (provider: Provider) => !appIdOf(provider) && isLocalServer();

/** Tells the providers' libraries the app's ids; once, at the start. */
export function configureProviders(): void {
  for (const provider of providers.filter(appIdOf)) services[provider].configure(appIdOf(provider));
}

/** Asks the provider, or the dialog that stands in for it, who the user is. Null when the user leaves the dialog. */
export function signInWith(provider: Provider): Promise<ProviderIdentity | null> {
  return hasStandIn(provider) ? askStandIn(providerNames[provider]) : services[provider].signIn();
}

/** The providers that this build and this device can ask. */
export function useOfferedProviders(): Provider[] {
  const [missing, setMissing] = useState<readonly Provider[]>([]);
  useEffect(() => {
    providers.filter(appIdOf).forEach(async (provider) => {
      if (!(await services[provider].isAvailable())) setMissing((others) => [...others, provider]);
    });
  }, []);
  return providers.filter((provider) =>
    appIdOf(provider) ? !missing.includes(provider) : hasStandIn(provider),
  );
}
