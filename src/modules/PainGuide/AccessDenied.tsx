/*
 * Shows the page that refuses the guide, with a way back. It offers the login only when no user is
 * signed in and the caller hasn't ruled it out with `withoutLoginHint`.
 */
import { StyleSheet } from 'react-native';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { useAppSelector } from '@/core/store/hooks';
import { Button, ProblemFoundContainer } from '@/shared/components';
import { PainGuide } from './texts';

interface Props {
  readonly header?: string;
  readonly withoutLoginHint?: boolean;
}

export function AccessDenied({
  header = PainGuide.text('pain_guide_home_screen_title'),
  withoutLoginHint,
}: Props) {
  // Reduced to a boolean, so that other changes to the user don't render the page again.
  const isSignedIn = useAppSelector(({ auth }) => Boolean(auth.user));
  return (
    <ProblemFoundContainer
      showBackButton
      header={header}
      text={PainGuide.text('pain_guide_access_denied_message')}
    >
      {!isSignedIn && !withoutLoginHint && (
        <Button
          primary
          text={PainGuide.text('pain_guide_not_logged_in_error')}
          onPress={() => rootNavigation.navigate('auth', { screen: 'login' })}
          style={styles.button}
        />
      )}
    </ProblemFoundContainer>
  );
}

const styles = StyleSheet.create({ button: { minWidth: 140, minHeight: 44 } });
