import { randomUUID } from 'node:crypto';
import type { PushMessage } from '@/core/server/operations/notifications';
import type { Area } from '../frame/area';
import type { Database } from '../frame/Database';
import type { Owner } from '../frame/Documents';
import { hashSecret } from '../frame/secrets';

/** Leaves a message for each device of an account. The app knows a repeated message by its id. */
export function sendPush({ db, account }: Owner, message: PushMessage): void {
  const text = JSON.stringify({ ...message, data: { ...message.data, 'gcm.message_id': randomUUID() } });
  db.run('INSERT INTO push_messages SELECT hash, ? FROM push_tokens WHERE account = ?', text, account);
}

/** What waited for the device's former user goes with it. */
function detach(db: Database, token: string, unlessOf = 0): void {
  db.run('DELETE FROM push_tokens WHERE hash = ? AND account <> ?', hashSecret(token), unlessOf);
}

/** No device gets the account's messages until it registers again. */
export function detachDevices({ db, account }: Owner): void {
  db.run('DELETE FROM push_tokens WHERE account = ?', account);
}

export const push: Area = {
  tables: `
    CREATE TABLE IF NOT EXISTS push_tokens (
      hash TEXT PRIMARY KEY,
      account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE);
    CREATE TABLE IF NOT EXISTS push_messages (
      hash TEXT NOT NULL REFERENCES push_tokens ON DELETE CASCADE,
      message TEXT NOT NULL);`,

  handlers: {
    notificationsRegisterFcmTokenPost({ db, account }, { fcm_token }) {
      detach(db, fcm_token, account);
      db.run('INSERT OR IGNORE INTO push_tokens VALUES (?, ?)', hashSecret(fcm_token), account);
    },

    notificationsRegisterAnonymousFcmTokenPost: ({ db }, { fcm_token }) => detach(db, fcm_token),

    notificationsPollMessagesPost: ({ db }, { fcm_token }) =>
      db
        .all<{ message: string }>(
          'DELETE FROM push_messages WHERE hash = ? RETURNING message',
          hashSecret(fcm_token),
        )
        .map(({ message }) => JSON.parse(message)),
  },
};
