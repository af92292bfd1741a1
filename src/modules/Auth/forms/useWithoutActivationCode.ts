import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation/screens';

/** A link may carry the code of an invitation, for which this app has no use: it leaves the route and the address bar. */
export function useWithoutActivationCode({ navigation, route }: ScreenProps): void {
  const code = route.params?.activation_code;
  useEffect(() => {
    if (code !== undefined) navigation.setParams({ activation_code: undefined } as never);
  }, [navigation, code]);
}
