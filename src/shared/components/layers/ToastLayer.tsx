/*
 * Shows the current toast near the bottom of the screen, in just one of the mounted toast layers.
 * Two lists work together: `toasts` says what to show, and `layers`, shared by all instances, says
 * which of them may show it. Each instance registers itself after mounting, and the one registered
 * last wins.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { KeyboardAvoidingView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { designConstants } from '@/core/designConstants';
import { LiveRegion } from '../status/LiveRegion';
import { baseColors } from '../theme';
import { ObservableList } from './ObservableList';
import { toasts } from './Toast';

const { fontFamily, fontSizes, footer, maxFormWidth, paddings } = designConstants;

/**
 * Ordered by mounting, so the last entry stands for the topmost layer.
 */
const layers = new ObservableList<object>();

/** A modal layer hides what lies beneath, so only the topmost one shows (and reads out) the toast. */
function useIsTopLayer(): boolean {
  // An empty object made once per instance; only its identity counts.
  const [self] = useState(() => ({}));
  // With the app's layer A and a modal's layer B the list is [A, B] and B shows the toast; when B
  // unmounts, A is last again and takes over a toast that is still running.
  useEffect(() => {
    layers.add(self);
    return () => layers.remove(self);
  }, [self]);
  return useSyncExternalStore(layers.subscribe, layers.last) === self;
}

/** Shows the toasts. It stands outside the theme too, so a toast looks the same in both. */
export function ToastLayer() {
  const isTop = useIsTopLayer();
  const toast = useSyncExternalStore(toasts.subscribe, toasts.first);
  const { bottom } = useSafeAreaInsets();
  // `LiveRegion` stays mounted while its content comes and goes. The toast's number as key mounts
  // a new view even when the text is the same as before.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.layer}>
      <LiveRegion>
        {isTop && toast && (
          <View
            key={toast.number}
            style={[styles.toast, { marginBottom: bottom + footer.buttonContainerHeight }]}
          >
            <Text style={styles.text}>{toast.text}</Text>
          </View>
        )}
      </LiveRegion>
    </KeyboardAvoidingView>
  );
}

/**
 * `pointerEvents: 'none'` on the layer lets touches reach the controls under a toast.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 1,
    alignItems: 'center',
    paddingHorizontal: paddings.edgePadding,
    pointerEvents: 'none',
  },
  toast: {
    maxWidth: maxFormWidth,
    paddingHorizontal: 20,
    paddingVertical: 14,
    borderRadius: 24,
    backgroundColor: baseColors.helpersGray600,
    elevation: 6,
  },
  text: {
    fontFamily,
    fontSize: fontSizes.default,
    lineHeight: 22,
    textAlign: 'center',
    color: baseColors.white,
  },
});
