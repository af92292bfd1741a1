/*
 * Russian texts for the connection and log-in errors and the update prompt. The keys follow `en`;
 * only the values are in Russian.
 */
import type { Translation } from '../../catalogs/StringCatalog';
import type { en } from './en';

export const ru: Translation<typeof en> = {
  error_in_data_connection: 'Не удаётся установить соединение',
  error_not_logged_in: 'Вход не выполнен',
  error_app_need_to_be_updated_title: 'Обновите приложение для синхронизации',
  error_app_need_to_be_updated_message:
    'Мы изменили приложение. Пока вы его не обновите, ваши данные не будут синхронизироваться.',
  error_app_need_to_be_updated_update_button: 'Обновить',
  error_app_need_to_be_updated_close_button: 'Позже',
};
