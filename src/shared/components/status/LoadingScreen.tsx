/*
 * Shows one screen in two states that `error` alone tells apart. Without an error the header
 * carries a spinner; with one, the message follows the text and a retry button appears. Loading
 * again and clearing the error are up to the caller, who is told of a press through onReload.
 */
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { designConstants } from '@/core/designConstants';
import { Button } from '../buttons/Button';
import { HeaderIcon } from '../buttons/HeaderIcon';
import { Container } from '../layout/Container';
import { Content } from '../layout/Content';
import { Header } from '../layout/Header';
import { Spacer } from '../layout/Spacer';
import { Text } from '../text/Text';
import { useThemeContext } from '../theme';

interface Props {
  readonly title?: string;
  readonly text?: string;
  /** A text, or the messages by field. While there is one, nothing loads. */
  readonly error?: string | Readonly<Record<string, unknown>> | null;
  readonly onReload?: () => void;
  readonly showBack?: boolean;
}

/**
 * Gives an object one line per field, so { name: 'too long' } becomes "name: too long" and a line
 * break. An object without fields gives an empty text, yet still counts as an error and brings up
 * the button.
 */
function errorText(error: NonNullable<Props['error']>): string {
  if (typeof error !== 'object') return String(error);
  return Object.entries(error)
    .map(([field, message]) => `${field}: ${message}\n`)
    .join('');
}

/** A screen while its data loads, and after loading failed. */
export function LoadingScreen({ title, text, error, onReload = () => {}, showBack = true }: Props) {
  const { colors } = useThemeContext();
  const navigation = useNavigation();
  // The Spacer takes the free width after the title, which puts the spinner at the far end of the
  // header.
  return (
    <Container>
      <Header>
        {showBack && <HeaderIcon back onPress={() => navigation.goBack()} />}
        <Text headerTitle>{title}</Text>
        <Spacer />
        {!error && (
          <View style={styles.spinner}>
            <ActivityIndicator color={colors.white} aria-label={phrase('Loading...')} />
          </View>
        )}
      </Header>
      <Content defaultPadding grow contentContainerStyle={styles.content}>
        <Text center style={styles.text}>
          {text}
          {error && `\n\n${errorText(error)}`}
        </Text>
        {error && (
          <Button primary text={SharedStrings.text('loading_screen_retry_button')} onPress={onReload} />
        )}
      </Content>
    </Container>
  );
}

const { heights, paddings } = designConstants;

/**
 * The spinner's box is a square with sides of the minimum touch height, and the indicator is
 * centred in it.
 */
const styles = StyleSheet.create({
  spinner: {
    width: heights.touchableMinHeight,
    height: heights.touchableMinHeight,
    justifyContent: 'center',
    alignItems: 'center',
  },
  content: { justifyContent: 'center', alignItems: 'center' },
  text: { paddingBottom: paddings.paddingBetweenElementsLarge },
});
