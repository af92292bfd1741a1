/** A closed browser tab does nothing. */
export async function startBackgroundTask(): Promise<void> {}
