import {
  findFocusedRoute,
  getActionFromState,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
} from '@react-navigation/native';
import { getConfig } from '@/core/config/getConfig';
import { leaveOpenEditors } from '@/core/navigation/openEditors';
import { navigationRef, rootNavigation } from '@/core/navigation/rootNavigation';
import { leadsToScreen, type NavigatorName, type RouteName } from '@/core/navigation/screens';
import { onLink, openLink } from '@/platform/links';

/** Where our links begin. Of two that fit, the longer one comes first. */
export const DEEP_LINK_PREFIXES = [
  'brv://',
  'brv:/',
  getConfig('BRV_LINKS_SITE'),
  getConfig('BRV_LINKS_SERVER'),
  getConfig('BRV_LINKS_WEB_APP_FRAGMENT'),
  getConfig('BRV_LINKS_WEB_APP'),
  getConfig('BRV_LINKS_PREPROD_WEB_APP'),
  getConfig('BRV_LINKS_PREPROD_SITE'),
]
  .filter(Boolean)
  .sort((one, other) => other.length - one.length);

type Paths<Name extends NavigatorName> = { readonly [Route in RouteName<Name>]?: string };

const common: Paths<'common'> = {
  createReport: 'reports/create',
  editList: 'fields/edit/:field',
  addField: 'fields/add/:field',
  createRecord: 'records/add',
  editRecord: 'records/edit/:id',
  createReflection: 'reflections/create',
  editReflection: 'reflections/edit/:id',
  addPainCondition: 'conditions/add',
  editPainCondition: 'conditions/edit/:id',
  searchPainCondition: 'conditions/search',
  editPainConditionsList: 'conditions/list',
  addMedication: 'medications/add',
  editMedication: 'medications/edit/:id',
  searchMedication: 'medications/search',
  editMedicationsList: 'medications/list',
  reportOverlays: 'reports/overlays',
  downloadReport: 'report/:report_uuid',
  downloadReportOld: 'user/:userId/report/:report_oldid',
  settings: 'settings',
  questionnaires: 'questionnaires_page/:institution_id?/:questionnaire_id?/:responses_mode?',
  subscriptionSettings: 'subscriptions-preferences',
  painGuideCategories: 'guide/categories/:category_id?',
  painGuideContent: 'guide/content/:id/:category_id?',
  painGuideBookmarked: 'guide/bookmarked',
  painGuideProgram: 'guide/program/:program_id',
};
const anytime: Paths<'anytime'> = {
  'forgot-password': 'forgot-password',
  userGuide: 'user-guide',
  faq: 'faq',
  eulaFrame: 'eula',
  privacyPolicy: 'privacy-policy',
  contactUs: 'contact-us',
  logout: 'logout',
  components: 'components',
};
const auth: Paths<'auth'> = { login: 'login', register: 'register' };
const tab: Paths<'tab'> = {
  main: '',
  results: 'results/:initialTab?',
  painGuideHome: 'guide/home',
  reports: 'reports/list',
};

const linkingConfig = {
  screens: {
    anytime: { screens: anytime },
    auth: { screens: auth },
    home: { screens: { tab: { screens: tab } } },
    common: { screens: common },
    createRecord: 'records/create',
  },
};

/** A link may come from anywhere: beside its path, only these parameters reach a screen. */
const queryParameters: { readonly [Route in RouteName]?: string } = {
  login: 'activation_code',
  register: 'activation_code',
  addField: 'id',
  createReflection: 'day',
};

function keepQuery(path: string, route: string | undefined): string {
  const [bare = '', query = ''] = path.split('?');
  const allowed = queryParameters[route as RouteName];
  const kept = allowed && query.split('&').find((part) => part.startsWith(`${allowed}=`));
  return kept ? `${bare}?${kept}` : bare;
}

type Config = { readonly screens: NonNullable<Linking['config']>['screens'] };
type Linking = LinkingOptions<ReactNavigation.RootParamList>;

const config = linkingConfig as Config;

type LinkState = NonNullable<ReturnType<typeof getStateFromPath>>;

/** The screens that a link opens, or undefined when this build has none for it. */
function stateOfPath(path: string) {
  const found = getStateFromPath(path, config);
  const state = found && getStateFromPath(keepQuery(path, findFocusedRoute(found)?.name), config);
  const action = state && getActionFromState(state, config);
  if (action?.type !== 'NAVIGATE') return undefined;
  return leadsToScreen(action.payload.name, action.payload.params) ? state : undefined;
}

/** URLs end up in the browser history, so they carry only the parameters allowed in links. */
const pathOfState: typeof getPathFromState = (state) =>
  keepQuery(getPathFromState(state, config), findFocusedRoute(state)?.name);

const prefixOf = (link: string) => DEEP_LINK_PREFIXES.find((start) => link.startsWith(start));

function stateOfLink(link: string) {
  const prefix = prefixOf(link);
  return prefix ? stateOfPath(link.slice(prefix.length)) : undefined;
}

/** Whether the user has the screens of a link now. What a navigator that isn't open holds is not known yet. */
function isOffered(target: LinkState, shown: Partial<NavigationState> | undefined): boolean {
  return target.routes.every(({ name, state }) => {
    if (shown?.routeNames?.includes(name) === false) return false;
    const within = shown?.routes?.find((route) => route.name === name)?.state;
    return !state || isOffered(state, within as typeof shown);
  });
}

/** Whether the link opens a screen other than the current one. */
function leadsElsewhere(target: LinkState): boolean {
  const shown = rootNavigation.state();
  return shown !== undefined && isOffered(target, shown) && pathOfState(target) !== pathOfState(shown);
}

let ignoresLaunchLink = false;

/** After the screens have failed: the link that the app was opened with may lead straight back to the failure. */
export function forgetLaunchLink(): void {
  ignoresLaunchLink = true;
}

/** Without routes the navigator starts on its first screen; without a state, where the link leads. */
export const getInitialState = () => (ignoresLaunchLink ? { routes: [] } : undefined);

export const linking: Linking = {
  prefixes: DEEP_LINK_PREFIXES,
  config,
  getStateFromPath: stateOfPath,
  getPathFromState: pathOfState,
  subscribe: (open) =>
    onLink(async (link) => {
      const target = stateOfLink(link);
      if (!target || !isOffered(target, rootNavigation.state())) return;
      if (!leadsElsewhere(target) || (await leaveOpenEditors())) open(link);
    }),
};

/** Opens the link of a notification: one of ours within the app, any other in the app that takes it. */
export async function followLink(link: string): Promise<void> {
  if (!prefixOf(link)) return openLink(link);
  const target = stateOfLink(link);
  const action = target && getActionFromState(target, config);
  if (action && leadsElsewhere(target) && (await leaveOpenEditors())) navigationRef.dispatch(action);
}
