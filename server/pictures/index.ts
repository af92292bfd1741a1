/*
 * Keeps one picture per account as base64 text in the database and hands it out by a random name.
 * An upload and a picture taken from a provider both end in `setPicture`, which first stores the
 * row and then puts its address into the profile's facts. The route later looks the row up by the
 * name in that address, so row and address have to change together.
 */
import { profiles } from '../diary/model';
import { setFacts } from '../diary/profile';
import type { Area, Call } from '../frame/area';
import { Refusal } from '../frame/Refusal';
import { newSecret } from '../frame/secrets';
import { samplePicture } from './samplePicture';

/** By the bytes that the file begins with. */
const types = { ffd8ff: 'image/jpeg', '89504e47': 'image/png' };

/** Each picture gets an address of its own, so that no device shows the former one from its cache. */
function setPicture(call: Call, base64: string, provider: string) {
  const { db, account, settings } = call;
  const bytes = Buffer.from(base64, 'base64');
  // Four bytes give eight hex digits, as many as the longest mark has. A file that starts with
  // `ffd8ffe0` matches the shorter `ffd8ff`. Empty input gives an empty text, matches no mark and
  // is refused before anything is written.
  const start = bytes.toString('hex', 0, 4);
  const type = Object.entries(types).find(([mark]) => start.startsWith(mark))?.[1];
  if (!type) throw new Refusal('invalidRequest');
  const name = newSecret();
  // The account is the primary key, so this replaces the former row, and the former name finds
  // nothing from then on.
  db.run(
    'INSERT OR REPLACE INTO pictures VALUES (?, ?, ?, ?)',
    account,
    name,
    type,
    bytes.toString('base64'),
  );
  const avatar = { url: `${settings.address}/pictures/${name}`, provider, updated_at: db.stamp() };
  setFacts(call, { avatar });
  return avatar;
}

export const pictures: Area = {
  tables: `
    CREATE TABLE IF NOT EXISTS pictures (
      account INTEGER PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
      name TEXT NOT NULL,
      type TEXT NOT NULL,
      base64 TEXT NOT NULL);`,

  handlers: {
    syncUploadAvatarPost: (call, { image }) => setPicture(call, image, 'photo'),

    syncUpdateAvatarFromProviderPost(call, { provider }) {
      // The facts must hold an id under the provider's name with `_id` added, or else the stored
      // picture stays as it is.
      if (!profiles.read(call).facts.providers?.[`${provider}_id`]) throw new Refusal('noAccountForProvider');
      return setPicture(call, samplePicture, provider);
    },

    syncRemoveAvatarPost(call) {
      call.db.run('DELETE FROM pictures WHERE account = ?', call.account);
      setFacts(call, { avatar: {} });
    },
  },

  routes(routes) {
    routes.get('/pictures/:name', (context) => {
      // The name alone isn't enough: the row must also belong to the account that calls.
      const sql = 'SELECT type, base64 FROM pictures WHERE account = ? AND name = ?';
      const picture = context.var.inCall(({ db, account }) =>
        db.find<{ type: string; base64: string }>(sql, account, context.req.param('name')),
      );
      if (!picture) return context.notFound();
      const headers = { 'Content-Type': picture.type, 'Cache-Control': 'no-store' };
      return new Response(Buffer.from(picture.base64, 'base64'), { headers });
    });
  },
};
