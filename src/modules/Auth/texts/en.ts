import { shared } from '@/core/catalogs/shared';

export const en = {
  login_loading_text: 'Logging in...',
  logout_logging_out_message_for_overlay: 'Logging out...',
  login_logged_out_warning_text:
    'As a security measure, you have been logged out - please log in again to continue',
  login_different_account_text:
    'You are trying to log in using a different account - please try again with your account',
  logout_sync_failed_title: 'Sync failed during logout',
  logout_sync_failed_message: 'You have unsynced data which will be lost if you will force logout.',
  logout_sync_failed_force_logout_button: 'Logout and lose data',
  logout_sync_failed_try_again_button: 'Retry sync',
  logout_sync_failed_cancel_button: shared('Cancel', 'en'),
};
