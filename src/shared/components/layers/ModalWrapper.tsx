import type { PropsWithChildren } from 'react';
import { StatusBar, type StatusBarStyle, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { designConstants } from '@/core/designConstants';
import { useThemeContext } from '../theme';
import { ModalLayer } from './ModalLayer';

interface Props extends PropsWithChildren {
  readonly isVisible: boolean;
  /** The user wants to leave the layer, which stays until `isVisible` turns false. */
  readonly closeModal: () => void;
  /** Called once after each hide has finished. */
  readonly onModalHide?: () => void;
  /** What a screen reader calls the layer. */
  readonly label?: string;
  readonly androidInitialBarStyle?: StatusBarStyle;
  /** Has no effect: the layer always extends under the status bar. */
  readonly androidInitialBarColor?: string;
  readonly currentScene?: string | null;
}

/**
 * The layer for every choice and small form: a sheet at the bottom, near the thumb, as high as its content. A
 * scrolling list in it takes the height that is left.
 */
export function ModalWrapper(props: Props) {
  const { isVisible, closeModal, onModalHide, label, androidInitialBarStyle = 'default', children } = props;
  return (
    <ModalLayer
      visible={isVisible}
      onLeave={closeModal}
      onHidden={onModalHide}
      label={label}
      style={styles.layer}
    >
      <StatusBar barStyle={androidInitialBarStyle} />
      <Sheet>{children}</Sheet>
    </ModalLayer>
  );
}

function Sheet({ children }: PropsWithChildren) {
  const { colors } = useThemeContext();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.sheet,
        { marginTop: top + 24, paddingBottom: bottom, backgroundColor: colors.defaultBackground },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end', alignItems: 'center' },
  sheet: {
    flexShrink: 1,
    width: '100%',
    maxWidth: designConstants.maxFormWidth,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
});
