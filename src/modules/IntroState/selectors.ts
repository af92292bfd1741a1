import { getConfig } from '@/core/config/getConfig';
import type { RootState } from '@/core/store/types';

/** The version of the licence agreement that a user must have accepted. */
export function requiredEulaVersion(): number {
  return Number.parseInt(getConfig('BRV_EULA_VERSION'), 10);
}

export function isEulaCurrent({ intro }: Pick<RootState, 'intro'>): boolean {
  return Number(intro.eulaAccepted) >= requiredEulaVersion();
}

/** Until then the app shows nothing but the onboarding. */
export function isOnboardingDone({ intro }: Pick<RootState, 'intro'>): boolean {
  return intro.wizardSecondStepViewed && isEulaCurrent({ intro });
}
