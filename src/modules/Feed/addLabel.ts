import { toSentenceCase } from '@/shared/components';

/** The label of a link that adds something. */
export function addLabel(text: string): string {
  return `+ ${toSentenceCase(text)}`;
}
