import type { PropsWithChildren, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewProps, ViewStyle } from 'react-native';
import type { CardType } from '../../../modules/Feed/model';
import { trackButtonPress } from '../../../core/reporting/tracking';
import { CollapsibleCardContainer } from './CollapsibleCardContainer';
import { NonCollapsibleCardContainer } from './NonCollapsibleCardContainer';

interface CardProps extends PropsWithChildren {
  readonly title?: string;
  readonly noPadding?: boolean;
  /** A link below the content; an empty text draws none. */
  readonly bottomButton?: string;
  readonly onBottomButtonPress?: () => void;
  /** Reports the layout of the content. */
  readonly onLayout?: ViewProps['onLayout'];
  readonly style?: StyleProp<ViewStyle>;
}

export interface CollapsibleCardProps extends CardProps {
  /** The feed keeps under this name whether the card is folded. */
  readonly type?: CardType;
  /** Stands in place of the title. */
  readonly renderHeaderLeft?: () => ReactNode;
  readonly renderHeaderRight?: () => ReactNode;
}

export interface PlainCardProps extends CardProps {
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly boldTitle?: boolean;
  readonly titleLeft?: boolean;
  readonly noTitle?: boolean;
}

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
  return <Container {...props} onBottomButtonPress={pressBottomButton} />;
}
