import { bodyLimit } from 'hono/body-limit';
import { Refusal } from './Refusal';

/** Stands before whatever reads a body, so that no request fills the memory. A picture or a diary needs far less. */
export const limitBody = bodyLimit({
  maxSize: 50 * 2 ** 20,
  onError() {
    throw new Refusal('invalidRequest');
  },
});
