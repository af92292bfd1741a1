import { Directory, File, Paths } from 'expo-file-system';

/**
 * Deletes a file that a library has left in its folder of the app's cache, and the drafts beside it: the cropper
 * leaves one that tells where the photo was taken. The user's own files are never touched.
 */
export function discardTemporaryFile(uri: string): void {
  try {
    if (!uri.startsWith(Paths.cache.uri)) return;
    const file = new File(uri);
    const hasOwnFolder = uri.slice(Paths.cache.uri.length).includes('/');
    (hasOwnFolder ? file.parentDirectory : file).delete();
  } catch (error) {
    console.log('A temporary file stays in the cache', (error as Error).name);
  }
}

/** Deletes the photos that stayed behind because the system ended the app while its camera or its cropper was open. */
export function discardLeftPhotos(): void {
  try {
    for (const name of ['ImagePicker', 'ImageManipulator']) {
      const folder = new Directory(Paths.cache, name);
      // The folder stays, for a camera that is still open.
      if (folder.exists) folder.list().forEach((file) => file.delete());
    }
  } catch (error) {
    console.log('A photo stays in the cache', (error as Error).name);
  }
}
