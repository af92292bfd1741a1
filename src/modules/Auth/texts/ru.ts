/*
 * Russian wording for the login and logout messages, including the choices offered when unsynced
 * data would be lost.
 */
import { shared } from '@/core/catalogs/shared';
import type { Translation } from '@/core/catalogs/StringCatalog';
import type { en } from './en';

/**
 * The type comes from the English keys, so the entries are checked against them at compile time.
 * Only the cancel label is looked up, by its English word and the language code.
 */
export const ru: Translation<typeof en> = {
  login_loading_text: 'Выполняется вход...',
  logout_logging_out_message_for_overlay: 'Выполняется выход...',
  login_logged_out_warning_text:
    'В целях безопасности выполнен выход из аккаунта. Войдите снова, чтобы продолжить',
  login_different_account_text: 'Вы пытаетесь войти в другой аккаунт. Попробуйте ещё раз со своим',
  logout_sync_failed_title: 'Не удалось синхронизировать данные при выходе',
  logout_sync_failed_message: 'Часть данных не синхронизирована. Если выйти сейчас, они будут потеряны.',
  logout_sync_failed_force_logout_button: 'Выйти и потерять данные',
  logout_sync_failed_try_again_button: 'Повторить синхронизацию',
  logout_sync_failed_cancel_button: shared('Cancel', 'ru'),
};
