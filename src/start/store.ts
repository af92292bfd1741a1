/*
 * Gathers what the persisted store is built from: a reducer for each slice, the middleware, the
 * services for talking to the server, and the plan by which the state is stored. The root
 * partition covers the state apart from the slices in leavesOut, and each entry in partitions
 * describes one slice under a key of its own. Evaluating the module creates the client and hands
 * all parts to configureGetStore, so it has to be imported before the store is asked for.
 */
import { getConfig } from '@/core/config/getConfig';
import type { Partition } from '@/core/persistence/partition';
import { object } from '@/core/persistence/shape';
import { createClient } from '@/core/server/client';
import { appFetch } from '@/core/server/network';
import type { StoreParts } from '@/core/store/createPersistedStore';
import { configureGetStore } from '@/core/store/getStore';
import type { RootState } from '@/core/store/types';
import { AuthReducer } from '@/modules/Auth/reducer';
import { authShapes } from '@/modules/Auth/storedShape';
import { ratePromptMiddleware } from '@/modules/Feed/PromptCards/ratePromptMiddleware';
import { FeedReducer } from '@/modules/Feed/reducer';
import { feedShape } from '@/modules/Feed/storedShape';
import { FieldsReducer } from '@/modules/Fields/reducer';
import { fieldsShapes } from '@/modules/Fields/storedShape';
import { filterRecordsMiddleware } from '@/modules/Filter/middleware';
import { FilterReducer } from '@/modules/Filter/reducer';
import { filterShapes } from '@/modules/Filter/storedShape';
import { handOverMiddleware } from '@/modules/Intro/handOverMiddleware';
import { IntroReducer } from '@/modules/IntroState/reducer';
import { introShape } from '@/modules/IntroState/storedShape';
import { MedsReducer } from '@/modules/Meds/reducer';
import { medsShape } from '@/modules/Meds/storedShape';
import { NavigatorReducer } from '@/modules/Navigator/reducer';
import { AnswersReducer } from '@/modules/PainGuide/Program/answersReducer';
import { PainGuideReducer } from '@/modules/PainGuide/reducer';
import { answersShape, guideShape } from '@/modules/PainGuide/storedShape';
import { webStorageMiddleware } from '@/modules/PainGuide/webStorageMiddleware';
import { ProfileReducer } from '@/modules/Profile/reducer';
import { profileShape } from '@/modules/Profile/storedShape';
import { QuestionnairesReducer } from '@/modules/Questionnaires/reducer';
import { questionnairesShapes } from '@/modules/Questionnaires/storedShape';
import { RecordsReducer } from '@/modules/Records/reducer';
import { recordsShapes } from '@/modules/Records/storedShape';
import { ReportReducer } from '@/modules/Report/reducer';
import { reportShape } from '@/modules/Report/storedShape';
import { SettingsReducer } from '@/modules/Settings/reducer';
import { remindersMiddleware } from '@/modules/Settings/remindersMiddleware';
import { settingsShapes } from '@/modules/Settings/storedShape';
import { apiError } from '@/modules/Sync/apiError';
import { ApiReducer } from '@/modules/Sync/apiReducer';
import { SyncReducer } from '@/modules/Sync/reducer';
import { syncShapes, upgradeShape } from '@/modules/Sync/storedShape';
import { sync } from '@/modules/Sync/sync';
import { UpgradesReducer } from '@/modules/Sync/upgradesReducer';
import { deviceCipher } from '@/platform/secrets';
import {
  authMigrations,
  DATABASE_VERSION,
  fieldsMigrations,
  filterMigrations,
  FIRST_VERSION_WITH_HEAD,
  migrations,
} from './migrations';
import { reconcile } from './reconcile';

/**
 * Describes the storage of one slice under a key equal to its name. The slice's type follows from
 * the first argument, so the compiler accepts in keeps only fields of that very slice. The rest is
 * spread last, and its type leaves out key, slice and keeps so that it cannot replace them. For
 * example, 'questionnaires' with ['incompleteQuestionnaires'] and its shapes gives key and slice
 * 'questionnaires', that one field to keep, and the shapes.
 */
