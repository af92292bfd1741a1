/** Does nothing: the app can't set a browser window's orientation. */
export async function lockToPortrait(): Promise<void> {}
