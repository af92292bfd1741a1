import type { PropsWithChildren } from 'react';
import { Container } from '../../../shared/components/Container';
import { Header } from '../../../shared/components/Header';
import { HeaderIcon } from '../../../shared/components/HeaderIcon';
import { Text } from '../../../shared/components/Text';
import { useThemeContext } from '../../../shared/components/theme';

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
