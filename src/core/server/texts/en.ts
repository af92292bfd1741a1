/**
 * English texts for connection and log-in errors and the update prompt. The translations take
 * their type from this object, so its keys set theirs.
 */
export const en = {
  error_in_data_connection: 'Data connection cannot be established',
  error_not_logged_in: 'You are not logged in',
  error_app_need_to_be_updated_title: 'Please update app to sync',
  error_app_need_to_be_updated_message:
    'We have made changes to the app. Synchronization of your data will not occur until you update.',
  error_app_need_to_be_updated_update_button: 'Update',
  error_app_need_to_be_updated_close_button: 'Do It Later',
};
