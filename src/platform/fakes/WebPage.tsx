/*
 * Shows the `loading` element for good, as no page is loaded here.
 */
import type { WebPageProps } from '../WebPageProps';

export function WebPage({ loading }: WebPageProps) {
  return loading;
}
