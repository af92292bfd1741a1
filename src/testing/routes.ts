import type { NavigationState } from '@react-navigation/native';
import type { rootNavigation } from '@/core/navigation/rootNavigation';
import type { RouteParams } from '@/core/navigation/screens';

/** Route names, from the root stack down. */
export type RoutePath = readonly string[];

/** What the screens that show one thing need to stay open. */
const paramsOf: Readonly<Record<string, object>> = {
  addField: { field: 'location' },
  editList: { field: 'location' },
  painGuideContent: { id: '1' },
  painGuideProgram: { program_id: '1' },
  downloadReport: { report_uuid: 'unknown' },
  downloadReportOld: { userId: '1', report_oldid: '1' },
};

const paramsTo = ([name, ...rest]: RoutePath): object | undefined =>
  rest.length === 0 ? paramsOf[name!] : { screen: rest[0], params: paramsTo(rest) };

/** The route of the root stack that leads to the one at a path. */
export function routeTo(path: RoutePath): { name: keyof RouteParams; params: never } {
  return { name: path[0] as keyof RouteParams, params: paramsTo(path) as never };
}

const leaf: Pick<NavigationState, 'routeNames'> = { routeNames: [] };

/** The routes within the one at a path, or undefined if that one doesn't show. A screen has none. */
export function routesWithin(navigation: typeof rootNavigation, path: RoutePath): string[] | undefined {
  let state: Partial<NavigationState> | undefined = navigation.state();
  for (const name of path) {
    const shown = state?.routes?.[state.index ?? 0];
    if (shown?.name !== name) return undefined;
    state = (shown.state as NavigationState | undefined) ?? leaf;
  }
  return state?.routeNames;
}
