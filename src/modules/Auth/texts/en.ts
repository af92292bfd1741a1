export const en = {
  login_loading_text: 'Logging in...',
  logout_logging_out_message_for_overlay: 'Logging out...',
};
