/** Lets the user see what is going on: most changes are done before anybody can read their message. */
export function pause(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds));
}
