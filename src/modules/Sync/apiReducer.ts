/*
 * Keeps the API state as it is, starting with a timeout of 0, whatever the action.
 */
import type { SliceReducer } from '@/core/store/types';
import type { ApiState } from './model';

const initialState: ApiState = { keep_alive_timeout: 0 };

export const ApiReducer: SliceReducer<ApiState> = (state = initialState) => state;
