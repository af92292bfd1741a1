/*
 * Lays out the notice about a changed licence agreement: a heading, four paragraphs, a button to
 * go on and a link to the full agreement. It keeps no state and accepts nothing itself; the button
 * only calls the callback it was given.
 */
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { DocumentLink } from '@/modules/Auth/forms/DocumentLink';
import { formStyles } from '@/modules/Auth/forms/formStyles';
import { Sentence } from '@/modules/Auth/forms/Sentence';
import { Auth } from '@/modules/Auth/texts';
import { Button, Icon, Spacer, useThemeContext } from '@/shared/components';

/**
 * The literal tuple lets the compiler check each text key built from a number: 3 gives
 * 'eula_updated_message_3_text'. A fifth paragraph needs its text in the catalog as well as a
 * number here.
 */
const paragraphs = [1, 2, 3, 4] as const;

export function EulaUpdatedForm({ onContinue }: { readonly onContinue: () => void }) {
  const { colors } = useThemeContext();
  // Handed to all four paragraphs as their first value, because the loop treats them alike.
  const privacyPolicy = (
    <DocumentLink screen="privacyPolicy" text={Auth.text('eula_updated_message_3_privacy_policy')} />
  );
  const licence = <DocumentLink screen="eulaFrame" text={Auth.text('eula_updated_link_part')} />;
  return (
    <View style={[formStyles.step, styles.column]}>
      <Sentence
        headerSmall
        role="heading"
        text={Auth.text('eula_updated_form_title_text')}
        style={styles.title}
      />
      {paragraphs.map((number) => (
        <Sentence
          key={number}
          gray
          center={false}
          text={Auth.text(`eula_updated_message_${number}_text`)}
          values={[privacyPolicy]}
        />
      ))}
      <Button
        primary
        text={Auth.text('eula_updated_continue_button')}
        onPress={onContinue}
        style={formStyles.button}
      />
      <Sentence gray text={Auth.text('eula_updated_link_message')} values={[licence]} />
      <Spacer />
      <Icon name="shield-check" size={32} color={colors.lightGreen} style={styles.badge} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'center', width: '100%', maxWidth: designConstants.maxFormWidth },
  title: { alignSelf: 'center', maxWidth: 270 },
  badge: { alignSelf: 'center' },
});
