/*
 * Shows the updated agreement under a header with a close icon and turns the form's "Continue"
 * into an accepted agreement in the store. It does not navigate on acceptance: IntroNavigator
 * watches the state and drops this screen once the agreement is current.
 */
import { useAppDispatch } from '@/core/store/hooks';
import { eulaAccepted } from '@/modules/IntroState/actions';
import { exitApp } from '@/platform/backButton';
import { Container, Content, Header, HeaderIcon, Text, useThemeContext } from '@/shared/components';
import { Intro } from '../texts';
import { EulaUpdatedForm } from './EulaUpdatedForm';

/** Tells someone who accepted an older licence agreement what has changed. Closing it leaves the app. */
export function IntroEULAScene() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  return (
    <Container style={{ backgroundColor: colors.defaultBackground }}>
      <Header>
        <HeaderIcon icon="close" onPress={exitApp} />
        <Text headerTitle>{Intro.text('eula_title')}</Text>
      </Header>
      <Content grow defaultPadding>
        <EulaUpdatedForm onContinue={() => void dispatch(eulaAccepted())} />
      </Content>
    </Container>
  );
}
