export function discardTemporaryFile(uri: string): void {
  URL.revokeObjectURL(uri);
}

/** A browser frees them by itself. */
export function discardLeftPhotos(): void {}
