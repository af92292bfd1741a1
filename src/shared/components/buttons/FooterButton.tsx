/*
 * Renders a button inside Footer, with colours from the theme and presses handed to ButtonSurface.
 * The content has two states: the sentence-cased text, or a spinner with an optional text beside
 * it while `loading` is set. `disabled` changes the background and goes on to ButtonSurface,
 * whereas `loading` affects only the content and the spoken name.
 */
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import { Footer } from '../layout/Footer';
import { Text } from '../text/Text';
import { toSentenceCase } from '../text/textCase';
import { useThemeContext } from '../theme';
import { ButtonSurface } from './ButtonSurface';

interface Props {
  readonly text?: string | number;
  readonly onPress?: (event: GestureResponderEvent) => void;
  readonly disabled?: boolean;
  /** Shows a spinner in place of the text; the button still takes presses. */
  readonly loading?: boolean;
  /**
   * Stands beside the spinner and is also the spoken name while loading. When it is empty the
   * spinner stands alone and the name is the phrase for "Loading...".
   */
  readonly loadingText?: string;
  readonly tag?: string;
  /**
   * Keeps the capitals of `text` as given; `loadingText` is shown as given either way.
   */
  readonly ignoreSentenceCase?: boolean;
  /**
   * Comes last in the button's style list, so a `backgroundColor` here wins even over the disabled
   * colour.
   */
  readonly style?: StyleProp<ViewStyle>;
  readonly navBarShown?: boolean;
}

/** The main action of a screen, in a bar at its bottom that makes way for the on-screen keyboard. */
export function FooterButton({ text = '', onPress, disabled, loading, loadingText, tag, ...look }: Props) {
  const { colors } = useThemeContext();
  const backgroundColor = disabled ? colors.buttonFooterBackground : colors.lightGreen;
  return (
    <Footer style={styles.bar}>
      <ButtonSurface
        text={text}
        tag={tag}
        disabled={disabled}
        onPress={onPress}
        aria-label={loading ? loadingText || phrase('Loading...') : undefined}
        style={[styles.button, { backgroundColor }, look.style]}
      >
        {loading ? (
          <>
            <ActivityIndicator aria-hidden size="small" color={colors.white} />
            {Boolean(loadingText) && (
              <Text white fontWeight="500" style={styles.loadingText}>
                {loadingText}
              </Text>
            )}
          </>
        ) : (
          <Text white center fontWeight="500" style={styles.text}>
            {look.ignoreSentenceCase ? text : toSentenceCase(text)}
          </Text>
        )}
      </ButtonSurface>
    </Footer>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: 'auto',
    minHeight: designConstants.footer.buttonContainerHeight,
    justifyContent: 'center',
    alignItems: 'flex-start',
    paddingTop: 24,
    paddingBottom: 16,
    paddingHorizontal: designConstants.paddings.edgePadding,
  },
  button: {
    flex: 1,
    maxWidth: 400,
    minHeight: 36,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  text: { flexShrink: 1 },
  loadingText: { flexShrink: 1, marginLeft: 14 },
});
