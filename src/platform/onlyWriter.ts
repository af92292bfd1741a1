/**
 * Resolves once this is the only running Brelvio of the device, as it always is on a phone: with true, or with
 * false when that can't be made sure. Calls `onWaiting` when another one has to be closed first.
 */
export const becomeOnlyWriter: (onWaiting: () => void) => Promise<boolean> = async () => true;
