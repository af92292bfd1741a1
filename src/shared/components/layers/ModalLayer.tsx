import { createContext, type PropsWithChildren } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Modal,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Backdrop } from './Backdrop';
import { ToastLayer } from './ToastLayer';
import { TouchShield, useTouchPause } from './TouchShield';
import { useFade } from './useFade';

interface Props extends PropsWithChildren {
  readonly visible: boolean;
  /** The user wants to leave: the back button, Escape, or a tap beside the content. */
  readonly onLeave?: () => void;
  /** Called once after each hide. */
  readonly onHidden?: () => void;
  /** What a screen reader calls the layer. */
  readonly label?: string;
  readonly backdropColor?: string;
  /** Places the content on the screen. */
  readonly style?: StyleProp<ViewStyle>;
}

/** A layer moves above the keyboard as a whole, so its content needn't make room too. */
export const InLayerContext = createContext(false);

const noMetrics = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** A layer over the whole screen, with the rest of the app dimmed behind it. */
export function ModalLayer(props: Props) {
  const { visible, onLeave, onHidden, label, backdropColor = '#00000080', style, children } = props;
  const { present, progress } = useFade(visible, onHidden);
  useTouchPause(visible);
  // Absent while hidden: the browser stacks layers in the order in which they were mounted.
  if (!present) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      onRequestClose={() => onLeave?.()}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? noMetrics}>
        <Animated.View style={[styles.fill, { opacity: progress }]}>
          <KeyboardAvoidingView behavior="padding" style={[styles.content, style]}>
            <InLayerContext value>{children}</InLayerContext>
          </KeyboardAvoidingView>
          <Backdrop color={backdropColor} onPress={onLeave} />
        </Animated.View>
        <TouchShield />
        <ToastLayer />
      </SafeAreaProvider>
    </Modal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flex: 1, zIndex: 1, pointerEvents: 'box-none' },
});
