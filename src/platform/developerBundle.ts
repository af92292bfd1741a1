import { File, Paths } from 'expo-file-system';
import { Image } from 'react-native';

/** At the next start, native/developer-bundle checks the signature of this file and runs it. */
const bundleFile = () => new File(Paths.document, 'android.bundle');

/** A download that fails, also with an HTTP error, leaves the former bundle in place. */
export async function downloadBundle(address: string, onProgress: (percent: number) => void): Promise<void> {
  const temporary = new File(Paths.cache, 'android.bundle.part');
  await File.downloadFileAsync(address, temporary, {
    idempotent: true,
    onProgress: ({ bytesWritten, totalBytes }) => {
      if (totalBytes > 0) onProgress((100 * bytesWritten) / totalBytes);
    },
  });
  await temporary.move(bundleFile(), { overwrite: true });
}

export async function checkBundleExists(): Promise<boolean> {
  return bundleFile().exists;
}

export async function deleteBundle(): Promise<void> {
  const file = bundleFile();
  if (file.exists) file.delete();
}

interface AssetResolver {
  isLoadedFromFileSystem(): boolean;
  resourceIdentifierWithoutScale(): unknown;
}

/** A bundle that runs from a file would look for its fonts and pictures beside itself; they are in the app. */
export function takeAssetsFromApp(): void {
  const assets = Image.resolveAssetSource as {
    addCustomSourceTransformer?(transform: (resolver: AssetResolver) => unknown): void;
  };
  assets.addCustomSourceTransformer?.((resolver) =>
    resolver.isLoadedFromFileSystem() ? resolver.resourceIdentifierWithoutScale() : null,
  );
}
