import type { Store } from 'redux';
import type { ThunkAction, ThunkDispatch } from 'redux-thunk';
import type { ApiClient } from '../server/client';
import type { CoreAction } from './actions';

/* eslint-disable @typescript-eslint/no-empty-object-type -- both are filled in by src/start/state.ts */
/** The slices by name. */
export interface RootState {}
/** The actions of each feature. */
export interface FeatureActions {}
/* eslint-enable @typescript-eslint/no-empty-object-type */

/** What any action may ask for beside its own change. */
interface FilterFlags {
  /** Filters the records again once the action has been reduced. */
  readonly shouldFilter?: boolean;
  /** The same, with the date range taken anew. */
  readonly applyDateRange?: boolean;
}

export type AppAction = (CoreAction | FeatureActions[keyof FeatureActions]) & FilterFlags;

/** The result codes that one chain of attempts has recovered from; none gets a second recovery. */
export type Recovered = readonly number[];

/** Repeats the failed operation, which hands `recovered` back to `apiError` should it fail again. */
export type Retry<Result> = (recovered: Recovered) => AppThunk<Promise<Result>>;

export type ApiError = <Result = never>(
  failure: unknown,
  /** The action type of the operation that failed. */
  reason: string,
  retry?: Retry<Result>,
  recovered?: Recovered,
) => AppThunk<Promise<Result>>;

/** What action creators need from outside; tests pass their own and so make several devices in one process. */
export interface AppServices {
  readonly now: () => number;
  readonly random: () => number;
  /** Writes this store's pending changes now; rejects when something can't be written. */
  readonly flush: () => Promise<void>;
  readonly client: ApiClient;
  /** These two live above the features that use them, which call their namesakes in core/server. */
  readonly apiError: ApiError;
  readonly sync: () => AppThunk<Promise<void>>;
}

export type AppDispatch = ThunkDispatch<RootState, AppServices, AppAction>;
export type AppThunk<Result = void> = ThunkAction<Result, RootState, AppServices, AppAction>;
export type AppStore = Store<RootState, AppAction> & { readonly dispatch: AppDispatch };

/** A reducer sees the actions of every feature. */
export type SliceReducer<State> = (state: State | undefined, action: AppAction) => State;
