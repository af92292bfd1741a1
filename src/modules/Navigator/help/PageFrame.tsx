/*
 * Sets a page's children below a header with a back control and title, on the theme's page
 * background; the caller decides what going back does.
 */
import type { PropsWithChildren } from 'react';
import { Container, Header, HeaderIcon, Text, useThemeContext } from '@/shared/components';

export interface PageFrameProps {
  readonly header: string;
  readonly onBack: () => void;
}

export function PageFrame({ header, onBack, children }: PropsWithChildren<PageFrameProps>) {
  const { colors } = useThemeContext();
  return (
    <Container fullHeight style={{ backgroundColor: colors.pageBackground }}>
      <Header>
        <HeaderIcon back onPress={onBack} />
        <Text headerTitle>{header}</Text>
      </Header>
      {children}
    </Container>
  );
}
