import type * as real from '../links';

export const links = {
  opened: [] as string[],
  /** No app takes links of this kind. */
  refused: false,
  /** Opens a link to the app while it runs. */
  follow: (_address: string): void => undefined,
};

export const onLink: typeof real.onLink = (open) => {
  links.follow = open;
  return () => undefined;
};

export const openLink: typeof real.openLink = async (address) => {
  if (links.refused) throw new Error('No app opens this link');
  links.opened.push(address);
};

export const noticesMissingMailApp = true;
