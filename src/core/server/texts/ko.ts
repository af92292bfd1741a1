/*
 * Korean texts for the connection and log-in errors and the update prompt, typed by the keys of
 * `en`, which is imported as a type only.
 */
import type { Translation } from '../../catalogs/StringCatalog';
import type { en } from './en';

export const ko: Translation<typeof en> = {
  error_in_data_connection: '데이터 연결을 할 수 없습니다',
  error_not_logged_in: '로그인되어 있지 않습니다',
  error_app_need_to_be_updated_title: '동기화하려면 앱을 업데이트하세요',
  error_app_need_to_be_updated_message:
    '앱이 변경되었습니다. 업데이트하기 전에는 데이터가 동기화되지 않습니다.',
  error_app_need_to_be_updated_update_button: '업데이트',
  error_app_need_to_be_updated_close_button: '나중에 하기',
};
