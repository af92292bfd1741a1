/*
 * Shows a full screen with a header, an illustration, a centred text and, below it, whatever
 * children the caller passes. The text is both drawn and handed to useAnnouncement.
 */
import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { HeaderIcon } from '../buttons/HeaderIcon';
import { Container } from '../layout/Container';
import { Content } from '../layout/Content';
import { Header } from '../layout/Header';
import { Text } from '../text/Text';
import { ProblemImage } from './ProblemImage';
import { useAnnouncement } from './useAnnouncement';

interface Props extends PropsWithChildren {
  readonly header: string;
  readonly text: string;
  /**
   * When left out, no back icon is shown, unlike in LoadingScreen, where it is there by default.
   */
  readonly showBackButton?: boolean;
}

/** A screen that tells why a feature can't be shown, with room for a way out. */
export function ProblemFoundContainer({ header, text, showBackButton, children }: Props) {
  // Handed to rootNavigation.goBack, which does the going back here, instead of calling goBack on
  // this object directly.
  const navigation = useNavigation();
  useAnnouncement(text);
  return (
    <Container>
      <Header>
        {showBackButton && <HeaderIcon back onPress={() => rootNavigation.goBack({ navigation })} />}
        <Text headerTitle>{header}</Text>
      </Header>
      <Content grow contentContainerStyle={styles.content}>
        <ProblemImage />
        <Text center style={styles.text}>
          {text}
        </Text>
        {children}
      </Content>
    </Container>
  );
}

const styles = StyleSheet.create({
  content: { justifyContent: 'center', alignItems: 'center', padding: 20 },
  text: { marginTop: 40, marginBottom: 30 },
});
