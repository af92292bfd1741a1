import { requireNativeModule } from 'expo';
import { PermissionsAndroid, Platform } from 'react-native';
import { isInBackground, onForeground } from './appState';
import type { DownloadService } from './DownloadService';
import { isConnected } from './reachability';

interface NativeDownloads {
  /** Answers the file's content address. */
  download(link: string, name: string, description: string): Promise<string>;
  view(address: string): Promise<boolean>;
  share(address: string, title: string, subject: string): Promise<void>;
}

const ANDROID_9 = 28;

const answers = { granted: 'granted', denied: 'denied', never_ask_again: 'blocked' } as const;
/** Whether the system no longer asked for the storage, or the user has told it not to. */
let isBlocked = false;

/** From Android 10 on, an app in the background can't open another, and isn't told so. */
function inForeground(): Promise<void> {
  return new Promise((resolve) => {
    if (!isInBackground()) return resolve();
    const stop = onForeground(() => {
      stop();
      resolve();
    });
  });
}

export const downloads: DownloadService = {
  async requestStoragePermission(rationale) {
    if (Number(Platform.Version) > ANDROID_9) return 'granted';
    const answer = await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE', rationale);
    const wasBlocked = isBlocked;
    isBlocked = answer === 'never_ask_again';
    // Who has only now ticked "Don't ask again" has said no, and doesn't want to be led to the settings.
    return isBlocked && !wasBlocked ? 'denied' : answers[answer];
  },

  async saveAndOpen({ link, name, description, shareTitle, shareSubject }) {
    // The system would keep the download waiting for a network.
    if (!(await isConnected())) throw new Error('No network');
    // Looked up only here, so that an app shell without our module still starts.
    const native = requireNativeModule<NativeDownloads>('BrelvioDownloads');
    const address = await native.download(link, name, description);
    await inForeground();
    if (!(await native.view(address))) await native.share(address, shareTitle, shareSubject);
  },
};
