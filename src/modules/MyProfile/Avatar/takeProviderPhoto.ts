import { resultCodeOf, toErrorResult } from '@/core/server/failures';
import { currentSession } from '@/core/server/session';
import type { AppThunk } from '@/core/store/types';
import { type Provider, signInWith } from '@/modules/Auth/providers/providers';
import { selectPhotoFromProvider } from '@/modules/Profile/serverActions';

/** With these codes the server says that the provider no longer accepts the credential that it holds. */
const needsCredential = new Set([189, 191, 192, 1012]);

/** Makes the provider's picture the avatar, and lets the user sign in there again when the server needs it. */
export function takeProviderPhoto(provider: Provider, credential?: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const session = dispatch(currentSession());
    try {
      await dispatch(selectPhotoFromProvider(provider, credential));
    } catch (failure) {
      if (!needsCredential.has(resultCodeOf(failure))) throw toErrorResult(failure);
      const signIn = signInWith(provider);
      // Google's failures are bare codes, and most of them mean that the user has left its dialog.
      const identity = await (provider === 'google' ? signIn.catch(() => null) : signIn);
      if (identity) await session.dispatch(takeProviderPhoto(provider, identity.credential));
    }
  };
}
