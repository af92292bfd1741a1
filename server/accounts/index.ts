/*
 * Joins the account modules into one area: their table definitions, the pages behind mailed links
 * and the handlers of the app's calls. The handlers written out here mostly pass a link's secret
 * on to the module that knows what to do with it.
 */
import type { Area } from '../frame/area';
import { linkPages } from './linkPages';
import { activate, confirmEmail, findLink, linkTables } from './links';
import { passwordHandlers, resetPassword } from './passwords';
import { providerHandlers, providerTables } from './providers';
import { subscriptionHandlers } from './subscriptions';
import { texts } from './texts';
import { tokenTables } from './tokens';
import { accountOf, accountTables } from './user';

/**
 * Every table string ends in a semicolon, so plain concatenation gives one valid script.
 */
export const accounts: Area = {
  tables: accountTables + tokenTables + linkTables + providerTables,
  routes: linkPages,
  handlers: {
    ...passwordHandlers,
    ...providerHandlers,
    ...subscriptionHandlers,

    coreVerifyAccountPost: (call, { account_token }) => activate(call, account_token),
    coreVerifyEmailPost: (call, { email_token }) => confirmEmail(call, email_token),
    coreResetPasswordPost: (call, request) =>
      resetPassword(call, request.password_token, request.new_password),
    // Looking the address up doesn't use the link up, so the same secret still works for the reset
    // that follows.
    coreGetResetPasswordEmailPost: (call, { password_token }) => ({
      email: findLink(call, 'password', password_token).email,
    }),

    /** Every table lets its rows go with their account. */
    coreDeleteUserPost(call) {
      const { db, settings, language } = call;
      // The address is read before the row goes, as the mail below needs it.
      const { id, email } = accountOf(call);
      db.run('DELETE FROM accounts WHERE id = ?', id);
      const mail = { to: email, subject: texts.deleted[language], text: texts.allRemoved[language] };
      db.afterCommit(() => settings.sendMail(mail));
    },
  },
};
