import type { Store } from 'redux';
import type { ThunkAction, ThunkDispatch } from 'redux-thunk';
import type { AuthAction, AuthState } from '../../modules/Auth/model';
import type { FeedAction, FeedState } from '../../modules/Feed/model';
import type { FieldsAction, FieldsState } from '../../modules/Fields/model';
import type { FilterAction, FilterState } from '../../modules/Filter/model';
import type { IntroAction, IntroState } from '../../modules/Intro/model';
import type { MedsAction, MedsState } from '../../modules/Meds/model';
import type { NavigatorAction, RoutesState } from '../../modules/Navigator/model';
import type { PainGuideAction, PainGuideState } from '../../modules/PainGuide/model';
import type { ProfileAction, ProfileState } from '../../modules/Profile/model';
import type { QuestionnairesAction, QuestionnairesState } from '../../modules/Questionnaires/model';
import type { RecordsAction, RecordsState } from '../../modules/Records/model';
import type { ReportAction, ReportState } from '../../modules/Report/model';
import type { SettingsAction, SettingsState } from '../../modules/Settings/model';
import type { ApiState, SyncAction, SyncState, UpgradeState } from '../../modules/Sync/model';

export interface RootState {
  readonly records: RecordsState;
  readonly fields: FieldsState;
  readonly api: ApiState;
  readonly profile: ProfileState;
  readonly sync: SyncState;
  readonly meds: MedsState;
  readonly report: ReportState;
  readonly filter: FilterState;
  readonly intro: IntroState;
  readonly settings: SettingsState;
  readonly feed: FeedState;
  readonly upgrade: UpgradeState;
  readonly auth: AuthState;
  readonly routes: RoutesState;
  readonly questionnaires: QuestionnairesState;
  readonly guide: PainGuideState;
}

type FeatureAction =
  | AuthAction
  | FeedAction
  | FieldsAction
  | FilterAction
  | IntroAction
  | MedsAction
  | NavigatorAction
  | PainGuideAction
  | ProfileAction
  | QuestionnairesAction
  | RecordsAction
  | ReportAction
  | SettingsAction
  | SyncAction;

/** What any action may ask for beside its own change. */
interface FilterFlags {
  /** Filters the records again once the action has been reduced. */
  readonly shouldFilter?: boolean;
  /** The same, with the date range taken anew. */
  readonly applyDateRange?: boolean;
}

export type AppAction = FeatureAction & FilterFlags;

/** What action creators need from outside; tests pass their own and so make several devices in one process. */
export interface AppServices {
  readonly now: () => number;
  readonly random: () => number;
}

export type AppDispatch = ThunkDispatch<RootState, AppServices, AppAction>;
export type AppThunk<Result = void> = ThunkAction<Result, RootState, AppServices, AppAction>;
export type AppStore = Store<RootState, AppAction> & { readonly dispatch: AppDispatch };

/** A reducer sees the actions of every feature. */
export type SliceReducer<State> = (state: State | undefined, action: AppAction) => State;
