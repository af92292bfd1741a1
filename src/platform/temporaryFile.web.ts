export function discardTemporaryFile(uri: string): void {
  URL.revokeObjectURL(uri);
}
