/*
 * Asks for a name and an optional email address in place of what a provider would tell, and hands
 * the result to whoever asked. The question comes from `useStandInQuestion`; while there is one,
 * the dialog is mounted, and it reports back through the question's `answer`, with an identity or
 * with null.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { formatString } from '@/core/catalogs/StringCatalog';
import { Button, FloatingInput, type FloatingInputHandle, ModalWrapper, Text } from '@/shared/components';
import { EmailField, isBlank } from '../forms/fields';
import { formStyles } from '../forms/formStyles';
import { Auth } from '../texts';
import { standInIdentity, type StandInQuestion, useStandInQuestion } from './standIn';

/** Shows what `askStandIn` asks. Stands once at the root. */
export function StandInDialog() {
  const question = useStandInQuestion();
  // The typed values live in `Dialog`, so they are dropped when the question goes away and the
  // next one starts with empty fields.
  return question ? <Dialog {...question} /> : null;
}

function Dialog({ providerName, answer }: StandInQuestion) {
  const [name, setName] = useState('');
  const [email, setEmail] = useState('');
  // Lets the name field's "next" key move the focus on. That field submits without blurring, so
  // the keyboard needn't close in between.
  const emailField = useRef<FloatingInputHandle>(null);
  const title = formatString(Auth.text('provider_stand_in_title'), providerName);
  // Closing the modal counts as cancelling too, so the asker gets its null either way.
  const cancel = () => answer(null);
  // The name is checked here as well as on the button, because the email field's submit key gets
  // here without the button. An email of blanks only is trimmed to an empty string and passed as
  // undefined.
  const submit = () => !isBlank(name) && answer(standInIdentity(name.trim(), email.trim() || undefined));
  return (
    <ModalWrapper isVisible closeModal={cancel} label={title}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Text large bold role="heading">
          {title}
        </Text>
        <Text medium textSecondary style={[formStyles.paragraph, styles.explanation]}>
          {formatString(Auth.text('provider_stand_in_text'), providerName)}
        </Text>
        <FloatingInput
          label={Auth.text('provider_stand_in_name_label')}
          value={name}
          onChangeText={setName}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => emailField.current?.focus()}
        />
        <EmailField
          ref={emailField}
          label={Auth.text('provider_welcome_email_label')}
          value={email}
          onChangeText={setEmail}
          onSubmitEditing={submit}
        />
        <Button
          primary
          text={phrase('Continue')}
          disabled={isBlank(name)}
          onPress={submit}
          style={formStyles.button}
        />
        <Button outlined noBorder text={phrase('Cancel')} onPress={cancel} style={formStyles.button} />
      </ScrollView>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({ form: { padding: 20 }, explanation: { marginTop: 8, marginBottom: 16 } });
