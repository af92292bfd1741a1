import * as v from 'valibot';
import { ignored, operation, withoutToken } from './operation';

/** `type` is the platform's name. */
const pushToken = v.object({ fcm_token: v.string(), type: v.string() });

export const notificationOperations = {
  notificationsRegisterFcmTokenPost: operation('/notifications/registerFcmToken', pushToken, ignored),
  notificationsRegisterAnonymousFcmTokenPost: operation(
    '/notifications/registerAnonymousFcmToken',
    pushToken,
    ignored,
    withoutToken,
  ),
};
