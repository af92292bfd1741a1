/*
 * Asks for the consent and calls onContinue only if the box is ticked. The sentences come from the
 * text catalogue, with the operator's name, the provider's data and the links put in for their
 * placeholders. The paragraph about the provider appears only if its info includes an email.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatString } from '@/core/catalogs/StringCatalog';
import { getConfig } from '@/core/config/getConfig';
import { Button, Icon, Spacer, Text, Toast, TouchableNative, useThemeContext } from '@/shared/components';
import { Greeting } from '../providers/Greeting';
import type { ProviderSignInInfo } from '../providers/providerLogin';
import { providerNames } from '../providers/providers';
import { Auth } from '../texts';
import { DocumentLink } from './DocumentLink';
import { formStyles } from './formStyles';
import { Rule } from './Rule';
import { Sentence } from './Sentence';

interface Props {
  /** Absent in a sign-up with a password. */
  readonly info?: ProviderSignInInfo;
  readonly onContinue: () => void;
}

/** The consent without which no account is made. */
export function DataSecurityForm({ info, onContinue }: Props) {
  const { colors } = useThemeContext();
  // Starts unticked with every mount, so a user who went back to the form has to consent again.
  const [consents, setConsents] = useState(false);
  const operator = getConfig('BRV_OPERATOR_NAME');
  // The button stays enabled without the consent, so that a press can explain in a toast what is
  // missing.
  const submit = () =>
    consents
      ? onContinue()
      : Toast.show({ text: formatString(Auth.text('data_security_consent_not_provided_toast'), operator) });

  // An element rather than a string: Sentence clones it with a key and sets it in place of "{0}",
  // where a string would become bold text.
  const privacyPolicy = (
    <DocumentLink screen="privacyPolicy" text={Auth.text('data_security_privacy_policy_link')} />
  );
  const licence = <DocumentLink screen="eulaFrame" text={Auth.text('data_security_web_eula_link')} />;
  return (
    <View style={formStyles.step}>
      <Greeting info={info} size={120} glyph="shield-lock-outline" />
      <Sentence headerSmall role="heading" text={Auth.text('data_security_title')} />
      {info?.email ? (
        <Sentence
          text={Auth.text('data_security_registering_with_provider')}
          values={[providerNames[info.provider], info.email]}
        />
      ) : null}
      <Sentence text={Auth.text('data_security_privacy_policy_message')} values={[privacyPolicy]} />
      <Rule />
      <TouchableNative
        role="checkbox"
        aria-checked={consents}
        onPress={() => {
          // Each press on the box also hides the toast, so the reminder does not linger once the
          // consent is given.
          setConsents(!consents);
          Toast.hide();
        }}
        innerStyle={styles.consent}
      >
        <Icon
          name={consents ? 'checkbox-marked-outline' : 'checkbox-blank-outline'}
          color={colors.textSecondary}
        />
        <Text medium style={[formStyles.paragraph, styles.consentText]}>
          {formatString(Auth.text('data_security_consent_native'), operator)}
        </Text>
      </TouchableNative>
      <Button
        primary
        text={Auth.text('data_security_submit_button')}
        onPress={submit}
        style={formStyles.button}
      />
      <Sentence text={Auth.text('data_security_web_eula_text')} values={[licence]} />
      <Spacer />
      <Icon name="shield-check" size={32} color={colors.lightGreen} style={styles.badge} />
    </View>
  );
}

/**
 * With flex: 1 the text takes the width left beside the icon and wraps there instead of running
 * out of the row.
 */
const styles = StyleSheet.create({
  consent: { flexDirection: 'row', gap: 12 },
  consentText: { flex: 1 },
  badge: { alignSelf: 'center' },
});
