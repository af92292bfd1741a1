import type { Area } from '../frame/area';
import { linkPages } from './linkPages';
import { activate, confirmEmail, findLink, linkTables, resetPassword } from './links';
import { passwordHandlers } from './passwords';
import { providerHandlers, providerTables } from './providers';
import { subscriptionHandlers } from './subscriptions';
import { tokenTables } from './tokens';
import { accountTables } from './user';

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
    coreGetResetPasswordEmailPost: (call, { password_token }) => ({
      email: findLink(call, 'password', password_token).email,
    }),

    /** Every table lets its rows go with their account. */
    coreDeleteUserPost({ db, account }) {
      db.run('DELETE FROM accounts WHERE id = ?', account);
    },
  },
};
