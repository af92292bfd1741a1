import type { PropsWithChildren, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewProps, ViewStyle } from 'react-native';

interface CardProps extends PropsWithChildren {
  readonly title?: string;
  readonly noPadding?: boolean;
  /** A link below the content; an empty text draws none. */
  readonly bottomButton?: string;
  readonly bottomButtonIcon?: string;
  readonly onBottomButtonPress?: () => void;
  /** Reports the layout of the content. */
  readonly onLayout?: ViewProps['onLayout'];
  readonly style?: StyleProp<ViewStyle>;
}

export interface CollapsibleCardProps extends CardProps {
  readonly collapsed?: boolean;
  readonly onToggle?: () => void;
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
