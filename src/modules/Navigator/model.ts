/**
 * Describes a state of one route name and two flags.
 */
export interface RoutesState {
  readonly info: { readonly routeName: string };
  readonly drawerOpen: boolean;
  readonly webInitialized: boolean;
}
