/** A browser window has the shape that its owner gives it. */
export async function lockToPortrait(): Promise<void> {}
