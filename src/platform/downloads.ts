import { requireNativeModule } from 'expo';
import { PermissionsAndroid, Platform } from 'react-native';
import type { DownloadService } from './DownloadService';

interface NativeDownloads {
  /** Answers the file's content address. */
  download(link: string, name: string, description: string): Promise<string>;
  view(address: string): Promise<boolean>;
  share(address: string, title: string, subject: string): Promise<void>;
}

const ANDROID_9 = 28;

const answers = { granted: 'granted', denied: 'denied', never_ask_again: 'blocked' } as const;

export const downloads: DownloadService = {
  async requestStoragePermission() {
    if (Number(Platform.Version) > ANDROID_9) return 'granted';
    return answers[await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE')];
  },

  async saveAndOpen({ link, name, description, shareTitle, shareSubject }) {
    // Looked up only here, so that an app shell without our module still starts.
    const native = requireNativeModule<NativeDownloads>('BrelvioDownloads');
    const address = await native.download(link, name, description);
    if (!(await native.view(address))) await native.share(address, shareTitle, shareSubject);
  },
};
