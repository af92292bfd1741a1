/*
 * Tells a signed-out user that the questionnaires need an account, under the title given by the
 * caller, and offers a button that leads to the login screen. The header arrow and the handler
 * registered with useScreenBack share one function, so both ways back leave the screen alike.
 */
import { StyleSheet } from 'react-native';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { Button, Container, Content, Header, HeaderIcon, Text } from '@/shared/components';
import { Questionnaires } from '../texts';

interface Props {
  readonly header: string;
  readonly navigation: ScreenProps['navigation'];
}

export function NotLoggedInContainer({ header, navigation }: Props) {
  const goBack = () => rootNavigation.goBack({ navigation });
  useScreenBack(navigation, goBack);
  return (
    <Container>
      <Header>
        <HeaderIcon back onPress={goBack} />
        <Text headerTitle>{header}</Text>
      </Header>
      <Content grow defaultPadding contentContainerStyle={styles.content}>
        <Text large bold center>
          {Questionnaires.text('not_logged_in_scene_text')}
        </Text>
        <Button
          primary
          tag="login_button"
          text={Questionnaires.text('not_logged_in_button_text')}
          style={styles.button}
          onPress={() => rootNavigation.navigate('auth', { screen: 'login' })}
        />
      </Content>
    </Container>
  );
}

/**
 * The gap sets the text and the button 30 apart, so neither needs a margin of its own.
 */
const styles = StyleSheet.create({
  content: { justifyContent: 'center', alignItems: 'center', gap: 30 },
  button: { minWidth: 160, alignSelf: 'center' },
});
