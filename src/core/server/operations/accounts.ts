/*
 * Describes the calls about a user's account, from signing up and logging in to settings and the
 * links in mails. Each entry joins a path, a request schema and an answer schema, and lays its
 * differences over the defaults of `operation`. The client finds an entry by its key and checks
 * the answer before the caller sees it. The request schema only gives the body its type there: the
 * client sends the body unchecked.
 */
import * as v from 'valibot';
import { WAIT_LIMIT } from '../../waitLimit';
import { type Checked, empty, ignored, maybe, numeric, open, operation, withoutToken } from './operation';

const text = v.string();
/** Every password travels as its digest. */
const digest = v.string();
/**
 * A 2 or the text "1" fails the check, and with it the whole answer. The value stays as it came,
 * so readers must expect 0 as well as false.
 */
const yesOrNo = v.union([v.boolean(), v.picklist([0, 1])]);
const asBoolean = v.pipe(
  yesOrNo,
  v.transform((value) => Boolean(value)),
);

/**
 * No field is required, and null becomes undefined. A `user_id` of "42" is read as the number 42.
 */
export const userContent = open({
  user_id: maybe(numeric),
  username: maybe(text),
  email: maybe(text),
  password_set: maybe(yesOrNo),
  pain_guide_available: maybe(asBoolean),
  is_institution_member: maybe(yesOrNo),
});
export type ApiUserContent = Checked<typeof userContent>;

const device = { token_type: text, device_id: text, device_details: text };

const signUp = {
  utm_source: maybe(text),
  eula_version: maybe(numeric),
  privacy_notice_version: maybe(numeric),
  activation_code: maybe(text),
  institution: maybe(text),
  study_id: maybe(text),
  registration_code: maybe(text),
};

/** The app is covered until one of these calls is answered. */
const covers = { timeout: WAIT_LIMIT };
const mails = { ...withoutToken, ...covers };
/**
 * The client acts on neither `sendsTimezone` nor `needsToken`: it passes on `options.headers` as
 * given, so the headers must be in there already.
 */
const entersAccount = { ...mails, sendsTimezone: true };

/**
 * In the answer of `coreLoginUserPost`, `user_id` has to follow the spread entries, or the
 * optional one would win. An empty token fails the check, so that call never resolves without one.
 */
const logInOperations = {
  /** With a `password`, or with the expired token as `prev_token`. */
  coreLoginUserPost: operation(
    '/core/loginUser',
    v.object({ username: text, password: maybe(digest), prev_token: maybe(text), ...device }),
    open({ ...userContent.entries, user_id: numeric, token: v.pipe(text, v.nonEmpty()) }),
    entersAccount,
  ),
  /** An answer without a token means that the account awaits its activation. */
  coreLoginUserWithProviderPost: operation(
    '/core/loginUserWithProvider',
    v.object({
      provider: text,
      access_token: text,
      email: maybe(text),
      client_type: maybe(text),
      nonce: maybe(text),
      login_only: numeric,
      ...device,
      ...signUp,
    }),
    open({ ...userContent.entries, token: maybe(text), result_msg: maybe(text) }),
    entersAccount,
  ),
  coreRegisterUserPost: operation(
    '/core/registerUser',
    v.object({ email: text, username: text, password: digest, ...signUp }),
    ignored,
    entersAccount,
  ),
  coreResendActivationPost: operation(
    '/core/resendActivation',
    v.object({ username: text, password: digest }),
    ignored,
    mails,
  ),
  coreResendActivationWithProviderPost: operation(
    '/core/resendActivationWithProvider',
    v.object({ email: maybe(text), provider: text, access_token: text }),
    ignored,
    mails,
  ),
  coreForgotPasswordPost: operation('/core/forgotPassword', v.object({ email: text }), ignored, mails),
};

/**
 * The answer holds these in a record, while the update takes an array of them. A status of 1 is
 * read as true, which the request accepts as well.
 */
const subscription = v.object({ id: text, title: text, status: asBoolean });
export type EmailSubscription = Checked<typeof subscription>;

/**
 * These keep the default `needsToken: true`. An `ignored` answer must still be JSON or empty: the
 * client reads an empty text as null, which passes.
 */
const managementOperations = {
  coreChangePasswordPost: operation(
    '/core/changePassword',
    v.object({ current_password: digest, password: digest }),
    ignored,
    covers,
  ),
  coreChangeEmailPost: operation(
    '/core/changeEmail',
    v.object({ email: text, password: digest }),
    ignored,
    covers,
  ),
  coreDeleteUserPost: operation('/core/deleteUser', empty, ignored, covers),
  coreConnectUserToProviderPost: operation(
    '/core/connectUserToProvider',
    v.object({ provider: text, access_token: text, nonce: maybe(text) }),
    ignored,
    covers,
  ),
  coreDisconnectUserFromProviderPost: operation(
    '/core/disconnectUserFromProvider',
    v.object({ provider: text }),
    ignored,
    covers,
  ),
  coreGetUserEmailSubscriptionsPost: operation(
    '/core/getUserEmailSubscriptions',
    empty,
    v.record(text, subscription),
    covers,
  ),
  coreUpdateEmailSubscriptionsPost: operation(
    '/core/updateEmailSubscriptions',
    v.array(subscription),
    ignored,
    covers,
  ),
};

const address = open({ email: text });

/** The calls behind the links in the server's mails. */
const mailLinkOperations = {
  coreVerifyAccountPost: operation(
    '/core/verifyAccount',
    v.object({ account_token: text }),
    ignored,
    withoutToken,
  ),
  coreVerifyEmailPost: operation('/core/verifyEmail', v.object({ email_token: text }), ignored, withoutToken),
  coreResetPasswordPost: operation(
    '/core/resetPassword',
    v.object({ password_token: text, new_password: digest }),
    ignored,
    withoutToken,
  ),
  coreGetResetPasswordEmailPost: operation(
    '/core/getResetPasswordEmail',
    v.object({ password_token: text }),
    address,
    withoutToken,
  ),
};

/**
 * Keys must differ between the groups, since a later spread silently replaces an earlier entry.
 */
export const accountOperations = { ...logInOperations, ...managementOperations, ...mailLinkOperations };
