export type RoutesState = object;
export type NavigatorAction = never;
