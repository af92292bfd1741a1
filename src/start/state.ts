/*
 * Fills in the types of the whole state and of the actions by adding each feature's own to the
 * core's empty interfaces. It holds types alone, so nothing of it runs. The imports make it a
 * module, which is why the declaration below extends the core's types instead of replacing them.
 */
import type { AuthAction, AuthState } from '@/modules/Auth/model';
import type { FeedAction, FeedState } from '@/modules/Feed/model';
import type { FieldsAction, FieldsState } from '@/modules/Fields/model';
import type { FilterAction, FilterState } from '@/modules/Filter/model';
import type { IntroAction, IntroState } from '@/modules/IntroState/model';
import type { MedsAction, MedsState } from '@/modules/Meds/model';
import type { RoutesState } from '@/modules/Navigator/model';
import type { AnswersState, PainGuideAction, PainGuideState } from '@/modules/PainGuide/model';
import type { ProfileAction, ProfileState } from '@/modules/Profile/model';
import type { QuestionnairesAction, QuestionnairesState } from '@/modules/Questionnaires/model';
import type { RecordsAction, RecordsState } from '@/modules/Records/model';
import type { ReportAction, ReportState } from '@/modules/Report/model';
import type { SettingsAction, SettingsState } from '@/modules/Settings/model';
import type { ApiState, SyncAction, SyncState, UpgradeState } from '@/modules/Sync/model';

// The core declares these two empty, so that it imports no feature.
declare module '@/core/store/types' {
  // The keys are the slice names that the reducers and partitions in store.ts use, so a new slice
  // needs an entry in both places.
  interface RootState {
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
    readonly answers: AnswersState;
  }

  // The keys name features, not slices: the guide slice has its actions under PainGuide, and api,
  // upgrade, routes and answers have no entry of their own.
  interface FeatureActions {
    readonly Auth: AuthAction;
    readonly Feed: FeedAction;
    readonly Fields: FieldsAction;
    readonly Filter: FilterAction;
    readonly Intro: IntroAction;
    readonly Meds: MedsAction;
    readonly PainGuide: PainGuideAction;
    readonly Profile: ProfileAction;
    readonly Questionnaires: QuestionnairesAction;
    readonly Records: RecordsAction;
    readonly Report: ReportAction;
    readonly Settings: SettingsAction;
    readonly Sync: SyncAction;
  }
}
