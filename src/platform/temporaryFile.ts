import { File, Paths } from 'expo-file-system';

/** Deletes a file that a library has left in the app's cache. The user's own files are never touched. */
export function discardTemporaryFile(uri: string): void {
  try {
    if (uri.startsWith(Paths.cache.uri)) new File(uri).delete();
  } catch (error) {
    console.log('A temporary file stays in the cache', (error as Error).name);
  }
}
