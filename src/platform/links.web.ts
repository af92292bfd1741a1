/** A mail address opens the mail app and leaves the page as it is; anything else gets a tab of its own. */
export async function openLink(address: string): Promise<void> {
  window.open(address, address.startsWith('mailto:') ? '_self' : '_blank', 'noopener');
}

/** Without a mail program a browser does nothing, and doesn't tell. */
export const noticesMissingMailApp: boolean = false;

/** A browser opens every address anew. */
export function onLink(_open: (address: string) => void): () => void {
  return () => undefined;
}
