import type * as real from '../push';

/** Null in a build without push keys. */
export const pushService = { token: 'push-token' as string | null };

export const getPushToken: typeof real.getPushToken = async () => {
  if (pushService.token === null) throw new Error('This build has no push keys');
  return pushService.token;
};

export const onNewPushToken: typeof real.onNewPushToken = () => undefined;

export const pollForMessages: typeof real.pollForMessages = () => () => undefined;
