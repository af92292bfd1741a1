/*
 * Holds navigation state that no action changes: the reducer returns what it is given.
 */
import type { SliceReducer } from '@/core/store/types';
import type { RoutesState } from './model';

const initialState: RoutesState = { info: { routeName: 'root' }, drawerOpen: false, webInitialized: false };

export const NavigatorReducer: SliceReducer<RoutesState> = (state = initialState) => state;
