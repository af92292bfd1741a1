import { navigators, type RouteName } from '@/core/navigation/screens';

/** The routes of the root stack that can be opened now; the first one is where the app starts. */
export function availableRootRoutes(onboarded: boolean, signedIn: boolean): RouteName<'root'>[] {
  const available: Readonly<Record<RouteName<'root'>, boolean>> = {
    intro: !onboarded,
    home: onboarded,
    auth: !onboarded || !signedIn,
    errors: onboarded,
    common: onboarded,
    createRecord: onboarded,
    anytime: true,
  };
  return navigators.root.filter((name) => available[name]);
}
