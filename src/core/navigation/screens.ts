import type { NavigationProp } from '@react-navigation/native';
import { type ComponentType, createElement } from 'react';
import { useRedrawOnLanguageChange } from '../catalogs/LanguageProvider';
import { isDeveloperBuild } from '../config/getConfig';

/** The app's navigators and their routes, in order. A route is a screen or, by its name, a navigator itself. */
export const navigators = {
  root: ['intro', 'home', 'auth', 'errors', 'common', 'createRecord', 'anytime'],
  home: ['tab', 'notifications', 'menu'],
  tab: ['main', 'results', 'painGuideHome', 'reports', 'menuTab'],
  auth: ['login', 'register', 'forgot-password', 'logout'],
  errors: ['login143', 'forgot-password', 'logout'],
  common: [
    'createRecord',
    'createReport',
    'notifications',
    'createReflection',
    'editRecord',
    'editReflection',
    'editReminder',
    'forgot-password',
    'changePassword',
    'changeEmail',
    'editList',
    'editFactorMedicationsList',
    'addField',
    'reportOverlays',
    'searchMedication',
    'addMedication',
    'editMedication',
    'editMedicationsList',
    'searchMedicationBrand',
    'searchPainCondition',
    'addPainCondition',
    'editPainCondition',
    'editPainConditionsList',
    'settings',
    'userGuide',
    'faq',
    'eulaFrame',
    'contactUs',
    'subscriptionSettings',
    'questionnaires',
    'downloadReport',
    'downloadReportOld',
    'logout',
    'menu',
    'myProfile',
    'painGuideCategories',
    'painGuideBookmarked',
    'painGuideContent',
    'painGuideProgram',
    'customizeHomeScreen',
  ],
  anytime: [
    'forgot-password',
    'userGuide',
    'faq',
    'eulaFrame',
    'privacyPolicy',
    'contactUs',
    'logout',
    'components',
  ],
} as const;

export type NavigatorName = keyof typeof navigators;
export type RouteName<Name extends NavigatorName = NavigatorName> = (typeof navigators)[Name][number];
export type ScreenName = Exclude<RouteName, NavigatorName>;

/** The parameters that open a navigator at one of its screens. */
interface Into<Name extends NavigatorName> {
  readonly screen: RouteName<Name>;
  readonly params?: Name extends 'home' ? Into<'tab'> | ScreenParams : ScreenParams;
}

type ScreenParams = { readonly [name: string]: unknown; readonly screen?: never };

export type RouteParams = {
  [Name in RouteName]: (Name extends NavigatorName ? Into<Name> : ScreenParams) | undefined;
};

declare global {
  // eslint-disable-next-line @typescript-eslint/no-namespace -- the navigation library reads its routes from here
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends RouteParams {}
  }
}

export interface ScreenProps {
  readonly navigation: NavigationProp<ReactNavigation.RootParamList>;
  readonly route: {
    readonly key: string;
    readonly name: ScreenName;
    /** A link can bring these too, as texts, so a screen checks what it takes. */
    readonly params?: Readonly<Record<string, unknown>>;
  };
}

export type Screens = Readonly<Record<ScreenName, ComponentType<ScreenProps>>>;

let screens: Readonly<Record<string, ComponentType<ScreenProps>>> = {};

/** The start-up knows all features and hands over their screens. */
export function registerScreens(all: Screens): void {
  screens = Object.fromEntries(
    Object.entries(all).map(([name, Screen]) => [name, followingLanguage(Screen)]),
  );
}

/** A navigator draws a screen anew only when its route changes. */
function followingLanguage(Screen: ComponentType<ScreenProps>): ComponentType<ScreenProps> {
  return function ScreenInLanguage(props) {
    useRedrawOnLanguageChange();
    return createElement(Screen, props);
  };
}

/** The component for a navigator, which is the one to hand it the `ScreenProps`. */
export function screenOf(name: ScreenName): ComponentType {
  return screens[name] as ComponentType;
}

function isNavigator(name: string): name is NavigatorName {
  return name in navigators;
}

/** A navigator's routes in this build: only developers get the gallery. */
export function routesOf<Name extends NavigatorName>(navigator: Name): RouteName<Name>[] {
  const routes: readonly RouteName<Name>[] = navigators[navigator];
  return routes.filter((name) => name !== 'components' || isDeveloperBuild());
}

/** Whether a navigation ends at a screen of this build. The parameters name the screens within a navigator. */
export function leadsToScreen(name: string, params?: object): boolean {
  const inner = (params ?? {}) as { readonly screen?: unknown; readonly params?: object };
  if (!isNavigator(name) || typeof inner.screen !== 'string') return true;
  const routes: readonly string[] = routesOf(name);
  return routes.includes(inner.screen) && leadsToScreen(inner.screen, inner.params);
}
