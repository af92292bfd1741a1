import type { RootState } from '@/core/store/types';

export function selectHasGuideRight({ auth }: RootState): boolean {
  return Boolean(auth.user?.pain_guide_available);
}

/** Until the server's user record has come, a missing right counts as not known yet. */
export function selectMaySeeGuide(state: RootState): boolean {
  return selectHasGuideRight(state) || Boolean(state.auth.user && !state.auth.full_user_received);
}
