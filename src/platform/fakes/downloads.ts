import type { DownloadService, PdfDownload } from '../DownloadService';

export const savedDownloads: PdfDownload[] = [];

export const downloads: DownloadService = {
  requestStoragePermission: async () => 'granted',
  saveAndOpen: async (download) => void savedDownloads.push(download),
};
