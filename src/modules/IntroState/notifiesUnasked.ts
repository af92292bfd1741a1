import { deviceFacts } from '@/platform/deviceFacts';

/** Since this Android version an app must ask before it may notify. */
const firstVersionThatAsks = 13;

export const notifiesUnasked = deviceFacts.androidVersion < firstVersionThatAsks;
