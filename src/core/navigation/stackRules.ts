import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native';
import { leadsToScreen, type RouteName } from './screens';

type State = StackNavigationState<ParamListBase>;

const entryEditors: readonly string[] = [
  'createRecord',
  'editRecord',
  'createReflection',
  'editReflection',
] satisfies RouteName[];

/**
 * Whether going back to a route would close an entry's editor with all that was written there. A reminder opens one
 * above any screen, also above a list to which the editor leads itself.
 */
function liesBelowEditor({ routes }: State, name: string): boolean {
  const above = routes.slice(routes.findLastIndex((route) => route.name === name) + 1);
  return !entryEditors.includes(name) && above.some((route) => entryEditors.includes(route.name));
}

/**
 * Navigating to a screen further down goes back to it instead of opening it twice. A navigation to a screen
 * that this build doesn't have changes nothing.
 */
export function stackRules<Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      if (action.type !== 'NAVIGATE') return original.getStateForAction(state, action, options);
      const { name, params } = action.payload as { name: string; params?: object };
      if (!leadsToScreen(name, params)) return null;
      const goingBack = { ...action, payload: { ...action.payload, pop: !liesBelowEditor(state, name) } };
      return original.getStateForAction(state, goingBack, options);
    },
  };
}

/** A reset to something that isn't there (any more) leads to the first screen that is. */
export function rootStackRules<Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> {
  const { getStateForAction = original.getStateForAction } = stackRules(original);
  return {
    getStateForAction(state, action, options) {
      const next = getStateForAction(state, action, options);
      return next === null && action.type === 'RESET' ? original.getInitialState(options) : next;
    },
  };
}
