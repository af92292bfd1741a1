/*
 * Covers the screen with a spinner and a text, or with the caller's children in their place. The
 * parent's `visible` sets the local `shown`, which is what the layer follows, so a user can close
 * a cancelable overlay while the parent still has `visible` at true.
 */
import { type PropsWithChildren, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import { useAnnouncement } from '../status/useAnnouncement';
import { ModalLayer } from './ModalLayer';

interface Props extends PropsWithChildren {
  readonly visible: boolean;
  /**
   * Also names the layer for screen readers, even when children replace the visible text.
   */
  readonly textContent?: string;
  /** Lets the user close it: the back button, or a tap. */
  readonly cancelable?: boolean;
  readonly color?: string;
  readonly size?: number;
  readonly textStyle?: StyleProp<TextStyle>;
}

/** Stands in front of the theme as well, with colours of its own. */
export function LoadingOverlay({ visible, cancelable = false, ...look }: Props) {
  const [lastVisible, setLastVisible] = useState(visible);
  // Closing by the user changes only this; the parent isn't told.
  const [shown, setShown] = useState(visible);
  // Only a change of the prop resets `shown`. If the user closes the overlay while `visible` is
  // true, later renders with true leave it closed; it takes a change to false and back to true to
  // show it again. Setting state during the render makes React start over before it paints the
  // outdated value.
  if (visible !== lastVisible) {
    setLastVisible(visible);
    setShown(visible);
  }
  return (
    <ModalLayer
      visible={shown}
      onLeave={() => cancelable && setShown(false)}
      label={look.textContent}
      backdropColor="#000000B3"
      style={styles.centred}
    >
      <SpinnerWithText {...look} />
    </ModalLayer>
  );
}

function SpinnerWithText({
  textContent = '',
  color = '#fff',
  size = 60,
  textStyle,
  children,
}: Omit<Props, 'visible' | 'cancelable'>) {
  // Stands before the early return because hooks must run in the same order on each render; with
  // children there is no text to announce.
  useAnnouncement(children ? undefined : textContent);
  if (children) return children;
  return (
    <View role="status" style={styles.content}>
      <ActivityIndicator color={color} size={size} aria-label={phrase('Loading...')} />
      <View style={styles.belowCentre}>
        <Text style={[styles.text, textStyle]}>{textContent}</Text>
      </View>
    </View>
  );
}

/**
 * The text is positioned absolutely below the spinner, so a long text doesn't push the spinner off
 * the centre.
 */
const styles = StyleSheet.create({
  centred: { justifyContent: 'center', alignItems: 'center' },
  content: { alignItems: 'center', alignSelf: 'stretch' },
  belowCentre: { position: 'absolute', top: '100%', left: 24, right: 24, marginTop: 20 },
  text: {
    fontFamily: designConstants.fontFamily,
    fontSize: designConstants.fontSizes.headerSmall,
    textAlign: 'center',
    color: '#fff',
  },
});
