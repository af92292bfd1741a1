/** How long the user waits for the server before the app goes on without it, or asks, in milliseconds. */
export const WAIT_LIMIT = 20_000;
