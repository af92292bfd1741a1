/*
 * Simplified Chinese texts for the same errors and update prompt as `en`. The export is `zhRCN`
 * because an identifier can't contain the file name's hyphen.
 */
import type { Translation } from '../../catalogs/StringCatalog';
import type { en } from './en';

export const zhRCN: Translation<typeof en> = {
  error_in_data_connection: '无法建立数据连接',
  error_not_logged_in: '您尚未登录',
  error_app_need_to_be_updated_title: '请更新应用以进行同步',
  error_app_need_to_be_updated_message: '我们对应用做了改动。更新之前，您的数据不会同步。',
  error_app_need_to_be_updated_update_button: '更新',
  error_app_need_to_be_updated_close_button: '稍后再说',
};
