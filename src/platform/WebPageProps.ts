import type { ReactElement } from 'react';

export interface WebPageProps {
  readonly address: string;
  /** Shown until the page has loaded. */
  readonly loading: ReactElement;
}
