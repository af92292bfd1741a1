/*
 * Grants the storage permission at once, and resolves without fetching or opening a file.
 */
import type { DownloadService } from '../DownloadService';

export const downloads: DownloadService = {
  requestStoragePermission: async () => 'granted',
  saveAndOpen: async () => undefined,
};
