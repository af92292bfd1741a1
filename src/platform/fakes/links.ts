import type * as real from '../links';

export const links = {
  opened: [] as string[],
  /** No app takes links of this kind. */
  refused: false,
};

export const openLink: typeof real.openLink = async (address) => {
  if (links.refused) throw new Error('No app opens this link');
  links.opened.push(address);
};