function slicePartition<Slice extends keyof RootState & string>(
  slice: Slice,
  keeps?: readonly (keyof RootState[Slice] & string)[],
  rest?: Omit<Partition, 'key' | 'slice' | 'keeps'>,
): Partition {
  return { key: slice, slice, keeps, ...rest };
}

/**
 * Shared by the root, auth and fields partitions, so raising DATABASE_VERSION moves all three
 * together, and each has migrations of its own to look after. The filter and settings partitions
 * count their versions separately, at 2 and 1.
 */
const versions = { version: DATABASE_VERSION, assumedVersion: FIRST_VERSION_WITH_HEAD };

/**
 * A slice named in leavesOut is stored only if partitions has an entry for it: filter, records,
 * sync, auth and fields have one, routes has none. Settings and questionnaires are not left out
 * and so are described twice, from the same shapes, which means that a change to these shapes
 * reaches both. Where a partition lists the fields it keeps, a new field of that slice has to be
 * added there too if it is to survive a restart. Only auth, which holds the signed-in user, is
 * given a cipher.
 */
export const storeParts: StoreParts = {
  reducers: {
    records: RecordsReducer,
    fields: FieldsReducer,
    api: ApiReducer,
    profile: ProfileReducer,
    sync: SyncReducer,
    meds: MedsReducer,
    report: ReportReducer,
    filter: FilterReducer,
    intro: IntroReducer,
    settings: SettingsReducer,
    feed: FeedReducer,
    upgrade: UpgradesReducer,
    auth: AuthReducer,
    routes: NavigatorReducer,
    questionnaires: QuestionnairesReducer,
    guide: PainGuideReducer,
    answers: AnswersReducer,
  },
  middleware: [
    filterRecordsMiddleware,
    remindersMiddleware,
    ratePromptMiddleware,
    webStorageMiddleware,
    handOverMiddleware,
  ],
  services: {
    sync,
    apiError,
    client: createClient(getConfig('BRV_API_SERVER'), appFetch),
  },
  rootPartition: {
    leavesOut: ['routes', 'filter', 'records', 'sync', 'auth', 'fields'] satisfies (keyof RootState)[],
    ...versions,
    migrations,
    isEssential: true,
    shapes: {
      answers: answersShape,
      feed: feedShape,
      guide: guideShape,
      intro: introShape,
      meds: medsShape,
      profile: profileShape,
      questionnaires: object(questionnairesShapes),
      report: reportShape,
      settings: object(settingsShapes),
      upgrade: upgradeShape,
    },
  },
  partitions: [
    slicePartition('filter', ['current'], { version: 2, migrations: filterMigrations, shapes: filterShapes }),
    slicePartition('records', ['list', 'deleted', 'begun', 'overlays'], {
      shapes: recordsShapes,
      isEssential: true,
    }),
    slicePartition(
      'sync',
      [
        'last_updated',
        'heard_until',
        'merged_until',
        'owner_id',
        'type',
        'fail_count',
        'synced_first_time',
        'creations_in_doubt',
      ],
      {
        shapes: syncShapes,
      },
    ),
    slicePartition(
      'auth',
      [
        'user',
        'requesting_password_set',
        'web_token_outdated',
        'navigate_to_main_screen',
        'full_user_received',
      ],
      { ...versions, migrations: authMigrations, shapes: authShapes, cipher: deviceCipher },
    ),
    slicePartition('fields', undefined, {
      ...versions,
      migrations: fieldsMigrations,
      shapes: fieldsShapes,
      isEssential: true,
    }),
    slicePartition('settings', undefined, { version: 1, shapes: settingsShapes, readTimeout: 5000 }),
    slicePartition('questionnaires', ['incompleteQuestionnaires'], { shapes: questionnairesShapes }),
  ],
  reconcile,
};

// Has to stay below storeParts, since a const cannot be read before its own line has run.
configureGetStore(storeParts);
