/*
 * Draws a plain page with the app's name as header and a centred column of title, text and
 * whatever children the caller adds, such as buttons. It also takes the launch screen away.
 */
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { launchScreen } from '@/platform/launchScreen';
import { Container, Content, Header, Text, useThemeContext } from '@/shared/components';

interface Props extends PropsWithChildren {
  readonly title: string;
  readonly text: string;
}

/** A screen that tells why the app can't be shown, with room for the ways out. Needs no store. */
export function Notice({ title, text, children }: Props) {
  const { colors } = useThemeContext();
  // Runs once after mounting. Without it the launch screen could go on covering the notice. `void`
  // drops the result, since an effect may return nothing but a clean-up function.
  useEffect(() => void launchScreen.hide(), []);
  return (
    <Container style={{ backgroundColor: colors.defaultBackground }}>
      <Header>
        <Text headerTitle>Brelvio</Text>
      </Header>
      <Content defaultPadding>
        <View style={styles.column}>
          <Text headerSmall center>
            {title}
          </Text>
          <Text center>{text}</Text>
          {children}
        </View>
      </Content>
    </Container>
  );
}

const styles = StyleSheet.create({
  column: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: designConstants.maxFormWidth,
    gap: 16,
    paddingTop: 16,
  },
});
