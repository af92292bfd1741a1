/** A sandboxed frame can store nothing. */
export async function clearWebStorage(): Promise<void> {}
