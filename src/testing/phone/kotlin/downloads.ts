import type { KotlinFake } from '../Phone';

export const downloadManager = () => ({
  /** The links of the files in the Downloads folder, by their names. */
  files: new Map<string, string>(),
  hasViewer: true,
  /** A test makes a transfer slow, or lets it fail. */
  transfer: (): Promise<void> => Promise.resolve(),
  /** What the user answers when asked for the storage, up to Android 9. */
  storageAnswer: 'granted' as 'granted' | 'denied' | 'never_ask_again',
});

export const fake: KotlinFake = (phone) => {
  const system = phone.memory(downloadManager);
  return {
    BrelvioDownloads: {
      async download(link: string, name: string) {
        await system.transfer();
        system.files.set(name, link);
        return `content://media/external/downloads/${system.files.size}`;
      },
      view: (address: string) => phone.noting('view', system.hasViewer)(address),
      share: phone.noting('share'),
    },
    DialogManagerAndroid: {
      showAlert({ title }: { title: string }, _onError: unknown, onAction: () => void) {
        phone.calls.push(['showAlert', title]);
        onAction();
      },
    },
    PermissionsAndroid: {
      // Android wants a reason after a refusal that wasn't for good.
      shouldShowRequestPermissionRationale: async () =>
        system.storageAnswer === 'denied' && phone.calls.some(([name]) => name === 'requestPermission'),
      requestPermission: (name: string) => phone.noting('requestPermission', system.storageAnswer)(name),
    },
  };
};
