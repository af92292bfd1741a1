import * as v from 'valibot';

const prefix = 'stand-in:';

const identity = v.object({
  id: v.pipe(v.string(), v.nonEmpty()),
  name: v.string(),
  email: v.optional(v.string()),
});

export type StandInIdentity = v.InferOutput<typeof identity>;

/** What the local server takes in place of a credential from Google or Facebook. It proves nothing. */
export function standInCredential({ id, name, email }: StandInIdentity): string {
  return prefix + JSON.stringify({ id, name, email });
}

export function readStandInCredential(credential: string): StandInIdentity | undefined {
  if (!credential.startsWith(prefix)) return undefined;
  const read = v.safeParse(v.pipe(v.string(), v.parseJson(), identity), credential.slice(prefix.length));
  return read.success ? read.output : undefined;
}
