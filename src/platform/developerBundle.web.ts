/** A browser can't run the phone's bundle: it downloads it, to try the build server, and keeps nothing. */
export async function downloadBundle(address: string, onProgress: (percent: number) => void): Promise<void> {
  const response = await fetch(address, { cache: 'no-store' });
  if (!response.ok) throw new Error(`The build server answered ${response.status}`);
  await response.arrayBuffer();
  onProgress(100);
}

export async function checkBundleExists(): Promise<boolean> {
  return false;
}

export async function deleteBundle(): Promise<void> {}

export function takeAssetsFromApp(): void {}
