/*
 * Picks the folding or the plain frame for a card and hands the remaining props on to it.
 */
import { trackButtonPress } from '@/core/reporting/tracking';
import { CollapsibleCardContainer } from './CollapsibleCardContainer';
import { NonCollapsibleCardContainer } from './NonCollapsibleCardContainer';
import type { CollapsibleCardProps, PlainCardProps } from './props';

interface Props extends CollapsibleCardProps, PlainCardProps {
  readonly isCollapsible?: boolean;
}

/** The frame of every card on the home screen and among the insights. */
export function CardItemWide({ isCollapsible, ...props }: Props) {
  const Container = isCollapsible ? CollapsibleCardContainer : NonCollapsibleCardContainer;
  const pressBottomButton = () => {
    trackButtonPress(`Card bottom ${props.title}`);
    props.onBottomButtonPress?.();
  };
  // The handler stands after the spread, or the caller's own would overwrite it and presses would
  // go untracked.
  return <Container {...props} onBottomButtonPress={pressBottomButton} />;
}
