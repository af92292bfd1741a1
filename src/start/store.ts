import { AuthReducer } from '@/modules/Auth/reducer';
import { FeedReducer } from '@/modules/Feed/reducer';
import { FieldsReducer } from '@/modules/Fields/reducer';
import { filterRecordsMiddleware } from '@/modules/Filter/middleware';
import { FilterReducer } from '@/modules/Filter/reducer';
import { IntroReducer } from '@/modules/IntroState/reducer';
import { MedsReducer } from '@/modules/Meds/reducer';
import { NavigatorReducer } from '@/modules/Navigator/reducer';
import { PainGuideReducer } from '@/modules/PainGuide/reducer';
import { ProfileReducer } from '@/modules/Profile/reducer';
import { QuestionnairesReducer } from '@/modules/Questionnaires/reducer';
import { RecordsReducer } from '@/modules/Records/reducer';
import { ReportReducer } from '@/modules/Report/reducer';
import { SettingsReducer } from '@/modules/Settings/reducer';
import { remindersMiddleware } from '@/modules/Settings/remindersMiddleware';
import { apiError } from '@/modules/Sync/apiError';
import { ApiReducer } from '@/modules/Sync/apiReducer';
import { SyncReducer } from '@/modules/Sync/reducer';
import { sync } from '@/modules/Sync/sync';
import { UpgradesReducer } from '@/modules/Sync/upgradesReducer';
import { deviceCipher } from '@/platform/secrets';
import { getConfig } from '@/core/config/getConfig';
import { createClient } from '@/core/server/client';
import type { Partition } from '@/core/persistence/partition';
import type { StoreParts } from '@/core/store/createPersistedStore';
import { configureGetStore } from '@/core/store/getStore';
import type { RootState } from '@/core/store/types';
import { authMigrations, DATABASE_VERSION, fieldsMigrations, migrations } from './migrations';

function slicePartition<Slice extends keyof RootState & string>(
  slice: Slice,
  keeps?: readonly (keyof RootState[Slice] & string)[],
  rest?: Pick<Partition, 'version' | 'migrations' | 'cipher' | 'readTimeout'>,
): Partition {
  return { key: slice, slice, keeps, ...rest };
}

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
  },
  middleware: [filterRecordsMiddleware, remindersMiddleware],
  services: {
    sync,
    apiError,
    client: createClient(getConfig('BRV_API_SERVER'), (url, init) => fetch(url, init)),
  },
  rootPartition: {
    leavesOut: ['routes', 'filter', 'records', 'sync', 'auth', 'fields'] satisfies (keyof RootState)[],
    version: DATABASE_VERSION,
    migrations,
  },
  partitions: [
    slicePartition('filter', ['current'], { version: 1 }),
    slicePartition('records', ['list', 'deleted', 'consecutive', 'overlays']),
    slicePartition('sync', ['last_updated', 'type', 'fail_count', 'synced_first_time']),
    slicePartition(
      'auth',
      [
        'user',
        'requesting_password_set',
        'web_token_outdated',
        'navigate_to_main_screen',
        'full_user_received',
      ],
      { version: DATABASE_VERSION, migrations: authMigrations, cipher: deviceCipher },
    ),
    slicePartition('fields', undefined, { version: DATABASE_VERSION, migrations: fieldsMigrations }),
    slicePartition('settings', undefined, { version: 1, readTimeout: 5000 }),
    slicePartition('questionnaires', ['incompleteQuestionnaires']),
  ],
};

configureGetStore(storeParts);
