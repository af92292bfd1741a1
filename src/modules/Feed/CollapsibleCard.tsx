/*
 * Ties the shared wide card to the store: a press dispatches a toggle, and the new state comes
 * back through the selector.
 */
import type { ComponentProps } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { CardItemWide } from '@/shared/components';
import { toggleCardCollapse } from './actions';
import type { CardType } from './model';
import { selectCard } from './selectors';

/**
 * The omitted props are set below, after the spread, so the store alone decides them.
 */
type Props = Omit<ComponentProps<typeof CardItemWide>, 'isCollapsible' | 'collapsed' | 'onToggle'> & {
  readonly type: CardType;
};

/** A card that folds away. The feed stores which cards are folded. */
export function CollapsibleCard({ type, ...props }: Props) {
  const dispatch = useAppDispatch();
  const collapsed = useAppSelector((state) => selectCard(state, type)?.collapsed);
  return (
    <CardItemWide
      {...props}
      isCollapsible
      collapsed={collapsed}
      onToggle={() => dispatch(toggleCardCollapse(type))}
    />
  );
}
