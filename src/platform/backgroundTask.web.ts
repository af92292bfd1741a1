/** Browsers run no background tasks. */
export async function startBackgroundTask(_handler: () => void, _minimumMinutes: number): Promise<void> {}
