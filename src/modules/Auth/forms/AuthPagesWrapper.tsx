import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { Container, Content, Header, HeaderIcon, Text, useThemeContext } from '@/shared/components';

interface Props extends PropsWithChildren {
  readonly title: string;
  /** For a step within a screen, which is closed instead of left. */
  readonly wide?: boolean;
  readonly onBackPressed: () => void;
}

/** The frame of the screens that ask for an account: one column, which stands out as a card on a tablet. */
export function AuthPagesWrapper({ title, wide, onBackPressed, children }: Props) {
  const { colors } = useThemeContext();
  const isTablet = designConstants.useIsTablet();
  const background = { backgroundColor: colors.defaultBackground };
  return (
    <Container style={!isTablet && background}>
      <Header>
        <HeaderIcon back icon={wide ? 'close' : undefined} onPress={onBackPressed} />
        <Text headerTitle>{title}</Text>
      </Header>
      <Content grow contentContainerStyle={[styles.page, isTablet && styles.aroundCard]}>
        <View style={[styles.column, background, isTablet ? styles.card : styles.fill]}>{children}</View>
      </Content>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  aroundCard: { justifyContent: 'center', paddingVertical: 24 },
  column: { width: '100%', maxWidth: designConstants.maxFormWidth, padding: 20 },
  fill: { flexGrow: 1 },
  card: { padding: 32, borderRadius: 8 },
});
