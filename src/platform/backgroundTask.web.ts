/** A closed browser tab does nothing. */
export async function startBackgroundTask(_handler: () => void, _minimumMinutes: number): Promise<void> {}
