/*
 * Gives the account dialogs their common frame: a header with a way back, the caller's fields, and
 * one button. It holds no state of its own; the caller says whether the form is complete or being
 * sent. While isSending is set, the button is disabled and the overlay covers the screen with
 * loadingText.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import {
  Button,
  Container,
  Content,
  Header,
  HeaderIcon,
  LoadingOverlay,
  Text,
  useThemeContext,
} from '@/shared/components';

interface Props extends PropsWithChildren<Pick<ScreenProps, 'navigation'>> {
  readonly title: string;
  readonly buttonText: string;
  readonly loadingText: string;
  readonly isSending: boolean;
  /**
   * Left out by a form that checks its fields in onSave; the button then waits only for isSending.
   */
  readonly isComplete?: boolean;
  /**
   * Called by the button alone. A field that submits from the keyboard calls the caller's function
   * directly, past isComplete.
   */
  readonly onSave: () => void;
}

/** A screen with a few fields, and a button that sends them. */
export function AccountForm(props: Props) {
  const { navigation, title, buttonText, loadingText, isSending, isComplete = true, onSave } = props;
  const { colors } = useThemeContext();
  return (
    <Container style={{ backgroundColor: colors.defaultBackground }}>
      <Header>
        <HeaderIcon back onPress={() => rootNavigation.goBack({ navigation })} />
        <Text headerTitle>{title}</Text>
      </Header>
      <Content contentContainerStyle={styles.form}>
        {props.children}
        <Button
          primary
          text={buttonText}
          disabled={!isComplete || isSending}
          onPress={onSave}
          style={styles.button}
        />
      </Content>
      <LoadingOverlay visible={isSending} textContent={loadingText} />
    </Container>
  );
}

const styles = StyleSheet.create({
  form: { width: '100%', maxWidth: designConstants.maxFormWidth, alignSelf: 'center', padding: 20 },
  button: { minHeight: 44, marginTop: 12 },
});
