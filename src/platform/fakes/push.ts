/*
 * Gives a fixed token, and calls no listener with a new token or a message.
 */
import type * as real from '../push';

export const getPushToken: typeof real.getPushToken = async () => 'push-token';

export const onNewPushToken: typeof real.onNewPushToken = () => undefined;

export const pollForMessages: typeof real.pollForMessages = () => () => undefined;
