import * as v from 'valibot';
import { type Checked, ignored, operation, withoutToken } from './operation';

/** `type` is the platform's name. */
const pushToken = v.object({ fcm_token: v.string(), type: v.string() });

const pushMessage = v.object({
  title: v.string(),
  message: v.string(),
  data: v.record(v.string(), v.string()),
});
export type PushMessage = Checked<typeof pushMessage>;

export const notificationOperations = {
  notificationsRegisterFcmTokenPost: operation('/notifications/registerFcmToken', pushToken, ignored),
  notificationsRegisterAnonymousFcmTokenPost: operation(
    '/notifications/registerAnonymousFcmToken',
    pushToken,
    ignored,
    withoutToken,
  ),
  /** Only the local server has this: no push service reaches a browser. Each message is handed out once. */
  notificationsPollMessagesPost: operation(
    '/notifications/pollMessages',
    v.object({ fcm_token: v.string() }),
    v.array(pushMessage),
    withoutToken,
  ),
};
