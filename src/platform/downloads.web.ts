import type { DownloadService } from './DownloadService';

/** Long enough for the browser to have read the file. */
const KEEP_FOR = 60_000;

/** The browser decides where the file goes, and whether it opens. */
export const downloads: DownloadService = {
  requestStoragePermission: async () => 'granted',

  async saveAndOpen({ link, name }) {
    const response = await fetch(link);
    if (!response.ok) throw new Error(`HTTP ${response.status}`);
    const href = URL.createObjectURL(new Blob([await response.arrayBuffer()], { type: 'application/pdf' }));
    Object.assign(document.createElement('a'), { href, download: name }).click();
    setTimeout(() => URL.revokeObjectURL(href), KEEP_FOR);
  },
};
