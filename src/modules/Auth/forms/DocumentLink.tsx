/*
 * Renders an underlined text that opens a legal document in the "anytime" navigator. Being a Text
 * itself, it can be nested in a sentence and wraps with it.
 */
import { StyleSheet } from 'react-native';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { Text } from '@/shared/components';

interface Props {
  readonly screen: 'privacyPolicy' | 'eulaFrame';
  readonly text: string;
}

/** A link within a sentence, to one of the legal texts. */
export function DocumentLink({ screen, text }: Props) {
  return (
    <Text
      medium
      blue
      role="link"
      onPress={() => rootNavigation.navigate('anytime', { screen })}
      style={styles.link}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
