/*
 * Keeps a flag in place of the bundle file: a download sets it, a deletion clears it, and no
 * network is used.
 */
import type * as real from '../developerBundle';

export const bundle = { exists: false, downloadFails: false };

export const downloadBundle: typeof real.downloadBundle = async (_address, onProgress) => {
  // Throws before the flag changes, so a bundle that was there stays, as with the real download.
  if (bundle.downloadFails) throw new Error('response has status: 404');
  onProgress(100);
  bundle.exists = true;
};

export const checkBundleExists: typeof real.checkBundleExists = async () => bundle.exists;

export const deleteBundle: typeof real.deleteBundle = async () => {
  bundle.exists = false;
};

export const takeAssetsFromApp: typeof real.takeAssetsFromApp = () => undefined;
